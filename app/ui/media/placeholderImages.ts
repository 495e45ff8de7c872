import { imageTable } from './imageTable';

export const placeholderImages = imageTable({
  /** Transparent: keeps the room of a missing icon. */
  empty: require('@/assets/images/placeholder/transparent.png'),
  /** For an exercise video that has no picture yet. */
  nullImage: require('@/assets/images/placeholder/group-13.png'),
});
