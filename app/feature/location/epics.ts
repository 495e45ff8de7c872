import { filter, map, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import type { AppEpic } from '@/root/types';
import { addLocation, getLocation, getLocationById } from './actions';

const loadOwn: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(getLocation),
    map(() => {
      const self = User.signedInId(store.getState());
      return getLocationById(self, User.profile(store.getState(), self).locationID);
    }),
  );

const load: AppEpic = (action$, _store, { locationService }) =>
  action$.pipe(
    ofAction(getLocationById),
    // Not everybody has one.
    filter(({ payload }) => Boolean(payload.locationID)),
    mergeMap(({ payload: { userId, locationID } }) =>
      locationService.get$(locationID).pipe(
        map((location) => addLocation(userId, location)),
        orFail(),
      ),
    ),
  );

export const locationEpic = combineEpics(loadOwn, load);
