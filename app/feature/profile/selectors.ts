import { signedInId } from '@/base/account/selectors';
import { Uploader, type UploadQueueItem } from '@/feature/files/uploadModel';
import type { RootState } from '@/root/types';

type Uploads = Pick<RootState, 'uploader' | 'user'>;

/** The new pictures of this user that the service does not have yet. */
export function queuedProfilePhotos(state: Uploads, userId: number): UploadQueueItem[] {
  const self = signedInId(state);
  return Uploader.getItemsByType(state.uploader, 'profileIcon', self).filter(({ userid = self }) => userid === userId);
}
export const failedProfilePhoto = (state: Uploads, userId: number): UploadQueueItem | undefined =>
  queuedProfilePhotos(state, userId).find(({ failed }) => failed);
/** One that failed keeps nobody from choosing another. */
export const isUploadingProfilePhoto = (state: Uploads, userId: number): boolean =>
  queuedProfilePhotos(state, userId).some(({ failed }) => !failed);

/** @public Whose profile is on top; null when another screen is. */
export function currentOpenProfileID({ nav: { routes, index } }: Pick<RootState, 'nav'>): unknown {
  return routes[index]?.params?.id ?? null;
}
