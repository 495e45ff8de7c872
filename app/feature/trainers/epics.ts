import { concat, debounceTime, filter, map, mergeMap, of, takeUntil, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { FIRST_OF_LOCATION, PAGE } from './reducer';

const TYPING_PAUSE = 500;
const LOCATION_PAUSE = 200;

const loading = startWithEndWith(actions.toggleLoading(true), actions.toggleLoading(false));
const appending = startWithEndWith(actions.toggleAppending(true), actions.toggleAppending(false));

const loadFirst: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(actions.getTrainers),
    mergeMap(() =>
      loading(
        concat(
          of(actions.toggleSearch(false)),
          userService.getTrainers$(null, 'name', 0, PAGE).pipe(
            map(({ users, total }) => actions.saveTrainers(users, total)),
            orFail(),
          ),
        ),
      ),
    ),
  );

const loadNext: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.fetchMoreTrainers),
    map(() => store.getState().userTrainers),
    filter(({ isLoading, isAppending, data, total }) => !isLoading && !isAppending && data.length < (total ?? 0)),
    mergeMap(({ data }) =>
      appending(
        userService.getTrainers$(null, 'name', data.length, PAGE).pipe(
          map(({ users }) => actions.appendTrainers(users)),
          orFail(),
          // The list begins anew.
          takeUntil(action$.pipe(ofAction(actions.getTrainers))),
        ),
      ),
    ),
  );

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
        : loading(concat(of(actions.toggleSearch(true)), find(name).pipe(takeUntil(asked$)))),
    ),
  );
};

const loadFirstOfLocation: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(actions.getTrainersByLocation),
    debounceTime(LOCATION_PAUSE),
    mergeMap(({ payload: { locationID } }) =>
      locationID
        ? loading(
            userService.getTrainers$(locationID, 'name', 0, FIRST_OF_LOCATION).pipe(
              map(({ users, total }) => actions.saveTrainersByLocation(locationID, users, total)),
              orFail(),
            ),
          )
        : of(actions.getTrainers()),
    ),
  );

const loadNextOfLocation: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.fetchMoreTrainersByLocation),
    debounceTime(LOCATION_PAUSE),
    mergeMap(({ payload: { locationID } }) => {
      const { isLoading, isAppending, byLocation } = store.getState().userTrainers;
      const { data, total } = byLocation[locationID] ?? { data: [], total: 0 };
      if (isLoading || isAppending || data.length >= total) return [];
      return appending(
        userService.getTrainers$(locationID, 'name', data.length, PAGE).pipe(
          map(({ users }) => actions.appendTrainersByLocation(locationID, users)),
          orFail(),
        ),
      );
    }),
  );

export const userTrainersEpic = combineEpics(loadFirst, loadNext, search, loadFirstOfLocation, loadNextOfLocation);
