/*
 * Deletes and moves progress photos and the reminders that ask for them. Each request goes to the
 * photo or the reminder service, by way of helpers shared with the calendar. Photo changes also
 * bring follow-up actions, which tell other views that loaded photos may be out of date.
 */
import { map, mergeMap, of, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { calendarUndo, refreshCalendar } from '@/feature/calendar/actions';
import { changeItem, deleteItem, saveMove } from '@/feature/calendar/changeItem';
import { updatePhotosTile } from '@/feature/dashboard/actions';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import {
  deletePhoto,
  deletePhotoReminder,
  deleteTrackedPhoto,
  deleteTrackedPhotoCalendar,
  movePhoto,
  photosChanged,
  refreshPhotoComments,
} from './actions';
import { countDays, idsOf, isAllowedToAddPhotos, NOT_TO_THE_FUTURE, REMINDER } from './model';
import { photoListOf } from './selectors';

/** What shows a user's photos elsewhere, and is not drawn from the gallery's list. */
export const tellChanged = (userID: number): Action[] => [photosChanged(userID), updatePhotosTile()];

/** The gallery loses what was deleted, if it holds anything. */
function afterDelete(state: RootState, userID: number): Action[] {
  // Refreshes as many days as the gallery holds now, so its length is kept: photos from 3 days ask
  // for 3. An empty gallery gives 0 and is not loaded at all.
  const size = countDays(photoListOf(state, userID).photos);
  return [...tellChanged(userID), ...(size > 0 ? [refreshPhotoComments(userID, size)] : [])];
}

/**
 * The follow-up is passed as a function, so the state is read when `changeItem` calls it and not
 * when the request comes in.
 */
const deleteEpic: AppEpic = (action$, store, { PhotoService }) =>
  action$.pipe(
    ofAction(deletePhoto),
    checkConnectionBefore(({ payload: { id, userID } }) =>
      changeItem(
        () => PhotoService.delete$(userID, [id]),
        () => afterDelete(store.getState(), userID),
      ),
    ),
  );

const deleteReminderEpic: AppEpic = (action$, store, { ReminderService }) =>
  action$.pipe(
    ofAction(deletePhotoReminder),
    checkConnectionBefore(({ payload: { id, userID } }) =>
      deleteItem(
        store,
        { id, type: REMINDER },
        { send: () => ReminderService.delete$(userID, id), screens: ['PhotoDialog'] },
      ),
    ),
  );

/** A row of the calendar knows one photo of its day. */
const deleteDayEpic: AppEpic = (action$, store, { PhotoService }) =>
  action$.pipe(
    ofAction(deleteTrackedPhoto, deleteTrackedPhotoCalendar),
    checkConnectionBefore((action) => {
      const { userID } = action.payload;
      // `deleteTrackedPhoto` brings its ids along, while the calendar's action has a single photo
      // id and must first look up the rest. If that lookup fails, no delete is sent.
      const ids$ = deleteTrackedPhoto.match(action)
        ? of(idsOf(action.payload.item))
        : PhotoService.getAllbyId$(action.payload.id).pipe(map(({ data: { photos } }) => photos.flatMap(idsOf)));
      return changeItem(
        () => ids$.pipe(mergeMap((ids) => PhotoService.delete$(userID, ids))),
        () => {
          InfoBlock.showDeletedBlock();
          return afterDelete(store.getState(), userID);
        },
      );
    }),
  );

const moveEpic: AppEpic = (action$, _store, { PhotoService, ReminderService }) =>
  action$.pipe(
    ofAction(movePhoto),
    checkConnectionBefore(({ payload: { item, existingItem } }) => {
      const { id, userID, newDate, replace } = item;
      const isReminder = item.type === REMINDER;
      // This limit is for photos only; a reminder may be moved to any date as far as this check
      // goes. A refused move sends nothing to the photo service, but tells the user and has the
      // calendar undone and refreshed.
      if (!isReminder && !isAllowedToAddPhotos(newDate))
        return of(showInfo(...NOT_TO_THE_FUTURE), calendarUndo(), refreshCalendar());
      // Wrapped in a function so that `moveBeside` can first read what the target day holds.
      const move = (): Observable<unknown> =>
        isReminder ? ReminderService.set$(userID, id, newDate) : PhotoService.move$(id, newDate);
      const moved = tellChanged(userID);
      // Afterwards nothing would tell the photos of that day from those that came.
      const moveBeside = () =>
        PhotoService.getByDate$(userID, newDate).pipe(
          mergeMap(({ data: { data } }) => move().pipe(map(() => data.flatMap(idsOf)))),
        );
      // `moveBeside` yields the ids found on the target day before the move. If that day held 7
      // and 8, those are the ones to be cleared, and the photos that just arrived are not among
      // them.
      const photo = { ...item, type: isReminder ? REMINDER : 'photo' } as const;
      // Without `replace` nothing is taken to be overwritten. With it, a missing `existingItem`
      // counts as photos, because undefined differs from `REMINDER`. The two cases clear
      // differently: photos by the ids that `moveBeside` collected, a reminder by its own id
      // through the reminder service.
      const isOverPhotos = replace !== undefined && existingItem?.type !== REMINDER;
      return isOverPhotos
        ? saveMove(moveBeside, photo, { clear: (_one, old) => PhotoService.delete$(userID, old), moved })
        : saveMove(move, photo, { clear: (old) => ReminderService.delete$(userID, old), moved });
    }),
  );

export const photoChangeEpics = combineEpics(deleteEpic, deleteReminderEpic, deleteDayEpic, moveEpic);
