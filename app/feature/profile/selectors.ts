import { signedInId } from '@/base/account/selectors';
import { Uploader } from '@/feature/files/uploadModel';
import type { RootState } from '@/root/types';

/** A new picture of this user waits in the upload queue, be it that it failed. */
export function isUploadingProfilePhoto(state: Pick<RootState, 'uploader' | 'user'>, userId: number): boolean {
  const self = signedInId(state);
  return Uploader.getItemsByType(state.uploader, 'profileIcon', self).some(({ userid = self }) => userid === userId);
}

/** Whose profile is on top; null when another screen is. */
export function currentOpenProfileID({ nav: { routes, index } }: Pick<RootState, 'nav'>): unknown {
  return routes[index]?.params?.id ?? null;
}
