import { of, Subject, throwError } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import { clearData } from '@/core/actions';
import { androidCustomURI, androidDownloadLink, customURI, iOSDownloadLink } from '@/core/config';
import { userProfileAssign } from '@/feature/profile/actions';
import { navigateTo } from '@/navigation/actions';
import { packages } from '@/platform/launcher/index.scripted';
import { links } from '@/platform/links/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount, type StateParts } from '@/testing/state';
import * as actions from '../actions';
import { openExternalApp } from '../openExternalApp';
import { connectAppsEpic } from './connectAppsEpic';
import { fitbitEpic } from './fitbitEpic';
import { mfpEpic } from './mfpEpic';

const settle = () => new Promise(setImmediate);
beforeEach(() => {
  links.opened = [];
  links.unknown.clear();
});

test('an outside app opens, or the page where it can be had', async () => {
  await openExternalApp(customURI.fitbit, iOSDownloadLink.fitbit);
  links.unknown.add(customURI.mfp);
  await openExternalApp(customURI.mfp, iOSDownloadLink.mfp);
  packages.installed.add(androidCustomURI.fitbit);
  await openExternalApp(androidCustomURI.fitbit, androidDownloadLink.fitbit);
  await openExternalApp(androidCustomURI.mfp, androidDownloadLink.mfp);
  expect(links.opened).toEqual([customURI.fitbit, iOSDownloadLink.mfp, androidDownloadLink.mfp]);
  expect(packages.launched).toEqual([androidCustomURI.fitbit]);
});

const startLinking = (getConnectionToken$: () => unknown) =>
  runEpics([connectAppsEpic], {
    state: { user: clientAccount },
    services: { oAuth2Service: { getConnectionToken$ } as never },
  });

test('the page that links an account opens with a token of its own: in the browser, that of the scales in the app', async () => {
  const { dispatch, getState } = startLinking(() => of({ data: { connectionToken: 'once' } }));
  dispatch(actions.openFitbitConnectWebView());
  await settle();
  dispatch(actions.openWithingsPage('unlink'));
  await settle();
  expect(getState().nav.routes.at(-1)?.params).toMatchObject({
    uri: expect.stringMatching(/withingsLink\.ashx\?user=21&loginToken=once&mode=unlink/),
  });
  expect(links.opened).toEqual([
    expect.stringMatching(
      /^https:\/\/api\.quellorand\.com\/v01\/oAuthConnect\.ashx\?mode=link&appID=1&userID=21&token=once&from=TI&numr=0\.\d+$/,
    ),
  ]);
});

test('no page opens over what was opened since', async () => {
  const token$ = new Subject();
  const { dispatch, getState } = startLinking(() => token$);
  dispatch(actions.openMFPConnectWebView());
  dispatch(actions.openWithingsPage('link'));
  dispatch(navigateTo('Units'));
  token$.next({ data: { connectionToken: 'once' } });
  await settle();
  expect([links.opened, getState().nav.routes.at(-1)?.routeName]).toEqual([[], 'Units']);
});

test.each([
  [actions.openFitbitConnectWebView, 'Unable to connect'],
  [actions.openMFPConnectWebView, 'Unable to connect'],
  [() => actions.openWithingsPage('link'), 'Unable to connect'],
  [() => actions.openWithingsPage('unlink'), 'Unable to disconnect'],
])('%p without a token: %s', async (open, text) => {
  const { dispatch, actions: all } = startLinking(() => throwError(() => refusal()));
  dispatch(open());
  await settle();
  expect(all.filter(showInfo.match)).toMatchObject([{ payload: { message: text } }]);
  expect(links.opened).toEqual([]);
});

test.each([
  [1, ['SHOW_INFO', 'GET_FITBIT_LAST_SYNCED_DATE', 'REFRESH_CLIENT_DASHBOARD']],
  [0, ['GET_FITBIT_LAST_SYNCED_DATE']],
])('a sync that is answered with code %i', async (code, following) => {
  const fitbitService = { sync$: () => of({ code }), getStatus$: () => of({ lastSyncedAt: null }) };
  const { dispatch, types, getState } = runEpics([fitbitEpic], {
    state: { fitbit: { lastSyncedAt: '2024-05-01 10:00:00' } },
    services: { fitbitService },
  });
  dispatch(actions.syncFitbit());
  await settle();
  expect(types()).toEqual(['SYNC_FITBIT', ...following]);
  expect(getState().fitbit.lastSyncedAt).toBe('2024-05-01 10:00:00');
});

test('the reminder to connect a tracker again follows the profile, until it is closed', () => {
  const { dispatch, getState } = runEpics([fitbitEpic], { state: { user: clientAccount } });
  const shownAfter = (action: Action) => {
    dispatch(action);
    return getState().fitbit.displayFitbitBanner;
  };
  const learn = (fitbitNeedReconnect: boolean) => userProfileAssign(21, { addons: { fitbitNeedReconnect } });
  expect([
    shownAfter(actions.getFitbitBannerInfo()),
    shownAfter(learn(true)),
    shownAfter(learn(false)),
    shownAfter(learn(true)),
    shownAfter(actions.dismissFitbitBanner()),
    shownAfter(learn(true)),
    shownAfter(actions.getFitbitBannerInfo()),
    shownAfter(clearData()),
  ]).toEqual([false, true, false, true, false, false, true, false]);
});

describe('the food diary', () => {
  const connected: StateParts = { mfp: { connected: true, lastSyncedAt: '2024-05-01 10:00:00' } };
  const told = (all: Action[]) =>
    all.flatMap((action) => (showInfo.match(action) ? action.payload.title || action.payload.message : []));

  test.each<[string, () => unknown, boolean, string]>([
    ['done', () => of({ code: 0 }), true, 'Diary sharing successful'],
    ['refused', () => throwError(() => refusal({ code: 999 })), false, 'Diary sharing unsuccessful'],
    ['offline', () => throwError(() => new Error('offline')), false, 'Unable to save'],
  ])('is opened: %s', (_, enableDiaryShare$, diaryShare, message) => {
    const {
      dispatch,
      getState,
      actions: all,
    } = runEpics([mfpEpic], {
      state: connected,
      services: {
        MfpService: {
          enableDiaryShare$,
          getStatus$: () => of({ connected: true, diaryShare, lastSyncedAt: '2024-05-01 10:00:00' }),
        } as never,
      },
    });
    dispatch(actions.enableMfpDiaryShare(true));
    expect(told(all)).toEqual([message]);
    expect(getState().mfp).toMatchObject({ ...connected.mfp, diaryShare });
  });
});
