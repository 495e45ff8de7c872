import { imageTable } from '@/ui/media/imageTable';

export const composerImages = imageTable({
  mention: require('../images/composer/mention.png'),
  camera: require('../images/composer/camera.png'),
  photos: require('../images/composer/photos.png'),
  attach: require('../images/composer/attach.png'),
  magicWand: require('../images/composer/magicWand.png'),
  product: require('../images/composer/product.png'),
  wod: require('../images/composer/wod.png'),
  send: require('../images/composer/send.png'),
  save: require('../images/composer/save.png'),
});
