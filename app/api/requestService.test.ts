import { network } from '@/platform/http/index.scripted';
import { DEFAULT_UNITS } from '@/core/units';
import { RequestError, UserLeftError } from './httpClient';
import { createRequestService } from './requestService';
import { buildAddresses } from './serverConfig';

const { serverConfig } = buildAddresses('example');
const start = () => createRequestService(serverConfig);

/** Lets a test decide when the service answers. */
function holdAnswers() {
  const answers: ((body: unknown, status?: number) => void)[] = [];
  network.answer = () => new Promise((resolve) => answers.push((body, status) => resolve({ body, status })));
  return answers;
}
/** Long enough for every promise that is already settled. */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 2, 9, 18, 30, 5) });
  network.sent = [];
  network.answer = () => ({});
});
afterEach(() => jest.useRealTimers());

test('every request tells who asks, in which units and at what local time', async () => {
  const request = start();
  await request.fetch({ url: 'user/login', body: { email: 'ann@example.com' } });
  expect(network.sent).toEqual([
    {
      url: 'https://api.example.com/v03/user/login',
      method: 'POST',
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'QD-Platform': 'ios',
        'QD-OSVersion': '17.0',
        'QD-AppVersion': '1.2.3',
        Units: JSON.stringify(DEFAULT_UNITS),
        dateToday: '2024-03-09 18:30:05',
      },
      body: { email: 'ann@example.com' },
    },
  ]);
});

test.each([
  ['/message/get', 'https://api.example.com/v03/message/get'],
  ['file/GetFileUrl', 'https://api.example.com/v03/file/GetFileUrl'],
  ['https://storage.example.org/x', 'https://storage.example.org/x'],
])('%s is found at %s', async (url, address) => {
  await start().fetch({ url });
  expect(network.sent[0]?.url).toBe(address);
});

test('common headers change for later requests only, and those of a single request win', async () => {
  const answers = holdAnswers();
  const request = start();
  request.updateHeaders({ Authorization: 'Bearer old', Units: '{"unitWeight":"lbs"}' });
  const early = request.fetch({ url: 'a' });
  request.updateHeaders({ Authorization: 'Bearer new' });
  void request.fetch({ url: 'b', headers: { dateToday: 'yesterday', Units: '{}' } });
  request.removeHeader('Authorization');
  void request.fetch({ url: 'c' });
  answers[0]?.({});

  expect((await early).config.headers.Authorization).toBe('Bearer old');
  expect(network.sent[1]?.headers).toMatchObject({ Authorization: 'Bearer new', dateToday: 'yesterday', Units: '{}' });
  expect(network.sent[2]?.headers).not.toHaveProperty('Authorization');
  expect(request.units()).toEqual({ unitWeight: 'lbs' });
});

test('what is asked while the units change is asked again in the new ones, and a change is sent once', async () => {
  const request = start();
  const answers = holdAnswers();
  const body = { id: 5, unitBodystats: 'cm', unit: 'cm' };
  const [read, saved] = ['fms/get', 'fms/set'].map((url) => request.fetch({ url, body }));
  await settle();
  request.updateHeaders({ Units: JSON.stringify({ unitBodystats: 'inches' }) });
  answers.forEach((answer) => answer({ reach: 61.5 }));
  await settle();
  answers.at(-1)?.({ reach: 24.21 });
  expect((await read)?.data).toEqual({ reach: 24.21 });
  expect((await saved)?.data).toEqual({ reach: 61.5 });
  expect(network.sent.slice(2)).toMatchObject([{ body: { id: 5, unitBodystats: 'inches', unit: 'inches' } }]);
});

test('a refusal carries the answer, no network and no answer in time carry none', async () => {
  const request = start();
  network.answer = () => ({ status: 409, body: { code: 8, message: 'Taken' } });
  await expect(request.fetch({ url: 'a' })).rejects.toMatchObject({ response: { status: 409, data: { code: 8 } } });
  await expect(request.fetch({ url: 'a', validateStatus: (status) => status === 409 })).resolves.toMatchObject({
    data: { message: 'Taken' },
  });

  network.answer = () => {
    throw new TypeError('offline');
  };
  const offline: unknown = await request.fetch({ url: 'a' }).catch((error: unknown) => error);
  expect(offline).toBeInstanceOf(RequestError);
  expect(offline).toHaveProperty('response', undefined);

  holdAnswers();
  const late = jest.fn();
  request.fetch({ url: 'a' }).catch(late);
  await jest.advanceTimersByTimeAsync(29_999);
  expect(late).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(late).toHaveBeenCalledWith(expect.objectContaining({ response: undefined }));
});

test('a stream sends at each subscription, and is silent once it is left', async () => {
  const answers = holdAnswers();
  const listener = { next: jest.fn(), error: jest.fn(), complete: jest.fn() };
  const answer$ = start().fetch$({ url: 'a' });
  expect(network.sent).toHaveLength(0);

  answer$.subscribe(listener).unsubscribe();
  answers[0]?.('too late');
  await settle();
  expect(listener.next).not.toHaveBeenCalled();
  expect(listener.error).not.toHaveBeenCalled();

  answer$.subscribe(listener);
  answers[1]?.('in time');
  await settle();
  expect(listener.next).toHaveBeenCalledWith(expect.objectContaining({ data: 'in time' }));
  expect(listener.complete).toHaveBeenCalledTimes(1);
});

test('nobody hears the answers for a user who has left, and the next one does not ask again', async () => {
  const answers = holdAnswers();
  const request = start();
  request.updateHeaders({ Authorization: 'Bearer old' });
  const listener = { next: jest.fn(), error: jest.fn(), complete: jest.fn() };
  request.fetch$({ url: 'a' }).subscribe(listener);
  const asked = Promise.allSettled([request.fetch({ url: 'b' }), request.fetch({ url: 'c' })]);
  request.abandonAnswers();
  expect(listener.complete).toHaveBeenCalledTimes(1);

  const repair = jest.fn();
  request.addResponseInterceptor(repair);
  answers[0]?.('late');
  answers[1]?.('late');
  answers[2]?.({}, 401);
  expect(await asked).toMatchObject([{ reason: expect.any(UserLeftError) }, { reason: expect.any(UserLeftError) }]);
  expect(listener.next).not.toHaveBeenCalled();
  expect(repair).not.toHaveBeenCalled();

  request.fetch$({ url: 'd' }).subscribe(listener);
  answers[3]?.('in time');
  await settle();
  expect(listener.next).toHaveBeenCalledWith(expect.objectContaining({ data: 'in time' }));
});

test('only the last interceptor repairs what was refused, and none once it is removed', async () => {
  const request = start();
  request.updateHeaders({ Authorization: 'old' });
  network.answer = ({ headers }) => ({ status: headers.Authorization === 'old' ? 401 : 200 });
  request.addResponseInterceptor(() => ({ Authorization: 'first' }));
  request.addResponseInterceptor(() => ({ Authorization: 'second' }));
  await request.fetch({ url: 'a' });
  expect(network.sent.map(({ headers }) => headers.Authorization)).toEqual(['old', 'second']);
  request.removeResponseInterceptor();
  await expect(request.fetch({ url: 'a' })).rejects.toHaveProperty('response.status', 401);
});

test('a logged failure tells nothing of its request', () => {
  const config = { url: '', method: 'POST', headers: { Authorization: 'secret' }, body: {}, timeout: 1 };
  const error = new RequestError('Failed', config, { data: 'private', status: 500, headers: {}, config });
  expect(Object.keys(error)).toEqual(['name']);
  expect(`${JSON.stringify(error)}${String(error)}`).not.toMatch(/secret|private/);
});
