import { of, throwError } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { authorize, authorizeDirectLogin, authorizeSSOLogin, checkMultipleGroups, loginUser } from '../actions';
import { SIGNING_IN, type BusinessGroup } from '../model';
import { authorizeEpic, checkMultipleGroupsEpic } from './signIn';

const gym: BusinessGroup = { id: 7, name: 'Harbour Gym', url: 'harbour' };
const studio: BusinessGroup = { id: 8, name: 'Studio North', url: 'north' };
const form = { email: 'ann@example.com', password: 'training', groupId: null };

interface Server {
  groups?: BusinessGroup[];
  code?: number;
  fails?: boolean;
}

/** A server that knows the e-mail in these businesses and answers a sign-in with this code. */
function start({ groups = [gym], code = 1, fails = false }: Server) {
  const login = jest.fn(() =>
    fails ? Promise.reject(new Error('Timeout')) : Promise.resolve({ ...clientAccount, code }),
  );
  const getList$ = jest.fn(() => of({ groups }));
  const app = runEpics([authorizeEpic, checkMultipleGroupsEpic], {
    services: { userService: { login }, groupService: { getList$ } },
  });
  const message = () => app.actions.find(({ type }) => type === 'SHOW_INFO')?.payload;
  return { ...app, login, getList$, message };
}
const settle = () => jest.advanceTimersByTimeAsync(1);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a password of blanks sends nothing', async () => {
  const { dispatch, message, getList$, login } = start({});
  dispatch(loginUser({ ...form, password: '  ' }));
  dispatch(authorizeDirectLogin({ ...form, email: ' ', mode: 'externalMember', appCode: 'app' }));
  await settle();
  expect(message()).toMatchObject({
    title: 'Please fill up all fields',
    message: "We'll need both your email and password to sign in",
  });
  expect([getList$.mock.calls, login.mock.calls]).toEqual([[], []]);
});

test('an e-mail of one business signs in there at once', async () => {
  const { dispatch, login, types, getState } = start({});
  dispatch(authorize(form));
  expect(isBusy(getState(), SIGNING_IN)).toBe(true);
  await settle();
  expect(login).toHaveBeenCalledWith({ ...form, groupId: 7, appCode: null });
  expect(types()).toContain('LOGIN_SUCCESS');
});

test('an e-mail of two businesses asks for a choice, and the choice is sent', async () => {
  const { dispatch, login, message, getState } = start({ groups: [gym, studio] });
  dispatch(authorize(form));
  await settle();
  expect(message()).toMatchObject({
    title: 'Please select a business',
    message: 'Your email has been used under multiple businesses.',
  });
  expect(getState().login.groups).toEqual([gym, studio]);
  expect(login).not.toHaveBeenCalled();

  dispatch(authorize({ ...form, groupId: 8 }));
  await settle();
  expect(login).toHaveBeenCalledWith({ ...form, groupId: 8, appCode: null });
});

test.each<[string, Server, string]>([
  ['unknown e-mail', { groups: [] }, 'Sign-in failed.'],
  ['deactivated', { code: 3 }, 'Account deactivated.'],
  ['locked', { code: 9 }, 'Account locked.'],
  ['trainers of one platform on Android', { code: 20 }, 'Android not supported'],
  ['any other code', { code: 2 }, 'Sign-in failed.'],
  ['no answer', { fails: true }, 'Sign-in failed.'],
])('%s: a message, and the form is free again', async (_name, server, title) => {
  const { dispatch, message, types, getState } = start(server);
  dispatch(authorize(form));
  await settle();
  expect(message()).toMatchObject({ title });
  expect(types()).not.toContain('LOGIN_SUCCESS');
  expect(isBusy(getState(), SIGNING_IN)).toBe(false);
});

test.each([loginUser, authorizeDirectLogin])('a quick second touch signs in no second time', async (signIn) => {
  const { dispatch, login, types } = start({ code: 2 });
  for (const _touch of [1, 2]) dispatch(signIn({ ...form, mode: 'externalMember', appCode: 'app' }));
  await settle();
  expect(login).toHaveBeenCalledTimes(1);
  expect(types().filter((type) => type === 'SHOW_INFO')).toHaveLength(1);
  dispatch(signIn({ ...form, mode: 'externalMember', appCode: 'app' }));
  await settle();
  expect(login).toHaveBeenCalledTimes(2);
});

test('a notification signs in with its own token, the partner’s form as it is', async () => {
  const { dispatch, login, getList$ } = start({});
  const partnerForm = { ...form, mode: 'externalEmployee', appCode: 'app' } as const;
  dispatch(authorizeSSOLogin('once', 21));
  dispatch(authorizeDirectLogin(partnerForm));
  await settle();
  expect(login.mock.calls).toEqual([[{ loginToken: 'once', userID: 21 }], [partnerForm]]);
  expect(getList$).not.toHaveBeenCalled();
});

test('typing looks up the last text only, also after a failed one', async () => {
  const { dispatch, getList$, getState } = start({ groups: [gym, studio] });
  for (const email of ['a', 'an', 'ann@example.com']) {
    dispatch(checkMultipleGroups(email));
    await jest.advanceTimersByTimeAsync(400);
  }
  await jest.advanceTimersByTimeAsync(100);
  expect(getList$.mock.calls).toEqual([['ann@example.com', null]]);
  expect(getState().login.groups).toEqual([gym, studio]);

  getList$.mockReturnValueOnce(throwError(() => new Error('Offline')));
  dispatch(checkMultipleGroups('bo@example.com'));
  await jest.advanceTimersByTimeAsync(500);
  dispatch(checkMultipleGroups('ida@example.com'));
  await jest.advanceTimersByTimeAsync(500);
  expect(getList$).toHaveBeenCalledTimes(3);
  expect(getState().login.groups).toEqual([gym, studio]);
});
