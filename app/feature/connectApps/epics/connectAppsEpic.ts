import { defer, EMPTY, from, ignoreElements, map, mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { navigateTo } from '@/navigation/actions';
import { locate } from '@/platform/http';
import { openLink } from '@/platform/links';
import type { AppEpic } from '@/root/types';
import { connectApps } from '@/ui/texts/connectedApps';
import { openFitbitConnectWebView, openMFPConnectWebView, redirectToFitbit, redirectToMFP } from '../actions';
import { APP_ID, connectWebpageLink } from '../links';
import { openTracker } from '../openTracker';

const TRACKERS = {
  fitbit: { flag: 'fitbitConnected', preference: connectApps.trackFibit, screen: 'FitbitApp' },
  mfp: { flag: 'mfpConnected', preference: connectApps.trackMFP, screen: 'MfpApp' },
} as const;

const openMeals: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(redirectToFitbit, redirectToMFP),
    mergeMap((action) => {
      const app = redirectToFitbit.match(action) ? 'fitbit' : 'mfp';
      const { flag, preference, screen } = TRACKERS[app];
      const state = store.getState();
      const settings = User.settings(state);
      const isConnected = settings[flag] === true;
      if (isConnected) void openTracker(app).catch(() => undefined);
      const next$ = isConnected ? EMPTY : of(navigateTo(screen));
      if (settings.nutritionTrackingPerference === preference) return next$;
      return userService.setUserSettings$(User.openAccountId(state), { nutritionTrackingPerference: preference }).pipe(
        mergeMap(() => next$),
        orFail(),
      );
    }),
  );

const openLinkPage: AppEpic = (action$, store, { oAuth2Service }) =>
  action$.pipe(
    ofAction(openFitbitConnectWebView, openMFPConnectWebView),
    mergeMap((action) => {
      const appID = openFitbitConnectWebView.match(action) ? APP_ID.fitbit : APP_ID.mfp;
      const self = User.signedInId(store.getState());
      return defer(() => oAuth2Service.getConnectionToken$()).pipe(
        map(({ data }) => locate(connectWebpageLink(appID, self, data.connectionToken))),
        mergeMap((page) => from(openLink(page))),
        ignoreElements(),
        orFail(),
      );
    }),
  );

export const connectAppsEpic = combineEpics(openMeals, openLinkPage);
