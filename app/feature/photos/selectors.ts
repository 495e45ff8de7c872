import { createSelector } from '@reduxjs/toolkit';
import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import { buildSets } from './model';
import { noPhotos } from './reducer';

// Of the client in view, unless a user is named.

export const photoListOf = (state: RootState, userID = User.getClientContext(state)) =>
  state.photos[userID] ?? noPhotos;
/** One set a day, newest first; `isThumbnail` says of which size the pictures are. */
export const photoSetsOf = createSelector(
  [
    (state: RootState, userID?: number) => userID ?? User.getClientContext(state),
    (state: RootState, userID?: number) => photoListOf(state, userID).photos,
    User.auth,
    (_state: RootState, _userID?: number, isThumbnail = true) => isThumbnail,
  ],
  (userID, photos, Authorization, isThumbnail) =>
    buildSets({ userID, photos, headers: { Authorization } }, isThumbnail),
);
/** A single day that `getPhotosByDate` has loaded. */
export const findPhotoDay = (state: RootState, userID: number, date: string) => state.photos[userID]?.days[date];
export const photoUploadOf = (state: RootState, date: string) =>
  state.photoUploads[User.getClientContext(state)]?.[date];
