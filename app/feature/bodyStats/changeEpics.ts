import { concat, defer, EMPTY, map, timer } from 'rxjs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { bodyStats } from '@/ui/texts/body';
import { bodyStatDeleted, deleteBodyStats, moveBodyStats, updateBodyStatsByID } from './actions';
import { celebrate, whileInProgress } from './loading';

/** So long the closing screen still shows it, in milliseconds. */
const CLOSING_TIME = 1000;

const deleteEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(deleteBodyStats),
    checkConnectionBefore(({ payload: { id, date } }) => {
      const client = User.getClientContext(store.getState());
      const isShown = watchTop(store, 'BodyStatsInfo');
      let isDeleted = false;
      const delete$ = changeItem(
        () => bodyStatsService.delete(client, date, id),
        ({ goal }) => {
          isDeleted = true;
          return [removeCalendarItem(id, 'bodyStat'), ...celebrate(goal), ...(isShown() ? [navigateBack()] : [])];
        },
      );
      return concat(
        whileInProgress(store, delete$),
        defer(() => (isDeleted ? timer(CLOSING_TIME).pipe(map(() => bodyStatDeleted(id))) : EMPTY)),
      );
    }),
  );

const moveEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(moveBodyStats),
    checkConnectionBefore(({ payload }) => {
      const { id, newDate, replace } = payload;
      const userid = User.getClientContext(store.getState());
      // By day, so that it must go before the other one comes.
      const clearDay = replace === undefined ? undefined : () => bodyStatsService.delete(userid, newDate);
      return whileInProgress(
        store,
        saveMove(() => bodyStatsService.set({ userid, id, date: newDate }), payload, {
          clearDay,
          ...(replace !== undefined && { cleared: [bodyStatDeleted(replace)] }),
          failure: bodyStats.errorUnableToSave,
          moved: ({ goal }) => [updateBodyStatsByID(id), ...(clearDay ? [] : celebrate(goal))],
        }),
      );
    }),
  );

export const bodyStatsChangeEpics = combineEpics(deleteEpic, moveEpic);
