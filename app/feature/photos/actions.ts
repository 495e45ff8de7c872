import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { CalendarItem } from '@/feature/calendar/model';
import type {
  NewPhoto,
  PhotoIds,
  PhotosFailure,
  PhotoUploadState,
  Pose,
  ProgressPhoto,
  ProgressPhotoDay,
} from './model';

// Without a user it is always about the client in view.

/** Opens the progress photos of a day, of a trainer's client if one is named. */
export const openPhoto = createAction('OPEN_PHOTO', (id: number, date: string, type: string, userID?: number) => ({
  payload: { id, date, type, userID },
}));
/** Opens a photo of the gallery, whose days are loaded. */
export const openGalleryPhoto = createAction('OPEN_GALLERY_PHOTO', (id: number, date: string, type: string) => ({
  payload: { id, date, type },
}));
export const closePhoto = createAction('CLOSE_PHOTO');
/** Asks for progress photos on each of these days, "YYYY-MM-DD". */
export const schedulePhoto = createAction('SCHEDULE_PHOTO', (dates: string[]) => ({ payload: { dates } }));
/** Opens the photos of a day. A day without any is to get some. */
export const checkDateForPhoto = createAction('CHECK_PHOTOS_BY_DATE', (date: string) => ({ payload: { date } }));

/** Opens all progress photos, newest first. */
export const openGallery = createAction('OPEN_GALLERY');
export const loadMoreGalleryItems = createAction('LOAD_MORE_GALLERY');
/** Loads so many days anew; without a number as many as are there. */
export const refreshPhotoGallery = createAction('REFRESH_PHOTO_GALLERY', (size?: number) => ({ payload: { size } }));
/** The same without an indicator. */
export const refreshPhotoComments = createAction('REFRESH_PHOTO_COMMENTS', (size?: number) => ({ payload: { size } }));
/** Loads this day, the ones since and some before it, in place of the list. Without a date it is that of the photo. */
export const loadPhotosAround = createAction('LOAD_PHOTOS_AROUND', (date: string, photoID?: number) => ({
  payload: { date, photoID },
}));
/** Loads some days before this one, which is the oldest so far. */
export const getPhotos = createAction('GET_PHOTOS', ({ date }: { date: string }) => ({ payload: { date } }));
/** Loads what `findPhotoDay` gives. */
export const getPhotosByDate = createAction(
  'GET_PROGRESS_PHOTOS_BY_DATE',
  (startDate: string, endDate: string, userID: number) => ({ payload: { startDate, endDate, userID } }),
);

/** Begins to take photos of a day: all, or from this pose on, or this one alone. Asks before all are replaced. */
export const takePhoto = createAction('TAKE_PHOTO_TODAY', (date: string, step?: Pose, singlePose?: boolean) => ({
  payload: { date, step, singlePose },
}));
/** The same without a question. */
export const openTakePhoto = createAction('OPEN_TAKE_PHOTO', (date: string, step?: Pose, singlePose?: boolean) => ({
  payload: { date, step, singlePose },
}));
/** Sends a day's photos, one after the other. */
export const uploadPhoto = createAction('UPLOAD_PHOTO', (date: string, photos: NewPhoto[], userID?: number) => ({
  payload: { date, photos, userID },
}));
export const cancelPhotoUpload = createAction('CANCEL_PHOTO_UPLOAD', (date: string) => ({ payload: { date } }));

/** Deletes the photos of a day, by one of them. */
export const deleteTrackedPhotoCalendar = createAction('DELETE_TRACKED_PHOTO_CALENDAR', (id: number) => ({
  payload: { id },
}));
/** Deletes a photo, or what asks for some: "reminderPhoto". */
export const deletePhoto = createAction('DELETE_PHOTO', (id: number, type: string) => ({ payload: { id, type } }));
/** Deletes the photos of a day. */
export const deleteTrackedPhoto = createAction('DELETE_TRACKED_PHOTO', (item: PhotoIds) => ({ payload: { item } }));
/** Moves a day's photos, or what asks for some, in place of what stands there. */
export const movePhoto = createAction('MOVE_PHOTO', (item: MoveRequest, existingItem?: CalendarItem) => ({
  payload: { item, existingItem },
}));

// What the effects store, by user.

export const clearPhotosList = createAction('CLEAR_PHOTOS_LIST', (userID: number) => ({ payload: { userID } }));
const withPhotos = (userID: number, photos: ProgressPhoto[]) => ({ payload: { userID, photos } });
/** The newest days in place of those that are there. */
export const photosList = createAction('PHOTOS_LIST', withPhotos);
/** The days before them. None: there are no more. */
export const photosListAppend = createAction('PHOTOS_LIST_APPEND', withPhotos);
export const photosListProgress = createAction('PHOTOS_LIST_PROGRESS', (userID: number, progress: boolean) => ({
  payload: { userID, progress },
}));
export const photosListAppending = createAction('PHOTOS_LIST_APPENDING', (userID: number, isAppending: boolean) => ({
  payload: { userID, isAppending },
}));
/** The whole list did not come, or its next page; or the photo is gone around which it was to be. */
export const photosListFailed = createAction('PHOTOS_LIST_FAILED', (userID: number, failed: PhotosFailure) => ({
  payload: { userID, failed },
}));
export const photoDays = createAction('PHOTO_DAYS', (userID: number, days: ProgressPhotoDay[]) => ({
  payload: { userID, days },
}));
/** Photos came, went or moved: single days that were loaded may be wrong. */
export const photosChanged = createAction('PHOTOS_CHANGED', (userID: number) => ({ payload: { userID } }));
/** Replaces what was known of the upload. */
export const photoProgress = createAction(
  'PHOTO_PROGRESS',
  (userID: number, date: string, upload: PhotoUploadState) => ({ payload: { userID, date, upload } }),
);
