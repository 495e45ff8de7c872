import { concat, defer, filter, merge, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { appRehydrateFinished, clearData } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { resetTo } from '@/navigation/actions';
import { removeAll } from '@/notifications/reminders/actions';
import { crashReporter } from '@/platform/crashReporter';
import { connectivityChange } from '@/live/connectivity/actions';
import { push } from '@/platform/push';
import type { AppEpic } from '@/root/types';
import { logoutClearUserData, logoutUser } from '@/base/account/actions';
import { disconnectHealthKit } from '@/feature/healthData/actions';
import * as User from '@/base/account/selectors';
import { ImageCache } from '@/ui/media/imageCache';
import { Enterprise } from '../enterprise';
import { keepSignOut, sendSignOuts } from '../signOuts';

const toLoginScreen = () => resetTo(Enterprise.Routes.loginScreen());

/** Nobody finds the last user's pictures and messages on the phone. What stays behind is no reason to stay signed in. */
function removeTraces(): void {
  push.clearTray();
  ImageCache.clear().catch((error: unknown) => crashReporter.recordError(error));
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
          removeTraces();
          Ws.close();
          keepSignOut(account);
          return concat(
            of(removeAll(), clearData(account.userID), disconnectHealthKit(), toLoginScreen()),
            sendSignOuts({ userService }),
          );
        }),
      );
    }),
  );

const hereOnly: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(logoutClearUserData),
    mergeMap(() => {
      removeTraces();
      return of(removeAll(), clearData(User.signedInId(store.getState())), toLoginScreen());
    }),
  );

/** The phone was offline, or the app ended too early. */
const tellLater: AppEpic = (action$, _store, services) =>
  merge(
    action$.pipe(ofAction(appRehydrateFinished)),
    action$.pipe(
      ofAction(connectivityChange),
      filter(({ payload: isOnline }) => isOnline),
    ),
  ).pipe(mergeMap(() => sendSignOuts(services)));

export const logoutEpic = combineEpics(everywhere, hereOnly, tellLater);
