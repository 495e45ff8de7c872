import { concat, map, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { calendarUndo, refreshCalendar, removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { updatePhotosTile } from '@/feature/dashboard/actions';
import { popToTop } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { photos } from '@/ui/texts/body';
import { deletePhoto, deleteTrackedPhoto, deleteTrackedPhotoCalendar, movePhoto, type PhotoSet } from './actions';
import { REMINDER } from './model';

const idsOf = ({ side, front, back }: PhotoSet) => [side, front, back].flatMap((id) => id || []);

/** A reminder closes its screen and is gone at once. */
const deleteEpic: AppEpic = (action$, store, { PhotoService, ReminderService }) =>
  action$.pipe(
    ofAction(deletePhoto),
    checkConnectionBefore(({ payload: { id, type } }) => {
      const user = User.openAccountId(store.getState());
      if (type !== REMINDER) return changeItem(() => PhotoService.delete$(user, [id]));
      return concat(
        of(popToTop(), removeCalendarItem(id, REMINDER)),
        changeItem(() => ReminderService.delete$(user, id)),
      );
    }),
  );

const deleteDayEpic: AppEpic = (action$, store, { PhotoService }) =>
  action$.pipe(
    ofAction(deleteTrackedPhoto),
    checkConnectionBefore(({ payload: { item } }) =>
      changeItem(
        () => PhotoService.delete$(User.openAccountId(store.getState()), idsOf(item)),
        () => {
          InfoBlock.showDeletedBlock();
          return [];
        },
      ),
    ),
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

const moveEpic: AppEpic = (action$, store, { PhotoService, ReminderService }) =>
  action$.pipe(
    ofAction(movePhoto),
    checkConnectionBefore(({ payload: { item, existingItem } }) => {
      const { id, type, newDate, replace } = item;
      if (type !== REMINDER && newDate > getCurrentDate())
        return of(
          showInfo(photos.dialog.undableToAddTitle, photos.dialog.unableToAddMessage),
          calendarUndo(),
          refreshCalendar(),
        );
      const user = User.openAccountId(store.getState());
      const move = (): Observable<unknown> =>
        type === REMINDER ? ReminderService.set$(user, id, newDate) : PhotoService.move$(id, newDate);
      const moved = [updatePhotosTile()];
      if (existingItem?.type === REMINDER)
        return saveMove(() => move().pipe(mergeMap(() => ReminderService.delete$(user, existingItem.id))), item, {
          moved,
        });
      const clearDay = () =>
        PhotoService.getByDate$(user, newDate).pipe(
          mergeMap(({ data: { data } }) => PhotoService.delete$(user, data.flatMap(idsOf))),
        );
      return saveMove(move, item, { clearDay: replace === undefined ? undefined : clearDay, moved });
    }),
  );

export const photoChangeEpics = combineEpics(deleteEpic, deleteDayEpic, deleteRowEpic, moveEpic);
