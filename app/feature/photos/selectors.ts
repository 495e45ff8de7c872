import { createSelector } from '@reduxjs/toolkit';
import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import { buildSets } from './model';
import { noPhotos } from './reducer';

export const photoListOf = (state: RootState, userID: number) => state.photos[userID] ?? noPhotos;
/** One set a day, newest first; `isThumbnail` says of which size the pictures are. */
export const photoSetsOf = createSelector(
  [
    (_state: RootState, userID: number) => userID,
    (state: RootState, userID: number) => photoListOf(state, userID).photos,
    User.auth,
    (_state: RootState, _userID: number, isThumbnail = true) => isThumbnail,
  ],
  (userID, photos, Authorization, isThumbnail) =>
    buildSets({ userID, photos, headers: { Authorization } }, isThumbnail),
);
/** A single day that `getPhotosByDate` has loaded. */
export const findPhotoDay = (state: RootState, userID: number, date: string) => state.photos[userID]?.days[date];
export const photoUploadOf = (state: RootState, userID: number, date: string) => state.photoUploads[userID]?.[date];
/** All photos that the service does not have yet. */
export const photosToSend = ({ photoUploads }: Pick<RootState, 'photoUploads'>) =>
  Object.values(photoUploads)
    .flatMap((days) => Object.values(days))
    .flatMap(({ retryAction }) => retryAction?.payload.photos ?? []);
