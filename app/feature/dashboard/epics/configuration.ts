import { concat, filter, groupBy, map, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { showThenSave } from '@/base/effects/showThenSave';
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

/** The tiles change at once. A choice that is refused is told, and taken back. */
const saveEpic: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.setDashConfigration),
    groupBy(() => User.openAccountId(store.getState())),
    mergeMap((ofUser$) => {
      const userID = ofUser$.key;
      const isShown = (action: Action) =>
        User.openAccountId(store.getState()) === userID || !actions.dashboardStoreTilesConfiguration.match(action);
      const save = showThenSave<ReturnType<typeof actions.setDashConfigration>, Tile[] | null>({
        read: () => getTilesConfigurationState(store.getState()),
        choose({ payload }) {
          const state = store.getState();
          return withHiddenTile(payload.tiles, getTilesConfigurationState(state), User.isClient(state));
        },
        show: actions.dashboardStoreTilesConfiguration,
        save: (tiles) => userService.setDashConfiguration$(userID, tiles ?? []),
      });
      return ofUser$.pipe(
        mergeMap((action) => concat(of(actions.fetchSelectedTiles(action.payload.tiles)), save(action))),
        filter(isShown),
      );
    }),
  );

export const configurationEpic = combineEpics(loadEpic, saveEpic);
