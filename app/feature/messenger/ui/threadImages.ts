import { imageTable } from '@/ui/media/imageTable';

export const messengerThreadImages = imageTable({
  general: require('./images/thread/general.png'),
  countUpStart: require('./images/thread/countUpStart.png'),
  dropDownClose: require('./images/thread/dropDownClose.png'),
  dropDownOpen: require('./images/thread/dropDownOpen.png'),
  everyone: require('./images/thread/everyone.png'),
  file: require('./images/thread/file.png'),
  arrowDown: require('./images/thread/arrowDown.png'),
  addReaction: require('./images/thread/addReaction.png'),
  groupVideo: require('./images/groupVideo.png'),
});
