import { exhaustMap, ignoreElements, mergeMap, of, tap } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { appLoggedIn, appRehydrateFinished } from '@/core/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { navigateDefaultScreen, startFullRefresh } from '@/lifecycle/actions';
import { findMainScreen } from '@/lifecycle/firstScreen';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { Workflow } from '@/navigation/workflow/selectors';
import { configPushNotification } from '@/notifications/actions';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { showInfo } from '@/base/alerts/actions';
import { dialogs } from '@/ui/texts/dialogs';
import { updateToken, userDocument } from '@/base/account/actions';
import { openLoginSequence } from '@/feature/loginSequence/actions';
import * as Group from '@/base/settings/selectors';
import * as User from '@/base/account/selectors';
import { confirmTos, loginSuccess, migrateTiToken, showTos } from '../actions';

/** Lets every later request, and the phone's own extensions, speak for this account. */
function install(state: RootState, { RequestService, SharedGroupPrefs }: ServiceRegistry): void {
  RequestService.updateHeaders(User.buildAuthHeader(state));
  SharedGroupPrefs.setAuthFromState(state);
}

const withAccount = (state: RootState, account: RootState['user'] | object): RootState => ({
  ...state,
  user: { ...state.user, ...account },
});

const signedIn: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(loginSuccess),
    tap(({ payload }) => install(withAccount(store.getState(), payload), services)),
    mergeMap(({ payload }) => [userDocument(payload), appLoggedIn(undefined), openLoginSequence(payload)]),
  );

const termsToAccept: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(showTos),
    tap(({ payload }) => install(withAccount(store.getState(), payload), services)),
    mergeMap(({ payload }) => [
      userDocument(payload),
      navigateTo('Tos', { transition: { type: 'slideHorizontal', disableGesture: true } }),
    ]),
  );

const confirmTerms: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(confirmTos),
    exhaustMap(({ payload: { fromResume } }) => {
      const state = store.getState();
      const [mainScreen] = findMainScreen(state);
      const main = navigateTo(mainScreen, {
        transition: { type: 'slideHorizontalOneWay' },
        title: Group.groupName(state),
        clearRoutesAfterNavigation: true,
        replaceToAfter: true,
      });
      // Whoever had begun something finds it below.
      const next = Workflow.routeState(state) ? navigateBack() : main;
      return userService.updateTos$().pipe(
        mergeMap(() =>
          fromResume && User.own.settings(store.getState()).hasMobileSetup
            ? [startFullRefresh(), next]
            : [appLoggedIn(undefined), openLoginSequence(state.user)],
        ),
        // The user stays on the page and can press again.
        orFail(() => of(showInfo('', dialogs.errorSave))),
      );
    }),
  );

/** The sign-in of an older app is exchanged for one of today. Whatever goes wrong, the user can sign in by hand. */
const exchangeOlderSignIn: AppEpic = (action$, _store, { oAuth2Service }) =>
  action$.pipe(
    ofAction(migrateTiToken),
    mergeMap(({ payload: { authObject } }) =>
      isConnected().pipe(
        mergeMap((isOnline) => {
          if (!isOnline) return of(showInfo('', dialogs.errorNoConnection), navigateDefaultScreen());
          return oAuth2Service.migrateToken$(authObject.userid, authObject.token).pipe(
            mergeMap((token) => [updateToken(token), loginSuccess({ ...authObject, token }), configPushNotification()]),
            orFail(() => of(navigateDefaultScreen())),
          );
        }),
      ),
    ),
  );

const restored: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(appRehydrateFinished),
    tap(() => install(store.getState(), services)),
    ignoreElements(),
  );

export const loginEpic = combineEpics(signedIn, termsToAccept, confirmTerms, exchangeOlderSignIn, restored);
