import { forkJoin, mergeMap, switchMap, takeWhile } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { loadPages } from '@/base/pagedList/loadPages';
import { updateGoals } from '@/feature/goals/actions';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { getNumberOfItemsPerPage } from '../display';
import { busyHabitPlans, PLAN_STATUS, type PlanStatus } from '../model';
import { getHabitPlansByStatus } from '../selectors';

const loadPlans = (status: PlanStatus) =>
  loadPages({
    on: [actions.getHabitsListByStatus, actions.appendHabitsListByStatus, actions.updateHabitPlans],
    wish(action, state) {
      const asked = actions.updateHabitPlans.match(action) ? PLAN_STATUS.CURRENT : action.payload.status;
      if (asked !== status) return null;
      const userID = User.openAccountId(state);
      const { habits, total } = getHabitPlansByStatus(state, status);
      const page = getNumberOfItemsPerPage();
      if (!actions.appendHabitsListByStatus.match(action))
        return { query: userID, start: 0, count: Math.max(habits.length, page), isChanged: true };
      return habits.length >= (total ?? 0) ? null : { query: userID, start: habits.length, count: page };
    },
    name: ({ query }) => busyHabitPlans(query, status),
    ask: ({ query, start, count }, { habitsService }) =>
      // The plans under way come all at once.
      habitsService.getList$(query, status, start, status === PLAN_STATUS.CURRENT ? null : count),
    arrived: ({ habits, total }, { start }) => [
      start === 0 ? actions.setHabitPlans(status, habits, total) : actions.appendHabitPlans(status, habits),
    ],
  });

const loadWithGoals: AppEpic = (action$, store, { habitsService, goalService }) =>
  action$.pipe(
    ofAction(actions.getCurrentHabitsGoals),
    switchMap(() => {
      const userID = User.openAccountId(store.getState());
      return whileBusy(
        busyHabitPlans(userID, PLAN_STATUS.CURRENT),
        forkJoin([habitsService.getList$(userID, PLAN_STATUS.CURRENT, 0, null), goalService.get$(userID, false)]).pipe(
          takeWhile(() => User.openAccountId(store.getState()) === userID),
          mergeMap(([{ habits, total }, { data }]) => [
            actions.setHabitPlans(PLAN_STATUS.CURRENT, habits, total),
            updateGoals(userID, data.goals),
          ]),
          orFail(),
        ),
      );
    }),
  );

export const planEpics = combineEpics(...Object.values(PLAN_STATUS).map(loadPlans), loadWithGoals);
