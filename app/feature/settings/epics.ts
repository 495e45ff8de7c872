import { map, mergeMap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { setUserSettings, userSettingsDocument } from '@/base/settings/actions';

export const userEpic: AppEpic = (action$, _store, { userService }) =>
  action$.pipe(
    ofAction(setUserSettings),
    mergeMap(({ payload: { userId, userSettings } }) =>
      userService.setUserSettings$(userId, userSettings).pipe(
        map(() => userSettingsDocument(userId, userSettings)),
        orFail(),
      ),
    ),
  );
