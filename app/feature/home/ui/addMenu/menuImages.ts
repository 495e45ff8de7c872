import { imageTable } from '@/ui/media/imageTable';

export const buttonWithMenuImages = imageTable({
  workout: require('../images/menu/icWorkout.png'),
  cardio: require('../images/menu/icCardio.png'),
  bodyStats: require('../images/menu/icBodystats.png'),
  photos: require('../images/menu/icPhotos.png'),
  fms: require('../images/menu/icFms.png'),
});

export const cardioSubMenuImages = imageTable({
  running: require('../images/cardioSubMenu/ic_running.png'),
  walking: require('../images/cardioSubMenu/ic_walking.png'),
  cycling: require('../images/cardioSubMenu/ic_cycling.png'),
  rowing: require('../images/cardioSubMenu/ic_rower.png'),
  elliptical: require('../images/cardioSubMenu/ic_elliptical.png'),
  stair: require('../images/cardioSubMenu/ic_stairclimber.png'),
  general: require('../images/cardioSubMenu/ic_general.png'),
});

export const attachmentMenuImages = imageTable({
  camera: require('@/feature/files/ui/images/ic_camera.png'),
  file: require('@/feature/files/ui/images/ic_files.png'),
  gallery: require('@/feature/files/ui/images/ic_gallery.png'),
});

export const clientListMenuImages = imageTable({
  addNewClient: require('@/feature/clientAdmin/ui/add/images/add.png'),
  importContact: require('@/feature/clientAdmin/ui/add/images/import.png'),
});
