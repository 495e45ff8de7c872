import { concat, map, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { calendarUndo, refreshCalendar, removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { updatePhotosTile } from '@/feature/dashboard/actions';
import { popToTop } from '@/navigation/actions';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import {
  deletePhoto,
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
  const size = countDays(photoListOf(state, userID).photos);
  return [...tellChanged(userID), ...(size > 0 ? [refreshPhotoComments(size)] : [])];
}

/** A reminder closes its screen and is gone at once. */
const deleteEpic: AppEpic = (action$, store, { PhotoService, ReminderService }) =>
  action$.pipe(
    ofAction(deletePhoto),
    checkConnectionBefore(({ payload: { id, type } }) => {
      const user = User.getClientContext(store.getState());
      if (type !== REMINDER)
        return changeItem(
          () => PhotoService.delete$(user, [id]),
          () => afterDelete(store.getState(), user),
        );
      return concat(
        of(popToTop(), removeCalendarItem(id, REMINDER)),
        changeItem(() => ReminderService.delete$(user, id)),
      );
    }),
  );

const deleteDayEpic: AppEpic = (action$, store, { PhotoService }) =>
  action$.pipe(
    ofAction(deleteTrackedPhoto),
    checkConnectionBefore(({ payload: { item } }) => {
      const user = User.getClientContext(store.getState());
      return changeItem(
        () => PhotoService.delete$(user, idsOf(item)),
        () => {
          InfoBlock.showDeletedBlock();
          return afterDelete(store.getState(), user);
        },
      );
    }),
  );

/** A row of the calendar knows one photo of its day. */
const deleteRowEpic: AppEpic = (action$, _store, { PhotoService }) =>
  action$.pipe(
    ofAction(deleteTrackedPhotoCalendar),
    mergeMap(({ payload: { id } }) =>
      PhotoService.getAllbyId$(id).pipe(
        map(
          ({
            data: {
              photos: [day],
            },
          }) => (day ? deleteTrackedPhoto(day) : refreshCalendar()),
        ),
        orFail(() => of(calendarUndo(), refreshCalendar())),
      ),
    ),
  );

const moveEpic: AppEpic = (action$, _store, { PhotoService, ReminderService }) =>
  action$.pipe(
    ofAction(movePhoto),
    checkConnectionBefore(({ payload: { item, existingItem } }) => {
      const { id, type, userID: user, newDate, replace } = item;
      if (type !== REMINDER && !isAllowedToAddPhotos(newDate))
        return of(showInfo(...NOT_TO_THE_FUTURE), calendarUndo(), refreshCalendar());
      const move = (): Observable<unknown> =>
        type === REMINDER ? ReminderService.set$(user, id, newDate) : PhotoService.move$(id, newDate);
      const moved = tellChanged(user);
      if (replace === undefined || existingItem?.type === REMINDER)
        return saveMove(move, item, { clear: (old) => ReminderService.delete$(user, old), moved });
      // Afterwards nothing would tell them from those that came.
      const moveBeside = () =>
        PhotoService.getByDate$(user, newDate).pipe(
          mergeMap(({ data: { data } }) => move().pipe(map(() => data.flatMap(idsOf)))),
        );
      return saveMove(moveBeside, item, { clear: (_one, old) => PhotoService.delete$(user, old), moved });
    }),
  );

export const photoChangeEpics = combineEpics(deleteEpic, deleteDayEpic, deleteRowEpic, moveEpic);
