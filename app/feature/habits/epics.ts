import { mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { changeItem } from '@/feature/calendar/changeItem';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { backTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { habit } from '@/ui/texts/goals';
import { completeHabit, deleteDailyHabitItem } from './actions';

/** The same habit runs already in those weeks. */
const ALREADY_SCHEDULED = 2200;

const tellNotSaved = (refusal: Refusal): Action[] => {
  const { alreadyScheduledTitle, alreadyScheduledDescription } = habit.error;
  const isTwin = refusal?.code === ALREADY_SCHEDULED;
  return [isTwin ? showInfo(alreadyScheduledTitle, alreadyScheduledDescription) : showInfo(dialogs.errorAdd)];
};

const completeEpic: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(completeHabit),
    mergeMap(({ payload: { dailyItemID } }) => {
      const userID = User.getClientContext(store.getState());
      return changeItem(
        () => habitsService.setDailyItem$({ userID, dailyItemID, status: 'tracked' }),
        () => [qdUsageThrowEvent(EVENT_ACTION.HABIT_COMPLETE)],
        tellNotSaved,
      );
    }),
  );

const deleteDayEpic: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(deleteDailyHabitItem),
    mergeMap(({ payload: { dailyItemID } }) => {
      const userID = User.getClientContext(store.getState());
      const isOnTop = watchTop(store);
      return changeItem(
        () => habitsService.deleteDailyItem$(dailyItemID, userID),
        () => (isOnTop() ? [backTo('SessionMain')] : []),
      );
    }),
  );

export const habitsEpic = combineEpics(completeEpic, deleteDayEpic);
