import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { CalendarItem } from '@/feature/calendar/model';

/** Opens the progress photos of a day. */
export const openPhoto = createAction('OPEN_PHOTO', (id: number, date: string, type: string, userID?: number) => ({
  payload: { id, date, type, userID },
}));
/** Asks for progress photos on each of these days, "YYYY-MM-DD". */
export const schedulePhoto = createAction('SCHEDULE_PHOTO', (dates: string[]) => ({ payload: { dates } }));
/** Opens the photos of a day. A day without any is to get some. */
export const checkDateForPhoto = createAction('CHECK_PHOTOS_BY_DATE', (date: string) => ({ payload: { date } }));
/** Opens all progress photos, newest first. */
export const openGallery = createAction('OPEN_GALLERY');
/** Deletes the photos of a day, by one of them. */
export const deleteTrackedPhotoCalendar = createAction('DELETE_TRACKED_PHOTO_CALENDAR', (id: number) => ({
  payload: { id },
}));
/** Deletes a photo, or what asks for some: "reminderPhoto". */
export const deletePhoto = createAction('DELETE_PHOTO', (id: number, type: string) => ({ payload: { id, type } }));
/** The ids of a day's photos; 0 or nothing where one is missing. */
export type PhotoSet = Partial<Record<'front' | 'side' | 'back', number>>;
/** Deletes the photos of a day. */
export const deleteTrackedPhoto = createAction('DELETE_TRACKED_PHOTO', (item: PhotoSet) => ({ payload: { item } }));
/** Moves a day's photos, or what asks for some, in place of what stands there. */
export const movePhoto = createAction('MOVE_PHOTO', (item: MoveRequest, existingItem?: CalendarItem) => ({
  payload: { item, existingItem },
}));
