import { map, mergeMap, switchMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { refreshOverviewData } from '@/feature/timeline/actions';
import type { AppEpic } from '@/root/types';
import { setUserSettings, userSettingsDocument } from '@/base/settings/actions';

/** The bell has news. */
const loadOwn: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(refreshOverviewData),
    switchMap(() => {
      const self = User.signedInId(store.getState());
      return userService.getUserSettings$(self).pipe(
        map(({ data }) => userSettingsDocument(self, data.stats)),
        orFail(),
      );
    }),
  );

const save: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(setUserSettings),
    mergeMap(({ payload: { userId, userSettings } }) =>
      userService.setUserSettings$(userId, userSettings).pipe(
        map(() => userSettingsDocument(userId, userSettings)),
        orFail(),
      ),
    ),
  );

export const userEpic = combineEpics(loadOwn, save);
