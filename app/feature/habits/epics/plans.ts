import { concat, forkJoin, mergeMap, of, switchMap, takeWhile } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { loadPages } from '@/base/pagedList/loadPages';
import { updateGoals } from '@/feature/goals/actions';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from '../actions';
import { getNumberOfItemsPerPage } from '../display';
import { PLAN_STATUS, type PlanStatus } from '../model';
import { getHabitPlansByStatus } from '../selectors';

/** The plans under way stand on the open account's page, also while another client's screen lies over it. */
const isShownFor = (status: PlanStatus, state: RootState) =>
  status !== PLAN_STATUS.CURRENT || User.getClientContext(state) === User.openAccountId(state);

const loadPlans = (status: PlanStatus) =>
  loadPages({
    on: [actions.getHabitsListByStatus, actions.appendHabitsListByStatus, actions.updateHabitPlans],
    userID: User.getClientContext,
    wish(action, state) {
      const asked = actions.updateHabitPlans.match(action) ? PLAN_STATUS.CURRENT : action.payload.status;
      if (asked !== status || !isShownFor(status, state)) return null;
      if (!actions.appendHabitsListByStatus.match(action)) return { query: status, start: 0, isChanged: true };
      const { habits, total, inProgress } = getHabitPlansByStatus(state, status);
      return inProgress || habits.length >= (total ?? 0) ? null : { query: status, start: habits.length };
    },
    ask: ({ start }, { habitsService }, state) =>
      habitsService.getList$(
        User.getClientContext(state),
        status,
        start,
        // The plans under way come all at once.
        status === PLAN_STATUS.CURRENT ? null : getNumberOfItemsPerPage(),
      ),
    arrived: ({ habits, total }, { start }) => [
      start === 0 ? actions.setHabitPlans(status, habits, total) : actions.appendHabitPlans(status, habits),
    ],
    begun: ({ start }) => [(start === 0 ? actions.habitPlansProgress : actions.habitPlansLoadingMore)(status, true)],
    ended: ({ start }) => [(start === 0 ? actions.habitPlansProgress : actions.habitPlansLoadingMore)(status, false)],
  });

const loadWithGoals: AppEpic = (action$, store, { habitsService, goalService }) =>
  action$.pipe(
    ofAction(actions.getCurrentHabitsGoals),
    switchMap(() => {
      const userID = User.openAccountId(store.getState());
      return concat(
        of(actions.habitPlansProgress(PLAN_STATUS.CURRENT, true)),
        forkJoin([habitsService.getList$(userID, PLAN_STATUS.CURRENT, 0, null), goalService.get$(userID, false)]).pipe(
          takeWhile(() => User.openAccountId(store.getState()) === userID),
          mergeMap(([{ habits, total }, { data }]) => [
            actions.setHabitPlans(PLAN_STATUS.CURRENT, habits, total),
            updateGoals(userID, data.goals),
          ]),
          orFail(),
        ),
        of(actions.habitPlansProgress(PLAN_STATUS.CURRENT, false)),
      );
    }),
  );

export const planEpics = combineEpics(...Object.values(PLAN_STATUS).map(loadPlans), loadWithGoals);
