import { map, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, exhaustMapBy, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { forShownUser } from '@/base/effects/forShownUser';
import * as User from '@/base/account/selectors';
import * as actions from '../actions';
import { readTiles, withHiddenTile, type Tile } from '../model';
import { getTilesConfigurationState } from '../selectors';

const storeAndLoad = (tiles: Tile[] | null) => [
  actions.dashboardStoreTilesConfiguration(tiles),
  actions.fetchSelectedTiles(tiles),
];

/** Without an answer the tiles stay as they were last known; at first the usual ones show. */
const loadEpic: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.getDashConfigration),
    exhaustMapBy(
      () => User.openAccountId(store.getState()),
      () =>
        forShownUser(store, (userID) =>
          userService.getDashConfiguration$(userID).pipe(
            map(({ data }) => readTiles(data)),
            orFail(() => {
              const { isKnown, tiles } = store.getState().clientDashboard.configuration;
              return of(isKnown ? tiles : null);
            }),
          ),
        ).pipe(mergeMap(storeAndLoad)),
    ),
  );

/** A choice that could not be saved is dropped. */
const saveEpic: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.setDashConfigration),
    mergeMap(({ payload }) => {
      const state = store.getState();
      const tiles = withHiddenTile(payload.tiles, getTilesConfigurationState(state), User.isClient(state));
      return forShownUser(store, () =>
        userService.setDashConfiguration$(User.getClientContext(state), tiles).pipe(
          map(() => tiles),
          orFail(),
        ),
      ).pipe(mergeMap(storeAndLoad));
    }),
  );

export const configurationEpic = combineEpics(loadEpic, saveEpic);
