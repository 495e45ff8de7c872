import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { CalendarItem } from '@/feature/calendar/model';
import { navigateTo } from '@/navigation/actions';
import type { NewPhoto, PhotoIds, PhotoSeries, PhotoUploadState, Pose, ProgressPhoto, ProgressPhotoDay } from './model';

const ofUser = (userID: number) => ({ payload: { userID } });

/** Opens the progress photos of a day. */
export const openPhoto = createAction('OPEN_PHOTO', (id: number, date: string, type: string, userID: number) => ({
  payload: { id, date, type, userID },
}));
/** Opens a photo of the gallery, whose days are loaded. */
export const openGalleryPhoto = createAction('OPEN_GALLERY_PHOTO', (id: number, date: string) => ({
  payload: { id, date, type: 'photo' },
}));
/** Asks for progress photos on each of these days, "YYYY-MM-DD". */
export const schedulePhoto = createAction('SCHEDULE_PHOTO', (dates: string[], userID: number) => ({
  payload: { dates, userID },
}));
/** Opens the photos of a day. A day without any is to get some. */
export const checkDateForPhoto = createAction('CHECK_PHOTOS_BY_DATE', (date: string, userID: number) => ({
  payload: { date, userID },
}));

/** Opens all progress photos, newest first. */
export const openGallery = () => navigateTo('PhotoList', { transition: { type: 'slideVertical' } });
export const loadMoreGalleryItems = createAction('LOAD_MORE_GALLERY', ofUser);
const withSize = (userID: number, size?: number) => ({ payload: { userID, size } });
/** Loads so many days anew; without a number as many as are there. */
export const refreshPhotoGallery = createAction('REFRESH_PHOTO_GALLERY', withSize);
/** The same without an indicator. */
export const refreshPhotoComments = createAction('REFRESH_PHOTO_COMMENTS', withSize);
/**
 * Loads this day, the ones since and some before it, in place of the list. Without a date it is that of the photo. One
 * that is gone with its day has failed, whatever other days hold.
 */
export const loadPhotosAround = createAction(
  'LOAD_PHOTOS_AROUND',
  (userID: number, date: string, photoID?: number) => ({ payload: { userID, date, photoID } }),
);
/** Loads some days before this one, which is the oldest so far. */
export const getPhotos = createAction('GET_PHOTOS', (userID: number, date: string) => ({ payload: { userID, date } }));
/** Loads what `findPhotoDay` gives. */
export const getPhotosByDate = createAction(
  'GET_PROGRESS_PHOTOS_BY_DATE',
  (startDate: string, endDate: string, userID: number) => ({ payload: { startDate, endDate, userID } }),
);

interface Taking {
  userID: number;
  date: string;
  /** Begins with this pose. */
  step?: Pose;
  /** Takes no other. */
  singlePose?: boolean;
}
/** Begins to take photos of a day. Asks before all are replaced. */
export const takePhoto = createAction<Taking>('TAKE_PHOTO_TODAY');
/** The same without a question. */
export const openTakePhoto = createAction<Omit<Taking, 'userID'>>('OPEN_TAKE_PHOTO');
/** Sends a day's photos, one after the other. */
export const uploadPhoto = createAction('UPLOAD_PHOTO', (userID: number, date: string, photos: NewPhoto[]) => ({
  payload: { userID, date, photos },
}));
/** Ends the upload of a day's photos, and forgets those that were only taken yet. */
export const cancelPhotoUpload = createAction('CANCEL_PHOTO_UPLOAD', (userID: number, date: string) => ({
  payload: { userID, date },
}));

const withID = (id: number, userID: number) => ({ payload: { id, userID } });
/** Deletes a photo. */
export const deletePhoto = createAction('DELETE_PHOTO', withID);
/** Deletes what asks for some. */
export const deletePhotoReminder = createAction('DELETE_PHOTO_REMINDER', withID);
/** Deletes the photos of a day, by one of them. */
export const deleteTrackedPhotoCalendar = createAction('DELETE_TRACKED_PHOTO_CALENDAR', withID);
/** Deletes the photos of a day. */
export const deleteTrackedPhoto = createAction('DELETE_TRACKED_PHOTO', (item: PhotoIds, userID: number) => ({
  payload: { item, userID },
}));
/** Moves a day's photos, or what asks for some, in place of what stands there. */
export const movePhoto = createAction('MOVE_PHOTO', (item: MoveRequest, existingItem?: CalendarItem) => ({
  payload: { item, existingItem },
}));

// What the effects store, by user.

export const clearPhotosList = createAction('CLEAR_PHOTOS_LIST', ofUser);
const withPhotos = (userID: number, photos: ProgressPhoto[]) => ({ payload: { userID, photos } });
/** The newest days in place of those that are there. */
export const photosList = createAction('PHOTOS_LIST', withPhotos);
/** The days before them. None: there are no more. */
export const photosListAppend = createAction('PHOTOS_LIST_APPEND', withPhotos);
/** The photo has been deleted around which the list was to be. */
export const photoGone = createAction('PHOTO_GONE', ofUser);
export const photoDays = createAction('PHOTO_DAYS', (userID: number, days: ProgressPhotoDay[]) => ({
  payload: { userID, days },
}));
/** Photos came, went or moved: single days that were loaded may be wrong. */
export const photosChanged = createAction('PHOTOS_CHANGED', (userID: number) => ({ payload: { userID } }));
/** Replaces what was known of the upload. */
export const photoProgress = createAction('PHOTO_PROGRESS', (series: PhotoSeries, upload: PhotoUploadState) => ({
  payload: { series, upload },
}));
/** Photos that were taken wait here, also through a restart, until all of the day are sent. */
export const keepPhotos = (series: PhotoSeries, photos: NewPhoto[]) =>
  photoProgress(series, {
    progress: 0,
    active: false,
    retryAction: uploadPhoto(series.userID, series.date, photos),
  });
