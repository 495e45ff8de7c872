import { imageTable } from '@/ui/media/imageTable';

export const videoCallImages = imageTable({
  audioOn: require('./images/unmuted.png'),
  audioOff: require('./images/muted.png'),
  videoOn: require('./images/camOn.png'),
  videoOff: require('./images/camOff.png'),
  flip: require('./images/switchCam.png'),
  end: require('./images/callEnd.png'),
  checkMark: require('./images/checkmark-circle.png'),
  noConnection: require('./images/no-connection.png'),
  muted: require('./images/muted-button.png'),
});
