import { defer, map, takeUntil, type Observable, filter } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, exhaustMapBy, ofAction, type StateReader } from '@/base/effects/epic';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { forShownUser } from '@/base/effects/forShownUser';
import { units as unitsOf } from '@/base/settings/units';
import * as User from '@/base/account/selectors';
import { toAchievement, type Achievement } from '../achievements';
import * as actions from '../actions';
import { busyAchievements } from '../model';

const PAGE = 10;

/** A failed load leaves the list as it was. */
const loadPage = (
  store: StateReader<RootState>,
  { accomplishmentsService }: ServiceRegistry,
  userID: number,
  start: number,
): Observable<Achievement[]> =>
  defer(() => accomplishmentsService.getAccomplishmentsList$(userID, start, PAGE)).pipe(
    map(({ accomplishments }) => {
      const units = unitsOf(store.getState());
      return accomplishments.map((one) => toAchievement(one, units));
    }),
    orFail(),
  );

const firstPageEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.getMyAccomplishments),
    exhaustMapBy(
      () => User.openAccountId(store.getState()),
      () =>
        forShownUser(store, (userID) =>
          whileBusy(
            busyAchievements(userID, 'first'),
            loadPage(store, services, userID, 0).pipe(map(actions.dashboardProgressAccomplishmentsReplace)),
          ),
        ),
    ),
  );

const nextPageEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.getNextAccomplishments),
    filter(() => !store.getState().clientDashboard.accomplishments.isComplete),
    exhaustMapBy(
      () => User.openAccountId(store.getState()),
      () =>
        forShownUser(store, (userID) => {
          const { length } = store.getState().clientDashboard.accomplishments.data;
          return whileBusy(
            busyAchievements(userID, 'next'),
            loadPage(store, services, userID, length).pipe(
              // The list that this page continues is gone.
              takeUntil(action$.pipe(ofAction(actions.dashboardProgressAccomplishmentsReplace))),
              map(actions.dashboardProgressAccomplishments),
            ),
          );
        }),
    ),
  );

export const achievementsEpic = combineEpics(firstPageEpic, nextPageEpic);
