import type { PickedMedia, PickMedia } from './types';

/** What the user will choose. */
export const photos = { next: null as PickedMedia | null };

export const pickMedia: PickMedia = () => Promise.resolve(photos.next);
