import { defer, from, ignoreElements, map, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { locate } from '@/platform/http';
import { openLink } from '@/platform/links';
import type { AppEpic } from '@/root/types';
import { openFitbitConnectWebView, openMFPConnectWebView } from '../actions';
import { APP_ID, connectWebpageLink } from '../links';

/** Opens the page in the phone's browser that links an account. */
export const connectAppsEpic: AppEpic = (action$, store, { oAuth2Service }) =>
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
