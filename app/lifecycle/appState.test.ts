import { of, Subject, throwError } from 'rxjs';
import { RequestError } from '@/api/httpClient';
import { appRehydrateFinished } from '@/core/actions';
import { itemNotFoundEpic } from '@/base/alerts/epics';
import { errorItemNotFound } from '@/base/alerts/actions';
import { setAppState } from '@/platform/appState/index.scripted';
import { items } from '@/platform/storage/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { dayjs } from '@/ui/format/day';
import { connectivityChange } from '@/live/connectivity/actions';
import { appStateChanged, firstRun, fullRefreshApp, resumeApp, sessionCheckIn, startFullRefresh } from './actions';
import { appStateEpics } from './appStateEpics';
import { sessionCountEpic } from './sessionEpics';

const NOW = new Date(2024, 2, 15, 10, 30);

const open = (state: StateParts = {}, hasNewTOS: boolean | RequestError = false) =>
  runEpics([appStateEpics, sessionCountEpic, itemNotFoundEpic], {
    state,
    services: {
      userService: {
        tOSCheck$: () =>
          hasNewTOS instanceof RequestError ? throwError(() => hasNewTOS) : (of({ data: { hasNewTOS } }) as never),
      },
    },
  });

const FULL_REFRESH = [
  'WS_CONNECT',
  'PUSH_NOTIFICATIONS_CONFIG',
  'DEVICE_PING',
  'CLEAR_CACHED',
  'APP_STATE_SESSION_CHECK_IN',
  'HEALTH_DATA_CHECK_DEVICES_CONNECTIVITY',
  'MESSENGER_UPDATE_OPENED_THREAD',
  'GROUP_GET_SETTINGS',
  'GET_FITBIT_BANNER_INFO',
  'GET_TOTAL_UNREAD_COUNT',
  'REFRESH_MESSENGER_THREADS',
  'USER_GROUP_GET_LIST',
  'CLIENT_FILTER_REFRESH',
  'CLIENT_LIST_REFRESH',
  'REFRESH_CALENDAR',
  'REFRESH_TRAINING_AND_MEAL_PLAN',
  'REFRESH_PAYMENT_ACCOUNT',
  'GET_LOCATION',
  'MESSENGER_GET_PM_THREAD',
  'HEALTH_DATA_QUEUE_RELAUNCH',
];

beforeEach(() => {
  items.clear();
  jest.useFakeTimers({ now: NOW });
});
afterEach(() => jest.useRealTimers());

test('a client who is back gets everything anew, after the terms check', () => {
  const { dispatch, types, getState } = open({ user: clientAccount, userProfile: { 21: { trainerID: 1 } } });
  dispatch(appRehydrateFinished());
  expect(types()).toHaveLength(1);
  dispatch(firstRun());
  expect(types().filter((type) => FULL_REFRESH.includes(type))).toEqual(FULL_REFRESH);
  expect(getState().appState.currentAppState).toBe('active');
});

const HOME = [
  'REFRESH_CALENDAR',
  'REFRESH_TRAINING_AND_MEAL_PLAN',
  'REFRESH_CLIENT_DASHBOARD',
  'HABIT_GET_CURRENT_HABITS_GOALS',
  'REFRESH_OVERVIEW_DATA',
];
test.each([
  ['five minutes', 10, 5],
  ['half an hour around midnight', 0, 31],
  ['a night', 10, 9 * 60],
])('after %s the home of a client shows what is so by now', (_, hour, minutes) => {
  jest.setSystemTime(new Date(2024, 2, 15, hour, 30));
  const backgroundTime = dayjs().subtract(minutes, 'minute').format();
  const { dispatch, types } = open({
    user: clientAccount,
    appState: { currentAppState: 'background', backgroundTime },
  });
  dispatch(appStateChanged('active'));
  expect(types().filter((type) => HOME.includes(type))).toEqual(HOME);
});

test('what stands open comes anew after five minutes: it may have been done on another device', () => {
  const routes = [
    { key: 'a', routeName: 'WorkoutTracker' as const, params: { workoutId: 5 } },
    { key: 'b', routeName: 'Cardio' as const, params: { id: 6 } },
    { key: 'c', routeName: 'BodyStats' as const, params: { id: 7 } },
    { key: 'd', routeName: 'Certifications' as const },
  ];
  const { dispatch, types } = open({
    user: clientAccount,
    nav: { index: 3, routes, isTransitioning: false },
    appState: { currentAppState: 'background', backgroundTime: dayjs().subtract(5, 'minute').format() },
  });
  dispatch(appStateChanged('active'));
  const loads = ['GET_DAILY_WORKOUT_DATA', 'UPDATE_CARDIO', 'UPDATE_BODY_STATS_BY_ID', 'UPDATE_USER_PROFILE'];
  expect(types().filter((type) => loads.includes(type))).toEqual(loads);
});

test('who comes hours after the app was started or left in the background gets everything anew', () => {
  const answer$ = new Subject();
  const { dispatch, types } = runEpics([appStateEpics], {
    state: { user: clientAccount },
    services: { userService: { tOSCheck$: () => answer$ as never } },
  });
  setAppState('background');
  dispatch(appRehydrateFinished());
  dispatch(firstRun());
  answer$.next({ data: { hasNewTOS: false } });
  jest.setSystemTime(dayjs(NOW).add(5, 'hour').toDate());
  setAppState('active');
  dispatch(appStateChanged('active'));
  expect(types().filter((type) => type === fullRefreshApp.type)).toHaveLength(2);
});

