import { createReducer } from '@reduxjs/toolkit';
import { clearData } from '@/core/actions';
import * as actions from './actions';
import type { PhotoSeries, PhotoUploadState, ProgressPhoto, ProgressPhotoDay } from './model';

interface UserPhotoList {
  /** The newest days, without a gap. */
  photos: ProgressPhoto[];
  /** There are no days before them. */
  isComplete: boolean;
  /** The photo has been deleted around which they were to be. */
  isGone: boolean;
  /** Single days, wherever they stand, by date. */
  days: Record<string, ProgressPhotoDay>;
}
/** By user. */
export type PhotosState = Record<number, UserPhotoList>;

export const noPhotos: UserPhotoList = {
  photos: [],
  isComplete: false,
  isGone: false,
  days: {},
};
const of = (state: PhotosState, { userID }: { userID: number }) => (state[userID] ??= { ...noPhotos, days: {} });

export const photosReducer = createReducer<PhotosState>({}, (builder) =>
  builder
    .addCase(actions.clearPhotosList, (state, { payload }) => {
      Object.assign(of(state, payload), { photos: [], isComplete: false, isGone: false });
    })
    .addCase(actions.photosList, (state, { payload }) => {
      const { photos } = payload;
      Object.assign(of(state, payload), { photos, isComplete: photos.length === 0, isGone: false });
    })
    .addCase(actions.photosListAppend, (state, { payload }) => {
      const list = of(state, payload);
      list.photos = [...list.photos, ...payload.photos];
      list.isComplete = payload.photos.length === 0;
    })
    .addCase(actions.photoGone, (state, { payload }) => {
      of(state, payload).isGone = true;
    })
    .addCase(actions.photoDays, (state, { payload }) => {
      const { days } = of(state, payload);
      for (const day of payload.days) days[day.date] = day;
    })
    .addCase(actions.photosChanged, (state, { payload }) => {
      of(state, payload).days = {};
    }),
);

/** By who takes them, then by the rest of the series. */
export type PhotoUploadsState = Record<number, Record<string, PhotoUploadState>>;

export const keyOfSeries = ({ userID, date }: Omit<PhotoSeries, 'owner'>) => `${userID} ${date}`;

/** A restart or a sign-out ends what was under way: it waits to be sent again. */
export const storedUploads = (uploads: PhotoUploadsState): PhotoUploadsState =>
  Object.fromEntries(
    Object.entries(uploads).map(([owner, own]) => [
      owner,
      Object.fromEntries(
        Object.entries(own).flatMap(([key, { active, error = active, retryAction }]) =>
          retryAction ? [[key, { progress: 0, active: false, error, retryAction }] as const] : [],
        ),
      ),
    ]),
  );

export const photoUploadsReducer = createReducer<PhotoUploadsState>({}, (builder) =>
  builder
    .addCase(actions.photoProgress, (state, { payload: { series, upload } }) => {
      state[series.owner] = { ...state[series.owner], [keyOfSeries(series)]: upload };
    })
    .addCase(clearData, storedUploads),
);
