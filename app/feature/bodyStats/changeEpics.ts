import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { deleteItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { bodyStats } from '@/ui/texts/body';
import { bodyStatDeleted, deleteBodyStats, moveBodyStats, updateBodyStatsByID } from './actions';
import { celebrate, whileInProgress } from './loading';

const deleteEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(deleteBodyStats),
    checkConnectionBefore(({ payload: { id, date } }) => {
      const client = User.getClientContext(store.getState());
      const isShown = watchTop(store, 'BodyStatsInfo');
      return deleteItem(
        (work$) => whileInProgress(store, work$),
        () => bodyStatsService.delete(client, date, id),
        ({ goal }) => [removeCalendarItem(id, 'bodyStat'), ...celebrate(goal), ...(isShown() ? [navigateBack()] : [])],
        bodyStatDeleted(id),
      );
    }),
  );

const moveEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(moveBodyStats),
    checkConnectionBefore(({ payload }) => {
      const { id, userID: userid, newDate, replace } = payload;
      return whileInProgress(
        store,
        saveMove(() => bodyStatsService.set({ userid, id, date: newDate }), payload, {
          clear: (replaced) => bodyStatsService.delete(userid, undefined, replaced),
          cleared: (replaced) => [bodyStatDeleted(replaced)],
          failure: bodyStats.errorUnableToSave,
          moved: ({ goal }) => [updateBodyStatsByID(id), ...(replace === undefined ? celebrate(goal) : [])],
        }),
      );
    }),
  );

export const bodyStatsChangeEpics = combineEpics(deleteEpic, moveEpic);
