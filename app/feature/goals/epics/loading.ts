import { forkJoin, map } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { appendPage } from '@/base/effects/appendPage';
import { combineEpics, ofAction, switchMapBy } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { loadPages } from '@/base/pagedList/loadPages';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { busyGoals, type Goal } from '../model';
import { countAchieved, getGoalsFromState } from '../selectors';

const loadGoals: AppEpic = (action$, _store, { goalService }) =>
  action$.pipe(
    ofAction(actions.fetchGoals),
    switchMapBy(
      ({ payload: { userID, achieved = false } }) => `${userID} ${achieved}`,
      ({ payload: { userID, achieved = false } }) =>
        whileBusy(
          busyGoals(userID),
          goalService.get$(userID, achieved).pipe(
            map(({ data: { goals, total } }) =>
              achieved ? actions.updateAchievedGoals(userID, goals, total) : actions.updateGoals(userID, goals),
            ),
            orFail(),
          ),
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
  wish(action, state) {
    const { userID } = action.payload;
    if (actions.fetchAllGoals.match(action)) return { query: userID, start: 0, isChanged: true };
    const { length } = getGoalsFromState(state, userID, true);
    return length < countAchieved(state, userID) ? { query: userID, start: length } : null;
  },
  name: ({ query }) => busyGoals(query),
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
});

export const loadingEpics = combineEpics(loadGoals, loadAllGoals);
