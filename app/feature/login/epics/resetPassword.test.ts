import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { infoEpic } from '@/base/alerts/epics';
import { resetPassword } from '../actions';
import { resetPasswordEpic } from './resetPassword';

function start(answer: () => Promise<{ code?: number }> = () => Promise.resolve({ code: 1 })) {
  alerts.length = 0;
  const retreivePassword = jest.fn(answer);
  const groups = [{ id: 7, name: 'Harbour Gym', url: 'harbour' }];
  const app = runEpics([resetPasswordEpic, infoEpic], {
    state: { login: { groups } },
    services: { userService: { retreivePassword } },
  });
  return { ...app, retreivePassword };
}
const settle = () => new Promise(setImmediate);

test('a sent link is confirmed; OK leads back to a sign-in without businesses, and no further', async () => {
  const { dispatch, retreivePassword, getState } = start();
  const shown = () => getState().nav.routes.at(-1)?.routeName;
  dispatch(navigateTo('LoginScreen'));
  dispatch(navigateTo('ForgotPassword'));
  // Each tap is answered.
  dispatch(resetPassword('ann@example.com', 7));
  dispatch(resetPassword('ann@example.com', 7));
  await settle();
  expect(retreivePassword).toHaveBeenCalledWith('ann@example.com', 7);
  expect(alerts).toMatchObject([1, 2].map(() => ({ title: 'Password reset link sent.' })));
  expect(getState().login.groups).toHaveLength(1);
  pressAlertButton('OK');
  expect([getState().login.groups, shown()]).toEqual([[], 'LoginScreen']);
  pressAlertButton('OK');
  expect(shown()).toBe('LoginScreen');
});

test.each([
  [' ', 'Please provide an email.'],
  ['ann', "Hmm... that's not an email."],
  ['ann@example.com ', "Hmm... that's not an email."],
])('the e-mail "%s" is not sent', async (email, title) => {
  const { dispatch, retreivePassword } = start();
  dispatch(resetPassword(email, null));
  await settle();
  expect(alerts).toMatchObject([{ title }]);
  expect(retreivePassword).not.toHaveBeenCalled();
});

test.each([
  ['another code', () => Promise.resolve({ code: 3 })],
  ['no answer', () => Promise.reject(new Error('Offline'))],
])('%s: the user can try again', async (_name, answer) => {
  const { dispatch, types } = start(answer);
  dispatch(resetPassword('ann@example.com', null));
  await settle();
  expect(alerts).toMatchObject([{ title: 'Unable to reset password.' }]);
  expect(types()).not.toContain('RESET_GROUP_DATA');
});
