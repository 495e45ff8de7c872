import { imageTable } from '@/ui/media/imageTable';

export const libraryImages = imageTable({
  sort: require('@/assets/images/trainingPlan/sort.png'),
  selectVideo: require('../images/selectVideo.png'),
  takeVideo: require('../images/takeVideo.png'),
  newBlank: require('../images/newBlank.png'),
  addVideo: require('../images/addVideo.png'),
  tag: require('../images/tag.png'),
});
