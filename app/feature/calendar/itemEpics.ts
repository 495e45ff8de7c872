import { concat, map, mergeMap, of } from 'rxjs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { noOp } from '@/core/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import {
  calendarData,
  calendarMove,
  calendarUndo,
  completeCalendarItem,
  refreshCalendar,
  removeCalendarItem,
  removeCalendarItemWithDaily,
} from './actions';
import { deletePermission, getCompleteAction, getDeleteAction } from './itemActions';
import { withMovedItem, withoutItem } from './model';
import { findItem } from './selectors';

const removeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(removeCalendarItem),
    map(({ payload: { id, type } }) => {
      const { data, startDate, endDate } = store.getState().calendar;
      return calendarData(withoutItem(data, id, type), startDate, endDate);
    }),
  );

const moveEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(calendarMove),
    map(({ payload }) => {
      const { data, startDate, endDate } = store.getState().calendar;
      const days = withMovedItem(data, payload);
      return days ? calendarData(days, startDate, endDate) : noOp();
    }),
  );

/** The item is gone at once; its owner deletes it on the service. What was done since it was loaded comes back. */
const deleteEpic: AppEpic = (action$, store, { calendarService }) =>
  action$.pipe(
    ofAction(removeCalendarItemWithDaily),
    checkConnectionBefore(({ payload: item }) => {
      const { id, type, date, userID } = item;
      const state = store.getState();
      const shown = findItem(state, date, id, type);
      if (!deletePermission(state, shown)) {
        const { errorDeletePermission, errorDeletePermissionTrainer } = dialogs;
        return of(showInfo(User.isTrainer(state) ? errorDeletePermissionTrainer : errorDeletePermission));
      }
      // Nobody does an appointment, and a trainer's own ones are in no client's days.
      const mayBeDone = shown?.status === 'scheduled' && type !== 'appointment';
      const day$ = mayBeDone ? calendarService.getDay$(userID, date) : of(null);
      const delete$ = day$.pipe(
        mergeMap((day) => {
          const isDone = day?.items?.some((now) => now.id === id && now.type === type && now.status !== 'scheduled');
          return isDone ? [calendarUndo(), refreshCalendar()] : [getDeleteAction(item)];
        }),
        orFail(() => [calendarUndo(), showInfo(dialogs.errorDelete)]),
      );
      return concat(of(removeCalendarItem(id, type)), delete$);
    }),
  );

const completeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(completeCalendarItem),
    map(({ payload }) => getCompleteAction(payload)),
  );

export const itemEpics = combineEpics(removeEpic, moveEpic, deleteEpic, completeEpic);
