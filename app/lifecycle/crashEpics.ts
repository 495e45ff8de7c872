import { concat, defer, delay, EMPTY, filter, ignoreElements, merge, mergeMap, of, skipWhile, tap } from 'rxjs';
import { appRehydrateFinished } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { logoutClearUserData, logoutUser, updateToken } from '@/base/account/actions';
import type { LoginResult } from '@/base/account/model';
import * as User from '@/base/account/selectors';
import { loginFailed, loginSuccess } from '@/feature/login/actions';
import { closeSession, saveSessionUser } from '@/base/session/actions';
import { watchClient } from '@/base/session/watchClient';
import { NAVIGATION_PREFIX } from '@/navigation/actions';
import { openTab } from '@/navigation/tabs/actions';
import { configPushNotification } from '@/notifications/actions';
import { crashReporter } from '@/platform/crashReporter';
import type { AppEpic } from '@/root/types';
import { recoverFromError } from './actions';
import { clearCrashRecord, type CrashRestartRecord } from './crashGuard';

/** The sign-in screen shows for this long, in milliseconds. */
const PAUSE = 1000;

type SavedAccount = Omit<LoginResult, 'code' | 'message'>;

/** Null unless all that a sign-in needs was saved. */
function readAccount({ user }: CrashRestartRecord): SavedAccount | null {
  const { token, accounttype, groupID, groupname, groupurl, userid } = user ?? {};
  const account = { token, accounttype, groupID, groupname, groupurl, userid };
  const isWhole = Object.values(account).every((value) => value !== undefined && value !== null);
  return isWhole ? (account as SavedAccount) : null;
}

/** Signs the user in again whose stored state had to go. */
export const recoverFromErrorEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(recoverFromError),
    mergeMap(({ payload }) => {
      const account = readAccount(payload);
      const end$ = defer(() => {
        clearCrashRecord();
        return EMPTY;
      });
      if (!account) return concat(of(logoutUser()), end$);
      const signIn$ = of(null).pipe(
        delay(PAUSE),
        mergeMap(() => [updateToken(account.token), loginSuccess(account), configPushNotification()]),
      );
      return concat(of(logoutClearUserData()), signIn$, end$);
    }),
  );

const setClientID = (id: number | null | undefined) => crashReporter.setAttribute('clientId', id ? String(id) : '');
const clearTrackingInfo = () => {
  crashReporter.setUserId('');
  setClientID(null);
};

/** Who uses the app, and in whose account. */
const identityEpic: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(loginSuccess, appRehydrateFinished),
      tap(() => {
        const state = store.getState();
        setClientID(User.openAccountId(state));
        crashReporter.setUserId(String(User.signedInId(state) ?? ''));
      }),
    ),
    watchClient(action$, store).pipe(
      skipWhile((client) => client === null),
      tap(setClientID),
    ),
    action$.pipe(
      ofAction(closeSession),
      tap(() => setClientID(null)),
    ),
    action$.pipe(ofAction(loginFailed, logoutUser, logoutClearUserData), tap(clearTrackingInfo)),
    action$.pipe(
      ofAction(saveSessionUser),
      tap(({ payload }) => setClientID(payload.userid)),
    ),
  ).pipe(ignoreElements());

/** Where the user went, by names alone: parameters can carry personal data. */
const stepsEpic: AppEpic = (action$) =>
  action$.pipe(
    filter((action) => action.type.startsWith(NAVIGATION_PREFIX) || openTab.match(action)),
    tap(({ type, payload }) => {
      const { routeName, key, route, tabName } = (payload ?? {}) as Record<string, unknown>;
      crashReporter.log(JSON.stringify({ type, routeName, key, route, tabName }));
    }),
    ignoreElements(),
  );

export const crashReportingEpics = combineEpics(identityEpic, stepsEpic);
