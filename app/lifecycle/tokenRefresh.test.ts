import { createFileService } from '@/api/file';
import { createRequestService } from '@/api/requestService';
import { serverConfig } from '@/api/serverConfig';
import { appLoggedIn, clearData } from '@/core/actions';
import { logoutUser, userDocument } from '@/base/account/actions';
import { network, type SentRequest } from '@/platform/http/index.scripted';
import { started } from '@/platform/transfer/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { ImageCache } from '@/ui/media/imageCache';
import { createTokenRefreshEpic } from './tokenRefresh';

const renewed = { token_type: 'bearer', access_token: 'new', refresh_token: 'next' };
const isRenewal = ({ url }: SentRequest) => url.endsWith('/oAuth2/token');
const settle = () => new Promise(setImmediate);
const sent = () =>
  network.sent.map(({ url, headers }) => `${url.split('/').at(-1)} ${headers.Authorization?.split(' ')[1]}`);

/** A client is signed in with an access token that the service takes for expired. */
function start(renew: () => ReturnType<typeof network.answer> = () => ({ body: renewed })) {
  network.sent = [];
  network.answer = (request) => {
    if (isRenewal(request)) return renew();
    if (request.url.endsWith('/broken')) return { status: 500 };
    return request.headers.Authorization?.endsWith('new')
      ? { body: { answerTo: request.url.split('/').at(-1) } }
      : { status: 401 };
  };
  const RequestService = createRequestService(serverConfig);
  RequestService.updateHeaders({ Authorization: 'Bearer old' });
  const setAuthData = jest.fn();
  const app = runEpics([createTokenRefreshEpic()], {
    state: { user: clientAccount },
    services: { RequestService, SharedGroupPrefs: { setAuthData } },
  });
  const ask = (url: string) =>
    RequestService.fetch({ url }).then(
      ({ data }) => data,
      (error: Error & { response?: { status: number } }) => error.response?.status ?? error.name,
    );
  return { ...app, ask, setAuthData, RequestService };
}

test('one renewal serves all requests, each of which gets its own answer', async () => {
  const { ask, getState, setAuthData } = start();
  expect(await Promise.all([ask('a'), ask('b'), ask('c')])).toEqual([
    { answerTo: 'a' },
    { answerTo: 'b' },
    { answerTo: 'c' },
  ]);
  expect(sent()).toEqual(['a old', 'b old', 'c old', 'token access-21', 'a new', 'b new', 'c new']);
  expect(getState().user.token).toEqual(renewed);
  expect(setAuthData).toHaveBeenCalledWith('new', 'next', 21);
  await ask('d');
  expect(sent().at(-1)).toBe('d new');
});

test.each(['an upload', 'a picture'])(
  '%s that is refused goes once more with the new token, and no third time',
  async (kind) => {
    const { RequestService } = start();
    started.length = 0;
    const ended = jest.fn();
    if (kind === 'an upload')
      createFileService(RequestService)
        .uploadFile$({ uri: '/a.pdf', attachType: 'userAttachment' }, Number)
        .subscribe({ next: ended, error: ended });
    else {
      ImageCache.connect(RequestService);
      const headers = { Authorization: 'Bearer old' };
      ImageCache.get({ uri: 'https://files.example/1', headers }).then(ended, ended);
    }
    await settle();
    started[0]?.answer(401);
    await settle();
    expect(started.map(({ headers }) => headers?.Authorization)).toEqual(['Bearer old', 'bearer new']);
    expect(ended).not.toHaveBeenCalled();
    started[1]?.answer(401);
    await settle();
    expect([started.length, ended.mock.calls]).toMatchObject([2, [[{ response: { status: 401 } }]]]);
  },
);

test('who left before the renewal and is refused after it is sent again, without another renewal', async () => {
  const { ask, RequestService } = start();
  await ask('a');
  const { data } = await RequestService.fetch({ url: 'late', headers: { Authorization: 'Bearer old' } });
  expect(data).toEqual({ answerTo: 'late' });
  expect(sent().slice(-2)).toEqual(['late old', 'late new']);
});

test.each([
  [
    'refused: the user is signed out once, and told nothing else',
    401,
    ['UserLeftError', 'UserLeftError'],
    ['LOGOUT_USER'],
  ],
  ['failed otherwise: only the requests fail', 503, [503, 503], []],
  ['answered without a token: the old one stays', 200, ['Error', 'Error'], []],
])('a renewal is %s', async (_name, status, answers, actions) => {
  const { ask, types, getState } = start(() => ({ status }));
  expect(await Promise.all([ask('a'), ask('b')])).toEqual(answers);
  expect(types()).toEqual(actions);
  expect(getState().user.token).toEqual(clientAccount.token);
  expect(sent()).toHaveLength(3);
});

test('other failures start no renewal', async () => {
  const { ask } = start();
  expect(await ask('broken')).toBe(500);
  expect(sent()).toEqual(['broken old']);
});

test.each([
  ['arrive', { body: renewed }],
  ['are refused', { status: 401 }],
])('tokens that %s after the user left change nothing for the next one', async (_name, answer) => {
  let finish = () => {};
  const { ask, dispatch, getState, types } = start(
    () =>
      new Promise((resolve) => {
        finish = () => resolve(answer);
      }),
  );
  const waiting = ask('a');
  await settle();
  dispatch(logoutUser());
  dispatch(clearData());
  dispatch(userDocument(trainerAccount));
  finish();
  await waiting;
  expect(getState().user.token).toEqual(trainerAccount.token);
  expect(types().filter((type) => type === 'LOGOUT_USER')).toHaveLength(1);
  expect(sent()).toEqual(['a old', 'token access-21']);
});

test('what was asked before the data are cleared does not bring them back', async () => {
  const { dispatch, RequestService } = start();
  const [next, complete] = [jest.fn(), jest.fn()];
  RequestService.fetch$({ url: 'a' }).subscribe({ next, complete });
  dispatch(clearData());
  await settle();
  expect(complete).toHaveBeenCalledTimes(1);
  expect(next).not.toHaveBeenCalled();
});

test('signed out, a refusal reaches the caller; a sign-in through new terms renews again', async () => {
  const { ask, dispatch } = start();
  dispatch(logoutUser());
  dispatch(clearData());
  expect(await ask('a')).toBe(401);
  dispatch(userDocument(clientAccount));
  dispatch(appLoggedIn(undefined));
  expect(await ask('a')).toEqual({ answerTo: 'a' });
});

test("the next user's requests do not wait for the last user's renewal", async () => {
  let answers = 0;
  const { ask, dispatch, RequestService } = start(() =>
    answers++ === 0 ? new Promise(() => undefined) : { body: renewed },
  );
  void ask('a');
  await settle();
  dispatch(clearData());
  dispatch(userDocument(trainerAccount));
  dispatch(appLoggedIn(undefined));
  RequestService.updateHeaders({ Authorization: 'Bearer old' });
  expect(await ask('b')).toEqual({ answerTo: 'b' });
});
