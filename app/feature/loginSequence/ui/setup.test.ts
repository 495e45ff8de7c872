import { legacy_createStore as createStore } from 'redux';
import type { Action } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import { clientAccount, makeState } from '@/testing/state';
import { loginSequenceCompleted } from '../actions';
import { createSetup, type SetupView } from './setup';

test('two taps on the last step end the set-up once; where that fails, the user may go on later', async () => {
  jest.useFakeTimers();
  const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
  const self = clientAccount.userid;
  const state = makeState({
    user: clientAccount,
    userProfile: { [self]: { id: self, profileIconVersion: 1 } },
    userSettings: { [self]: { hasMobileSetup: true } },
    groupSettings: { [self]: {} },
  });
  const seen: Action[] = [];
  const store = createStore((old: RootState = state, action: Action) => {
    seen.push(action);
    return old;
  });
  let view: SetupView | undefined;
  const setup = createSetup(store, (next) => (view = next));
  const ends = () => seen.filter(loginSequenceCompleted.match).length;

  setup.start();
  while (ends() === 0) {
    await pass(1000);
    setup.skip();
    setup.skip();
  }
  expect(ends()).toBe(1);
  await pass(1000);
  expect(view).toMatchObject({ showSubmit: false });
  await pass(3000);
  expect(view).toMatchObject({ showSubmit: true, submitText: 'CONTINUE', skipText: '', disableButtons: false });
  setup.complete();
  expect(ends()).toBe(2);
  setup.stop();
});
