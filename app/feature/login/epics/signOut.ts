import { concat, defer, ignoreElements, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { clearData } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { resetTo } from '@/navigation/actions';
import { removeAll } from '@/notifications/reminders/actions';
import { crashReporter } from '@/platform/crashReporter';
import { clearPhotoExports } from '@/platform/photoExport';
import type { AppEpic } from '@/root/types';
import { logoutClearUserData, logoutUser } from '@/base/account/actions';
import { disconnectHealthKit } from '@/feature/healthData/actions';
import * as User from '@/base/account/selectors';
import { Enterprise } from '../enterprise';

const toLoginScreen = () => resetTo(Enterprise.Routes.loginScreen());

/** Copies that stay behind are no reason to stay signed in. */
function removePhotoCopies(): void {
  try {
    clearPhotoExports();
  } catch (error) {
    crashReporter.recordError(error);
  }
}

/** Whatever the server says or does not say, the user is signed out here first. */
const everywhere: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(logoutUser),
    mergeMap(() => {
      const { RequestService, SharedGroupPrefs, userService, Ws } = services;
      // The notification extension may have renewed the tokens by itself.
      const extensionTokens$ = defer(() => SharedGroupPrefs.getTokens()).pipe(orFail(() => of([])));
      return extensionTokens$.pipe(
        mergeMap((extensionTokens) => {
          const state = store.getState();
          const account = {
            userID: User.signedInId(state),
            refreshTokens: [User.refreshToken(state), ...extensionTokens].filter((token): token is string =>
              Boolean(token),
            ),
            pushToken: state.device.token ?? '',
          };
          SharedGroupPrefs.clear();
          RequestService.removeHeader('Authorization');
          removePhotoCopies();
          Ws.close();
          return concat(
            of(removeAll(), clearData(), disconnectHealthKit(), toLoginScreen()),
            userService.logout$(account).pipe(ignoreElements(), orFail()),
          );
        }),
      );
    }),
  );

const hereOnly: AppEpic = (action$) =>
  action$.pipe(
    ofAction(logoutClearUserData),
    mergeMap(() => {
      removePhotoCopies();
      return of(removeAll(), clearData(), toLoginScreen());
    }),
  );

export const logoutEpic = combineEpics(everywhere, hereOnly);
