import type { PickedMedia, PickMedia } from './types';

/** What the user will choose; an error lets it fail. */
export const photos = { next: null as PickedMedia | Error | null };

export const pickMedia: PickMedia = async () => {
  if (photos.next instanceof Error) throw photos.next;
  return photos.next;
};
