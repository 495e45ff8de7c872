import { imageTable } from './imageTable';

/** Of the banner that tells about uploads. */
export const uploadIcons = imageTable({
  uploading: require('@/assets/images/upload/uploading.png'),
  failed: require('@/assets/images/upload/failed.png'),
});
