import { imageTable } from './imageTable';

/** The workout of the day. */
export const wodImages = imageTable({ menuIcon: require('@/assets/images/wod/icWod.png') });
