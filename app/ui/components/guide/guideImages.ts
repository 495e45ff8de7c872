import { imageTable } from '../../media/imageTable';

export const guideImages = imageTable({
  swipeLeft: require('./images/swipeLeft.png'),
  swipeUpDown: require('./images/swipeUpDown.png'),
});
