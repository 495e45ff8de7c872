import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { PhotosFailure, PhotoUploadState, ProgressPhoto, ProgressPhotoDay } from './model';

interface UserPhotoList {
  /** The newest days, without a gap. */
  photos: ProgressPhoto[];
  /** There are no days before them. */
  isComplete: boolean;
  inProgress: boolean;
  /** Days before them are loading. */
  isAppending: boolean;
  failed: PhotosFailure | null;
  /** Single days, wherever they stand, by date. */
  days: Record<string, ProgressPhotoDay>;
}
/** By user. */
export type PhotosState = Record<number, UserPhotoList>;

export const noPhotos: UserPhotoList = {
  photos: [],
  isComplete: false,
  inProgress: false,
  isAppending: false,
  failed: null,
  days: {},
};
const of = (state: PhotosState, { userID }: { userID: number }) => (state[userID] ??= { ...noPhotos, days: {} });

export const photosReducer = createReducer<PhotosState>({}, (builder) =>
  builder
    .addCase(actions.clearPhotosList, (state, { payload }) => {
      Object.assign(of(state, payload), { photos: [], isComplete: false, failed: null });
    })
    .addCase(actions.photosList, (state, { payload }) => {
      const { photos } = payload;
      Object.assign(of(state, payload), { photos, isComplete: photos.length === 0, failed: null });
    })
    .addCase(actions.photosListAppend, (state, { payload }) => {
      const list = of(state, payload);
      list.photos = [...list.photos, ...payload.photos];
      list.isComplete = payload.photos.length === 0;
      list.failed = null;
    })
    .addCase(actions.photosListProgress, (state, { payload }) => {
      const list = of(state, payload);
      list.inProgress = payload.progress;
      if (payload.progress) list.failed = null;
    })
    .addCase(actions.photosListAppending, (state, { payload }) => {
      const list = of(state, payload);
      list.isAppending = payload.isAppending;
      if (payload.isAppending) list.failed = null;
    })
    .addCase(actions.photosListFailed, (state, { payload }) => {
      of(state, payload).failed = payload.failed;
    })
    .addCase(actions.photoDays, (state, { payload }) => {
      const { days } = of(state, payload);
      for (const day of payload.days) days[day.date] = day;
    })
    .addCase(actions.photosChanged, (state, { payload }) => {
      of(state, payload).days = {};
    }),
);

/** By user and date. */
export type PhotoUploadsState = Record<number, Record<string, PhotoUploadState>>;

/** A restart ends what was under way: it waits to be sent again. */
export const storedUploads = (uploads: PhotoUploadsState): PhotoUploadsState =>
  Object.fromEntries(
    Object.entries(uploads).map(([userID, days]) => [
      userID,
      Object.fromEntries(
        Object.entries(days).flatMap(([date, { active, error = active, retryAction }]) =>
          retryAction ? [[date, { progress: 0, active: false, error, retryAction }] as const] : [],
        ),
      ),
    ]),
  );

export const photoUploadsReducer = createReducer<PhotoUploadsState>({}, (builder) =>
  builder.addCase(actions.photoProgress, (state, { payload: { userID, date, upload } }) => {
    state[userID] = { ...state[userID], [date]: upload };
  }),
);
