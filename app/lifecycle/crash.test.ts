import { logoutUser } from '@/base/account/actions';
import { navigateTo } from '@/navigation/actions';
import { workflowClear } from '@/navigation/workflow/actions';
import { reported } from '@/platform/crashReporter/index.scripted';
import { restarts } from '@/platform/restart/index.scripted';
import { items, storage } from '@/platform/storage/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, makeState } from '@/testing/state';
import { recoverFromError, upgradeTitanium } from './actions';
import { crashReportingEpics, recoverFromErrorEpic } from './crashEpics';
import { appErrorHandler, readCrashRecord } from './crashGuard';
import { qdUsageThrowEvent } from './usageActions';

function open() {
  const store = {
    dispatch: jest.fn(),
    getState: () => makeState({ user: clientAccount, migrations: { upgradeTitanium: true } }),
  };
  const persistor = { flush: () => Promise.resolve(), purge: jest.fn() };
  const handle = appErrorHandler(store as never, persistor, {
    stopAction: logoutUser,
    throwEventAction: qdUsageThrowEvent,
  });
  const crash = async (error: unknown) => {
    handle(error, true);
    await Promise.resolve();
  };
  return { store, persistor, handle, crash };
}

beforeEach(() => {
  items.clear();
  restarts.count = 0;
});

test('three fatal errors restart the app, the last without open forms; the fourth keeps only the account', async () => {
  for (const count of ['1', '2', '3']) {
    const { store, persistor, crash } = open();
    await crash(new TypeError('first\nsecond\nrest'));
    expect(items.get('@crashTrackingCount')).toBe(count);
    const event = qdUsageThrowEvent('fatalError', { errorMessage: 'TypeError', stackTrace: ['first\n', 'second\n'] });
    expect(store.dispatch.mock.calls).toEqual([[event], ...(count === '3' ? [[workflowClear(21)]] : [])]);
    expect(persistor.purge).not.toHaveBeenCalled();
    expect(readCrashRecord()).toBeNull();
  }
  const { store, persistor, crash } = open();
  await crash('no error object');
  expect(persistor.purge).toHaveBeenCalledTimes(1);
  expect(store.dispatch).toHaveBeenLastCalledWith(upgradeTitanium());
  expect(restarts.count).toBe(4);
  expect(items.get('@crashTrackingCount')).toBe('0');
  expect(readCrashRecord()?.user).toMatchObject({ userid: 21, token: clientAccount.token });
});

test('a restart waits for what is still to be written, a sign-out among it', async () => {
  const { persistor, handle } = open();
  let finish = () => undefined as void;
  persistor.flush = () => new Promise((resolve) => (finish = resolve));
  handle(new Error('late'), true);
  await Promise.resolve();
  expect(restarts.count).toBe(0);
  finish();
  await Promise.resolve();
  await Promise.resolve();
  expect(restarts.count).toBe(1);
});

test('a fault that throws again and again until the app restarts counts once', async () => {
  const { persistor, crash } = open();
  for (let i = 0; i < 5; i++) await crash(new Error('again'));
  expect(items.get('@crashTrackingCount')).toBe('1');
  expect(persistor.purge).not.toHaveBeenCalled();
  expect(restarts.count).toBe(1);
});

test('an error that is not fatal is only reported; where nothing can be stored, the user is signed out', async () => {
  const { store, persistor, handle, crash } = open();
  handle(new Error('small'));
  expect(reported.lines.at(-1)).toBe('AppErrorHandler NonFatal');
  expect(store.dispatch).not.toHaveBeenCalled();

  jest.spyOn(storage, 'set').mockImplementation(() => {
    throw new Error('full');
  });
  await crash(new Error('big'));
  expect(persistor.purge).toHaveBeenCalledTimes(1);
  expect(store.dispatch).toHaveBeenLastCalledWith(logoutUser());
  expect(restarts.count).toBe(0);

  persistor.purge.mockImplementation(() => {
    throw new Error('full');
  });
  await crash(new Error('again'));
  expect(store.dispatch).toHaveBeenLastCalledWith(logoutUser());
});

test('the saved account is signed in again after a second; one that lacks something is signed out', () => {
  jest.useFakeTimers();
  items.set('@crashRestart', 'record');
  const { dispatch, types } = runEpics([recoverFromErrorEpic]);
  dispatch(recoverFromError({ user: clientAccount }));
  expect(types().slice(1)).toEqual(['LOGOUT_CLEAR_USER_DATA']);
  expect(items.get('@crashRestart')).toBe('record');
  jest.advanceTimersByTime(1000);
  expect(types().slice(2)).toEqual(['USER_UPDATE_TOKEN', 'LOGIN_SUCCESS', 'PUSH_NOTIFICATIONS_CONFIG']);
  expect(items.get('@crashRestart')).toBe('');

  dispatch(recoverFromError({ user: { ...clientAccount, groupurl: undefined } }));
  expect(types().at(-1)).toBe('LOGOUT_USER');
  jest.useRealTimers();
});

test('the log tells where the user went, but not with what', () => {
  const { dispatch } = runEpics([crashReportingEpics]);
  dispatch(navigateTo('MessengerThread', { threadInfo: { name: 'Ann' } }));
  expect(reported.lines.at(-1)).toContain('MessengerThread');
  expect(reported.lines.at(-1)).not.toContain('Ann');
});
