import { filter, map, mergeMap, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { pageEnded } from '@/base/pagedList/actions';
import { loadPages, type Wish } from '@/base/pagedList/loadPages';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { busyTrainers, type TrainerListEntry } from './model';
import { FIRST_OF_LOCATION, PAGE } from './reducer';

const TYPING_PAUSE = 500;
const LOCATION_PAUSE = 200;

/** All trainers, or those who were found by a name. */
const loadAll = loadPages({
  on: [actions.getTrainers, actions.fetchMoreTrainers, actions.searchTrainerByName],
  stopOn: [actions.clearTrainerSearch],
  userID: User.signedInId,
  name: () => busyTrainers(),
  wish: (action, { userTrainers: { data, total } }, isLoading): (Wish & { query: string | null }) | null => {
    if (actions.searchTrainerByName.match(action)) {
      const { name } = action.payload;
      return name === '' ? null : { query: name, start: 0, pause: TYPING_PAUSE };
    }
    // Also ends a search, whatever is on its way.
    if (actions.getTrainers.match(action)) return { query: null, start: 0, isChanged: true };
    return isLoading || data.length >= (total ?? 0) ? null : { query: null, start: data.length };
  },
  begun: ({ query, start }) => (start > 0 ? [] : [actions.toggleSearch(query !== null)]),
  ask: ({ query, start }, { userService }): Observable<{ users: TrainerListEntry[]; total: number }> =>
    query === null
      ? userService.getTrainers$(null, 'name', start, PAGE)
      : userService.find$({ searchTerm: query, view: 'trainer' }),
  arrived({ users, total }, { query, start }) {
    if (query !== null) return [actions.updateTrainerSearch(users)];
    return [start > 0 ? actions.appendTrainers(users) : actions.saveTrainers(users, total)];
  },
  failed: ({ query }) => (query === null ? [] : [showInfo(dialogs.error, dialogs.errorRetrieve)]),
});

/** A search breaks off the first load of the whole list, and its failure is not the list's. */
const endSearch: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.searchTrainerByName),
    filter(({ payload }) => payload.name === ''),
    mergeMap(() => [
      actions.toggleSearch(false),
      actions.clearTrainerSearch(),
      store.getState().userTrainers.total === null ? actions.getTrainers() : pageEnded(busyTrainers()),
    ]),
  );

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

export const userTrainersEpic = combineEpics(loadAll, endSearch, loadWithoutLocation, loadOfLocation);
