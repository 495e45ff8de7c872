import { concat, forkJoin, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { appendPage } from '@/base/effects/appendPage';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { loadPages } from '@/base/pagedList/loadPages';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import type { Goal } from '../model';
import { getGoalsFromState } from '../selectors';

const loadGoals: AppEpic = (action$, _store, { goalService }) =>
  action$.pipe(
    ofAction(actions.fetchGoals),
    mergeMap(({ payload: { userID, achieved = false } }) =>
      concat(
        of(actions.goalsProgress(true)),
        goalService.get$(userID, achieved).pipe(
          map(({ data: { goals, total } }) =>
            achieved ? actions.updateAchievedGoals(userID, goals, total) : actions.updateGoals(userID, goals),
          ),
          orFail(),
        ),
        of(actions.goalsProgress(false)),
      ),
    ),
  );

interface Page {
  /** Only with the first page: the goals that are still ahead. */
  current?: Goal[];
  achieved: Goal[];
  total: number;
}

/** All goals anew, then the achieved ones page by page. Until an answer has come the former lists stay. */
const loadAllGoals = loadPages({
  on: [actions.fetchAllGoals, actions.getPastGoals],
  userID: User.getClientContext,
  wish(action, state) {
    if (actions.fetchAllGoals.match(action)) return { query: action.payload.userID, start: 0, isChanged: true };
    const client = User.getClientContext(state);
    const { length } = getGoalsFromState(state, client, true);
    return length < state.goals.list.total ? { query: client, start: length } : null;
  },
  ask: ({ query, start }, { goalService }) => {
    const achieved$ = goalService
      .get$(query, true, start)
      .pipe(map(({ data: { goals, total } }): Page => ({ achieved: goals, total })));
    if (start > 0) return achieved$;
    return forkJoin([goalService.get$(query, false), achieved$]).pipe(
      map(([{ data }, page]): Page => ({ ...page, current: data.goals })),
    );
  },
  arrived: ({ current, achieved, total }, { query, start }, state) => [
    ...(current ? [actions.updateGoals(query, current)] : []),
    actions.updateAchievedGoals(
      query,
      start === 0 ? achieved : appendPage(getGoalsFromState(state, query, true), achieved),
      total,
    ),
  ],
  begun: ({ start }) => [(start === 0 ? actions.goalsProgress : actions.pastGoalsBottomInProgress)(true)],
  ended: ({ start }) => [(start === 0 ? actions.goalsProgress : actions.pastGoalsBottomInProgress)(false)],
});

export const loadingEpics = combineEpics(loadGoals, loadAllGoals);
