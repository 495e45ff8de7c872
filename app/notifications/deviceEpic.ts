import { concat, defer, EMPTY, ignoreElements, merge, mergeMap, of, retry, switchMap, takeUntil, tap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { appLoggedIn, noOp } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { logoutClearUserData, logoutUser } from '@/base/account/actions';
import { refreshCalendar } from '@/feature/calendar/actions';
import { checkDevicesConnectivity } from '@/feature/healthData/actions';
import { releasePushToken, sendSignOuts } from '@/feature/login/signOuts';
import { crashReporter } from '@/platform/crashReporter';
import { appCode } from '@/platform/edition';
import { os } from '@/platform/os';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import { configPushNotification, devicePing, registerPush, savePushToken, testPush } from './actions';
import { getDeviceInfoForPush } from './registration';

/** Milliseconds from a failed registration to the next attempt. */
const RETRY_DELAY = 10_000;

/** The newest registration takes the place of one that still tries. */
const register: AppEpic = (action$, store, { deviceService, userService }) =>
  action$.pipe(
    ofAction(registerPush),
    switchMap(({ payload: { withTest, ...info } }) => {
      const state = store.getState();
      const { platform, objectID, version, deviceUUID, appCode: app, deviceDetail } = info;
      if (!User.accessToken(state)) return of(savePushToken(objectID));
      const self = User.signedInId(state);
      const register$ = defer(() =>
        deviceService.registerPush(self, platform, objectID, version, deviceUUID, app, deviceDetail),
      );
      // A sign-out that came after it would take the phone's address from this user.
      return concat(sendSignOuts({ userService }), register$).pipe(
        retry({ delay: RETRY_DELAY }),
        tap(() => releasePushToken(objectID)),
        mergeMap(() => [
          savePushToken(objectID),
          withTest ? testPush() : noOp(),
          User.isClient(state) ? refreshCalendar() : noOp(),
        ]),
        // The phone is not to be registered for somebody who has left.
        takeUntil(action$.pipe(ofAction(logoutUser, logoutClearUserData))),
      );
    }),
  );

const signedIn: AppEpic = (action$, _store, { Ws }) =>
  action$.pipe(
    ofAction(appLoggedIn),
    tap(() => Ws.connect()),
    mergeMap(() => [configPushNotification(), checkDevicesConnectivity()]),
  );

const pingAndTest: AppEpic = (action$, store, { deviceService }) =>
  merge(
    action$.pipe(
      ofAction(devicePing),
      mergeMap(() => {
        const state = store.getState();
        const { platform, objectID, version } = getDeviceInfoForPush(state.device.token);
        return deviceService
          .ping$(User.signedInId(state), platform, objectID, version)
          .pipe(ignoreElements(), orFail());
      }),
    ),
    action$.pipe(
      ofAction(testPush),
      mergeMap(() =>
        deviceService.testPush$(os === 'ios' ? 'iOS' : 'android', store.getState().device.token, appCode).pipe(
          ignoreElements(),
          orFail((error: unknown) => {
            crashReporter.log('The test notification could not be sent');
            crashReporter.recordError(error);
            return EMPTY;
          }),
        ),
      ),
    ),
  );

export const deviceEpic = combineEpics(register, signedIn, pingAndTest);
