import { map, mergeMap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { calendarData, completeCalendarItem, removeCalendarItem, removeCalendarItemWithDaily } from './actions';
import { deletePermission, getCompleteAction, getDeleteAction } from './itemActions';
import { findItem } from './selectors';

const removeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(removeCalendarItem),
    map(({ payload: { id, type } }) => {
      const { data, startDate, endDate } = store.getState().calendar;
      const days = data.map(({ date, items }) => ({
        date,
        items: items.filter((item) => item.id !== id || item.type !== type),
      }));
      return calendarData(days, startDate, endDate);
    }),
  );

/** The item is gone at once; its owner deletes it on the service. */
const deleteEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(removeCalendarItemWithDaily),
    mergeMap(({ payload: { id, type, date } }) => {
      const state = store.getState();
      if (deletePermission(state, findItem(state, date, id, type)))
        return [removeCalendarItem(id, type), getDeleteAction(type, id, date)];
      const { errorDeletePermission, errorDeletePermissionTrainer } = dialogs;
      return [showInfo(User.isTrainer(state) ? errorDeletePermissionTrainer : errorDeletePermission)];
    }),
  );

const completeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(completeCalendarItem),
    map(({ payload: { id, type, date } }) => getCompleteAction(type, id, date)),
  );

export const itemEpics = combineEpics(removeEpic, deleteEpic, completeEpic);
