import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { startWithEndWith } from '@/base/effects/request';
import * as User from '@/base/account/selectors';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { bodyStats } from '@/ui/texts/body';
import { deleteBodyStats, moveBodyStats, showBodyStatsProgress } from './actions';

export const whileInProgress = startWithEndWith(showBodyStatsProgress(true), showBodyStatsProgress(false));

const deleteEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(deleteBodyStats),
    checkConnectionBefore(({ payload: { id, date } }) => {
      const client = User.getClientContext(store.getState());
      const isOnTop = watchTop(store);
      return whileInProgress(
        changeItem(
          () => bodyStatsService.delete(client, date, id),
          () => [removeCalendarItem(id, 'bodyStat'), ...(isOnTop() ? [navigateBack()] : [])],
        ),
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
      const save = () => bodyStatsService.set({ userid, id, date: newDate });
      return whileInProgress(saveMove(save, payload, { clearDay, failure: bodyStats.errorUnableToSave }));
    }),
  );

export const bodyStatsChangeEpics = combineEpics(deleteEpic, moveEpic);
