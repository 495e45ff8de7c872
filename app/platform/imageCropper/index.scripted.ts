import type { CroppedPicture, CropPicture } from './types';

/** What the user will cut out. */
export const crops = { next: null as CroppedPicture | null };

export const cropPicture: CropPicture = () => Promise.resolve(crops.next);
