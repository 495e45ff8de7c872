import { createSelector } from '@reduxjs/toolkit';
import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import { buildSets } from './model';
import { keyOfSeries, noPhotos } from './reducer';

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
/** Of the photos that the signed-in user takes. */
export const photoUploadOf = (state: RootState, userID: number, date: string) =>
  state.photoUploads[User.signedInId(state)]?.[keyOfSeries({ userID, date })];
/** The days of this user's photos that the signed-in user has taken and not sent. */
export const unsentDaysOf = createSelector(
  [(state: RootState) => state.photoUploads[User.signedInId(state)], (_state: RootState, userID: number) => userID],
  (uploads = {}, userID) =>
    Object.values(uploads).flatMap(({ active, retryAction }) =>
      !active && retryAction?.payload.userID === userID ? [retryAction.payload.date] : [],
    ),
);
