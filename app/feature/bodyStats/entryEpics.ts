import { concat, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { toEntryError } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { saveAtService } from '@/base/saving/saveAtService';
import { refreshCalendar } from '@/feature/calendar/actions';
import { fetchGoals } from '@/feature/goals/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { bodyStats as texts } from '@/ui/texts/body';
import { showInfo } from '@/base/alerts/actions';
import * as actions from './actions';
import { celebrate, load, whileInProgress } from './loading';

type Opening = Pick<ReturnType<typeof actions.openBodyStats>['payload'], 'id'> &
  Partial<ReturnType<typeof actions.openBodyStats>['payload']>;

/** Graphs may show entries over each other: each has a screen of its own. */
export const toScreen = ({
  id,
  date,
  transitionType: type = 'slideVertical',
  isNavigatedFromGraph = false,
  userID: clientID,
  route = 'BodyStatsInfo',
  isCreatedFromGraph = false,
}: Opening) =>
  navigateTo(
    route,
    {
      id,
      date,
      clientID,
      transition: { type },
      isNavigatedFromGraph,
      isCreatedFromGraph,
    },
    isNavigatedFromGraph || isCreatedFromGraph ? `${route}_${id}` : route,
  );

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openBodyStats),
    mergeMap(({ payload }): Action[] => [
      toScreen(payload),
      actions.updateBodyStatsByID(payload.id),
      qdUsageThrowEvent('dialog.bodystats.open'),
    ]),
  );

const closeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.closeBodyStats),
    map(() => navigateBack()),
  );

const loadEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.updateBodyStatsByID),
    mergeMap(({ payload: { id } }) => {
      const client = User.getClientContext(store.getState());
      const ask = () => bodyStatsService.getByID$(client, id).pipe(map(({ data }) => data));
      return whileInProgress(
        store,
        load(store, ask, (error) => of(actions.storeBodyStatError(id, toEntryError(error)))),
      );
    }),
  );

const saveEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.saveBodyStats),
    mergeMap((action) => {
      const client = User.getClientContext(store.getState());
      const saved = { ...action.payload, userid: client, status: 'tracked' } as const;
      const { isCreatedFromGraph: _, userid: _client, ...entry } = saved;
      return whileInProgress(
        store,
        saveAtService(
          action,
          () => bodyStatsService.set(saved),
          ({ goal }) =>
            concat(
              celebrate(goal),
              // What the service has made of it; else at least what was typed.
              load(
                store,
                () => bodyStatsService.get(client, saved.date),
                () => of(actions.bodyStat(entry)),
              ),
              of(refreshCalendar(), fetchGoals(client, false)),
            ),
          () => of(showInfo('', texts.errorUnableToSave)),
        ),
      );
    }),
  );

export const bodyStatsEntryEpics = combineEpics(openEpic, closeEpic, loadEpic, saveEpic);