test('midnight brings the new day to whoever is up, once', () => {
  const { dispatch, types } = open({ user: clientAccount, appState: { currentAppState: 'active' } });
  const asked = () => types().filter((type) => HOME.includes(type));
  const tick = (day: number) => {
    jest.setSystemTime(new Date(2024, 2, day));
    // The clock looks at the time then, too.
    setAppState('active');
  };
  tick(15);
  expect(asked()).toEqual([]);
  tick(16);
  tick(16);
  expect(asked()).toEqual(HOME.slice(0, 4));
  // Who sleeps over it gets all when the app is back.
  dispatch(appStateChanged('background'));
  tick(17);
  dispatch(resumeApp());
  tick(17);
  expect(asked()).toHaveLength(9);
});

test('new terms come first; nobody signed in asks for nothing', () => {
  const withTerms = open({ user: clientAccount }, true);
  withTerms.dispatch(firstRun());
  withTerms.dispatch(appRehydrateFinished());
  expect(withTerms.types()).toContain('QDNavigation@RESET_TO_ROUTE');
  expect(withTerms.types()).not.toContain('WS_CONNECT');

  const nobody = open();
  nobody.dispatch(firstRun());
  nobody.dispatch(appRehydrateFinished());
  expect(nobody.types().slice(2)).toEqual(['SAVE_BACKGROUND_TIME']);
  nobody.dispatch(appStateChanged('background'));
  expect(nobody.types().slice(3)).toEqual(['APP_STATE_CHANGED']);
});

test.each([
  ['background', 'active', 5, 'APP_STATE_SHORT_RESUME', 'active'],
  ['background', 'active', 60, 'APP_STATE_RESUME', 'active'],
  ['background', 'active', 5 * 3600, 'APP_STATE_FULL_REFRESH_APP', 'active'],
  ['active', 'background', 60, 'APP_STATE_TO_BACKGROUND', 'background'],
  ['inactive', 'background', 60, 'APP_STATE_TO_BACKGROUND', 'background'],
  ['active', 'inactive', 60, 'SAVE_BACKGROUND_TIME', 'inactive'],
] as const)('from %s to %s after %i seconds: %s', (currentAppState, next, seconds, type, recorded) => {
  const backgroundTime = dayjs().subtract(seconds, 'second').format();
  const { dispatch, types, getState } = open({ user: trainerAccount, appState: { currentAppState, backgroundTime } });
  dispatch(appStateChanged(next));
  expect(types()[1]).toBe(type);
  expect(getState().appState).toMatchObject({ currentAppState: recorded, backgroundTime: dayjs().format() });
});

test('without an answer about the terms nothing is recorded, so that the next change asks again, and the connection when it is back, or half a minute', () => {
  const appState = { currentAppState: 'background', backgroundTime: '2024-03-14T10:00:00+00:00' } as const;
  const { dispatch, getState, types } = open(
    { user: clientAccount, appState },
    new RequestError('Offline', {} as never),
  );
  dispatch(appStateChanged('active'));
  expect(getState().appState).toMatchObject(appState);
  dispatch(connectivityChange(true));
  expect(types().filter((type) => type === fullRefreshApp.type)).toHaveLength(2);
  jest.advanceTimersByTime(31_000);
  expect(types().filter((type) => type === fullRefreshApp.type)).toHaveLength(3);
  // In the background nobody waits for it.
  setAppState('background');
  jest.advanceTimersByTime(31_000);
  expect(types().filter((type) => type === fullRefreshApp.type)).toHaveLength(3);
  setAppState('active');
});

test('once a start without a connection is online, the first screen is loaded anew, too', () => {
  const { dispatch, actions } = open({ user: clientAccount }, new RequestError('Offline', {} as never));
  dispatch(firstRun());
  dispatch(appRehydrateFinished());
  dispatch(connectivityChange(true));
  expect(actions.at(-1)).toEqual(fullRefreshApp('hours'));
});

test.each([
  ['refused', 200, true],
  ['broken', 500, false],
])('the terms check is %s (%i): the rest is loaded: %s', (_, status, isLoaded) => {
  const { dispatch, types } = open({ user: clientAccount }, new RequestError('', {} as never, { status } as never));
  dispatch(fullRefreshApp());
  expect(types().includes(startFullRefresh.type)).toBe(isLoaded);
});

test.each([
  ['2024-03-15 10:00:01', 8, false, false],
  ['2024-03-15 10:00:00', 8, true, false],
  ['2024-03-15 10:00:00', 9, true, true],
  [null, 100, true, true],
  [null, 101, true, false],
])('a check-in after %s with %i sessions: new %s, vote %s', (sessionTimeStamp, count, isNew, hasPrompt) => {
  const state = { user: clientAccount, appState: { sessionTimeStamp }, sessionCount: { 21: count } };
  const { dispatch, types, getState } = open(state);
  dispatch(sessionCheckIn());
  expect(getState().sessionCount).toEqual({ 21: isNew ? count + 1 : count });
  expect(types().includes('QD_USAGE_THROW_EVENT')).toBe(isNew);
  expect(types().includes('SHOW_PROMT')).toBe(hasPrompt);
});

test('an unreadable saved account does not keep a start from loading', () => {
  items.set('@crashRestart', '{');
  const { dispatch, types } = open({ user: trainerAccount });
  dispatch(firstRun());
  dispatch(appRehydrateFinished());
  expect(types()).toContain(startFullRefresh.type);
  expect(items.get('@crashRestart')).toBe('');
});

test('an item that was deleted elsewhere is told, and its screen left', () => {
  const { dispatch, types } = open();
  dispatch(errorItemNotFound('Gone', true));
  expect(types().slice(1)).toEqual(['SHOW_INFO', 'QDNavigation@NAVIGATE_BACK']);
});
