import { concat, debounceTime, filter, map, mergeMap, of, takeUntil, type Observable } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { loadPages } from '@/base/pagedList/loadPages';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { busyTrainers } from './model';
import { FIRST_OF_LOCATION, PAGE } from './reducer';

const TYPING_PAUSE = 500;
const LOCATION_PAUSE = 200;

const loadAll = loadPages({
  on: [actions.getTrainers, actions.fetchMoreTrainers],
  userID: User.signedInId,
  name: () => busyTrainers(),
  wish: (action, { userTrainers: { data, total } }, isLoading) => {
    // Also ends a search, whatever is on its way.
    if (actions.getTrainers.match(action)) return { query: null, start: 0, isChanged: true };
    return isLoading || data.length >= (total ?? 0) ? null : { query: null, start: data.length };
  },
  begun: ({ start }) => (start > 0 ? [] : [actions.toggleSearch(false)]),
  ask: ({ start }, { userService }) => userService.getTrainers$(null, 'name', start, PAGE),
  arrived: ({ users, total }, { start }) => [
    start > 0 ? actions.appendTrainers(users) : actions.saveTrainers(users, total),
  ],
});

const search: AppEpic = (action$, _store, { userService }) => {
  const find = (searchTerm: string): Observable<Action> =>
    userService.find$({ searchTerm, view: 'trainer' }).pipe(
      map(({ users }) => actions.updateTrainerSearch(users)),
      orFail(() => of(showInfo(dialogs.error, dialogs.errorRetrieve))),
    );
  /** The whole list ends a search, too. */
  const asked$ = action$.pipe(ofAction(actions.searchTrainerByName, actions.getTrainers));
  return asked$.pipe(
    debounceTime(TYPING_PAUSE),
    filter(actions.searchTrainerByName.match),
    mergeMap(({ payload: { name } }) =>
      name === ''
        ? of(actions.toggleSearch(false), actions.clearTrainerSearch())
        : whileBusy(busyTrainers(), concat(of(actions.toggleSearch(true)), find(name).pipe(takeUntil(asked$)))),
    ),
  );
};

/** Without a location all are meant. */
const loadWithoutLocation: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.getTrainersByLocation),
    filter(({ payload }) => !payload.locationID),
    map(() => actions.getTrainers()),
  );

const loadOfLocation = loadPages({
  on: [actions.getTrainersByLocation, actions.fetchMoreTrainersByLocation],
  userID: User.signedInId,
  wish: (action, { userTrainers: { byLocation } }, isLoading) => {
    const { locationID: query } = action.payload;
    if (!query) return null;
    if (actions.getTrainersByLocation.match(action))
      return { query, start: 0, count: FIRST_OF_LOCATION, pause: LOCATION_PAUSE };
    const { data, total } = byLocation[query] ?? { data: [], total: 0 };
    if (isLoading || data.length >= total) return null;
    return { query, start: data.length, count: PAGE, pause: LOCATION_PAUSE };
  },
  name: ({ query }) => busyTrainers(query),
  ask: ({ query, start, count }, { userService }) => userService.getTrainers$(query, 'name', start, count),
  arrived: ({ users, total }, { query, start }) => [
    start > 0 ? actions.appendTrainersByLocation(query, users) : actions.saveTrainersByLocation(query, users, total),
  ],
});

export const userTrainersEpic = combineEpics(loadAll, search, loadWithoutLocation, loadOfLocation);
