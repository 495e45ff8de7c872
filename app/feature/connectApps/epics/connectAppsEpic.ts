import { from, ignoreElements, mergeMap, of, type ObservableInput } from 'rxjs';
import { nokiaHealthMateUrls } from '@/api/serverConfig';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { changeAtService } from '@/base/effects/change';
import { ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { connectedType } from '@/base/settings/model';
import { navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import { locate } from '@/platform/http';
import { openLink } from '@/platform/links';
import type { AppEpic } from '@/root/types';
import { withings } from '@/ui/texts/connectedApps';
import { dialogs } from '@/ui/texts/dialogs';
import { openFitbitConnectWebView, openMFPConnectWebView, openWithingsPage } from '../actions';
import { APP_ID, connectWebpageLink, withingsLink } from '../links';
import { busyLinking } from '../model';

const openInBrowser = (page: string) =>
  from(openLink(locate(page))).pipe(
    ignoreElements(),
    orFail(() => of(showInfo('', dialogs.errorOpenLink))),
  );

const openInApp = (mode: 'link' | 'unlink', uri: string) => [
  navigateTo('WebViewAuth', {
    uri,
    urls: nokiaHealthMateUrls,
    connectedType: connectedType.withings,
    ...(mode === 'unlink' && { title: withings.title }),
  }),
];

/** Opens the page on which an account is linked: in the phone's browser, or that of the scales in the app. */
export const connectAppsEpic: AppEpic = (action$, store, { oAuth2Service }) =>
  action$.pipe(
    ofAction(openFitbitConnectWebView, openMFPConnectWebView, openWithingsPage),
    mergeMap((action) => {
      const self = User.signedInId(store.getState());
      const isStillThere = watchTop(store);
      const open = (token: string): ObservableInput<Action> => {
        if (openWithingsPage.match(action)) return openInApp(action.payload, withingsLink(action.payload, self, token));
        const appID = openFitbitConnectWebView.match(action) ? APP_ID.fitbit : APP_ID.mfp;
        return openInBrowser(connectWebpageLink(appID, self, token));
      };
      const isEnding = openWithingsPage.match(action) && action.payload === 'unlink';
      const link$ = changeAtService(
        () => oAuth2Service.getConnectionToken$(),
        ({ data }) => (isStillThere() ? open(data.connectionToken) : []),
        isEnding ? dialogs.errorDisconnect : dialogs.errorConnect,
      );
      return whileBusy(busyLinking, link$);
    }),
  );
