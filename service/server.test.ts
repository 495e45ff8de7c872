import { readFileSync } from 'node:fs';
import { WebSocket } from 'ws';
import { createService, type Service } from './server';

let service: Service;
let address: string;
beforeEach(async () => {
  service = createService({ now: new Date('2024-05-31T09:00:00Z') });
  address = await service.listen();
});
afterEach(() => service.close());

const post = async (operation: string, body: unknown, token = '', headers = {}) => {
  const answer = await fetch(`${address}/api.quellorand.com/v03/${operation}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}`, ...headers },
    body: typeof body === 'string' ? body : JSON.stringify(body),
  });
  return { status: answer.status, ...(await answer.json()) };
};
const signIn = async (email: string) => (await post('user/login', { email, password: 'training' })).token;

test('a refresh token gives a new access token once, until it is refused', async () => {
  const first = await signIn('client@example.com');
  const settings = { userid: 201 };
  service.expireTokens();
  expect(await post('user/getSettings', settings, first.access_token)).toMatchObject({ status: 401, code: 401 });

  const second = await post('oAuth2/token', { refresh_token: first.refresh_token });
  expect(await post('user/getSettings', settings, second.access_token)).toMatchObject({ status: 200 });
  expect(await post('oAuth2/token', { refresh_token: first.refresh_token })).toMatchObject({ status: 401 });

  service.refuseRefresh();
  expect(await post('oAuth2/token', { refresh_token: second.refresh_token })).toMatchObject({ status: 401 });
});

test('neither a sign-out nor a trainer’s level can be undone by oneself', async () => {
  const { access_token: token, refresh_token } = await signIn('trainer@example.com');
  await post('user/setSettings', { userid: 102, stats: { level: 30 } }, token);
  expect(await post('user/getSettings', { userid: 101 }, token)).toMatchObject({ status: 403 });

  const migrate = () => post('oAuth2/migrateToken', { userID: 102, token });
  expect(await migrate()).toMatchObject({ status: 200 });
  await post('user/logout', { refreshTokens: [refresh_token] });
  expect(await migrate()).toMatchObject({ status: 403 });
});

test('an operation fails as often and as late as it was told', async () => {
  const { access_token } = await signIn('client@example.com');
  const check = () => post('user/tOSCheck', {}, access_token);
  service.fail('user/tOSCheck', { status: 200, code: 999, times: 1 });
  expect(await check()).toMatchObject({ status: 200, code: 999 });
  expect(await check()).toEqual({ status: 200, hasNewTOS: false });

  service.delay('*', 60, 1);
  const start = Date.now();
  await check();
  expect(Date.now() - start).toBeGreaterThanOrEqual(55);
});

test.each([
  ['no JSON', 'message/reply', '{"threadID":'],
  ['a list', 'message/reply', []],
  ['a missing field', 'message/reply', {}],
  ['a wrong kind', 'user/getProfile', { usersid: 'everybody' }],
  ['a date that is none', 'dailyCardio/add', { userID: 201, exerciseID: 137, date: '2024-02-30' }],
  ['an empty id', 'dailyWorkout/delete', { ids: [null] }],
  ['an unknown status', 'bodystats/add', { userid: 201, date: '2024-05-31', status: 'gone' }],
])('%s is refused, and the service goes on', async (_what, operation, body) => {
  const { access_token } = await signIn('client@example.com');
  const refusal = await post(operation, body, access_token);
  expect(refusal).toMatchObject({ status: 400, code: 400, message: expect.any(String) });
  expect(await post('user/tOSCheck', {}, access_token)).toMatchObject({ status: 200 });
});

test('steps that come bit by bit are added up, and count once', async () => {
  const { access_token } = await signIn('client@example.com');
  const add = (date: string, steps: number) =>
    post(
      'healthData/add',
      { userID: 201, type: 'step', source: 'appleHealthKit', date, data: { steps } },
      access_token,
    );
  const read = async () => {
    const window = { startDate: '2024-05-31', endDate: '2024-05-31' };
    const { healthData } = await post('healthData/getList', { userID: 201, type: 'step', ...window }, access_token);
    return healthData.map(({ date, data }: { date: string; data: { steps: number } }) => [date, data.steps]);
  };
  await add('2024-05-31', 1000);
  for (const time of ['08:00:00', '08:30:00', '08:30:00']) await add(`2024-05-31 ${time}`, 50);
  expect(await read()).toEqual([['2024-05-31', 1100]]);
  // The phone is connected anew, and tells the whole day.
  await add('2024-05-31', 1120);
  expect(await read()).toEqual([['2024-05-31', 1120]]);
});

test('an unknown operation is named and remembered', async () => {
  const { access_token } = await signIn('client@example.com');
  const refusal = await post('message/whisper', {}, access_token);
  expect(refusal).toMatchObject({ status: 404, message: expect.stringContaining('message/whisper') });
  expect([...service.mistakes]).toEqual([refusal.message]);
});

test('what a client writes reaches the trainer live, in the thread and in the unread count', async () => {
  const client = await signIn('client@example.com');
  const trainer = await signIn('trainer@example.com');
  const socket = new WebSocket(
    `${address.replace('http', 'ws')}/v03/WebSocket/GetConnection?accessToken=${trainer.access_token}&uuid=1`,
  );
  await new Promise((resolve) => socket.once('open', resolve));
  const event = new Promise((resolve) => socket.once('message', (frame: Buffer) => resolve(JSON.parse(String(frame)))));
  const unread = async () => (await post('message/getUnreadCount', { view: 'normal' }, trainer.access_token)).count;
  const before = await unread();

  const { messageID } = await post('message/reply', { threadID: 77, body: 'On my way' }, client.access_token);
  expect(await event).toMatchObject({ type: 'msg.new', threadID: 77, messageID, sender: { id: 201 } });
  expect(await unread()).toBe(before + 1);
  const { threads } = await post('message/getThreads', { view: 'inbox', count: 1 }, trainer.access_token);
  expect(threads).toMatchObject([{ threadID: 77, excerpt: 'On my way', unread: true }]);

  await post('message/setStatus', { threadID: 77, status: 'read' }, trainer.access_token);
  expect(await unread()).toBeLessThanOrEqual(before);
  expect(service.requests('message/reply')).toMatchObject([{ userID: 201, headers: { authorization: '…' } }]);
});

test('a message to several people makes one thread with all, or one with each', async () => {
  const { access_token } = await signIn('owner@example.com');
  const send = async (conversationType: string) => {
    const before = service.data.messages.threads.length;
    const recipients = service.data.clients(1).map(({ id }) => id);
    const message = { recipients: recipients.slice(-3), body: 'Hello', threadType: 'mainThread', conversationType };
    await post('message/send', message, access_token);
    return service.data.messages.threads.slice(before).map(({ members }) => members.length);
  };
  expect([await send('group'), await send('single')]).toEqual([[4], [2, 2, 2]]);
});

test('an exercise can be deleted while the service prepares its video', async () => {
  const { access_token } = await signIn('trainer@example.com');
  const { id: attachTo } = await post('exercise/add', { name: 'Crane Lift' }, access_token);
  const video = await post('file/getVideoUploadUrl', { attachType: 'exerciseVideo', attachTo }, access_token);
  await fetch(video.uploadUrl, { method: 'PUT', headers: { 'content-type': 'video/mp4' }, body: 'film' });
  const later = jest.spyOn(globalThis, 'setTimeout');
  expect(await post('file/finishVideoUpload', { id: video.id }, access_token)).toEqual({ status: 200 });
  const [finish] = later.mock.calls.find(([, time]) => time === 4000) ?? [];
  later.mockRestore();
  await post('exercise/delete', { id: attachTo }, access_token);
  expect(finish).not.toThrow();
});

test('a workout is saved in the units of the user, who hears of a personal best', async () => {
  const { access_token } = await signIn('client@example.com');
  const scheduled = service.data.training.dailyWorkouts.rows.find(
    ({ userID, status, name }) => userID === 201 && status === 'scheduled' && name === 'Lower Body Strength',
  );
  const inPounds = { units: JSON.stringify({ unitWeight: 'lbs' }) };
  const read = async () =>
    (await post('dailyWorkout/get', { userId: 201, ids: [scheduled?.id] }, access_token, inPounds)).dailyWorkouts[0];

  const workout = await read();
  workout.status = 'tracked';
  workout.exercises[0].stats = [{ id: 0, setID: 1, reps: '5', weight: '220' }];
  const saved = await post('dailyWorkout/set', { dailyWorkouts: [workout] }, access_token, inPounds);
  expect(saved.brokenRecords).toMatchObject([{ name: 'Back Squat', bestStats: { oneRepMax: 220 } }]);
  expect((await read()).exercises[0].stats).toMatchObject([{ reps: '5', weight: 220 }]);
  expect(scheduled?.exercises[0]?.stats?.[0]?.weight).toBeCloseTo(99.8, 1);
});

test('a post lists who has started and who has finished its workout', async () => {
  const { access_token } = await signIn('client@example.com');
  const messageID = 5;
  const save = async (workout: object) =>
    (await post('dailyWorkout/set', { dailyWorkouts: [workout] }, access_token)).dailyWorkoutIDs[0];
  const count = async (type: string) =>
    (await post('message/getWorkoutStatus', { messageID, type }, access_token)).total;

  const id = await save({ id: 0, userID: 201, messageID });
  expect([await count('started'), await count('finished')]).toEqual([1, 0]);
  expect(await save({ id, userID: 201, status: 'tracked' })).toBe(id);
  expect([await count('started'), await count('finished')]).toEqual([0, 1]);
});

test("a master program's workout gets a new id with its first results", async () => {
  const { access_token } = await signIn('adrian.bell@example.com');
  const { rows } = service.data.training.dailyWorkouts;
  const workout = rows.find(({ fromProgram, status }) => fromProgram && status === 'scheduled');
  const old = workout?.id;
  const save = async () =>
    (await post('dailyWorkout/set', { dailyWorkouts: [{ id: workout?.id, status: 'tracked' }] }, access_token))
      .dailyWorkoutIDs;
  const ids = await save();
  expect(ids).toEqual([expect.any(Number)]);
  expect(ids).not.toEqual([old]);
  expect(await save()).toEqual(ids);
});

test.each([
  ['1', 'navbar/btnAdd.png', 'navbar/btnAdd.png'],
  ['1.75', 'navbar/btnAdd.png', 'navbar/btnAdd@2x.png'],
  // There is only one size of it.
  ['3', 'identity/favicon.png', 'identity/favicon.png'],
])('a screen of density %s gets for %s the file %s', async (density, asked, sent) => {
  const folder = 'app/assets/images';
  const app = createService({ app: folder });
  const answer = await fetch(`${await app.listen()}/${asked}`, { headers: { 'sec-ch-dpr': density } });
  expect(Buffer.from(await answer.arrayBuffer())).toEqual(readFileSync(`${folder}/${sent}`));
  app.close();
});

test.each([
  ['http://evil.example', 'service', 403],
  ['null', 'service', 403],
  // The frame of YouTube's player.
  ['null', 'www.youtube.com/iframe_api', 200],
  ['own', 'service', 200],
])('a page of %s is answered at %s with %i', async (site, path, status) => {
  const answer = await fetch(`${address}/${path}`, { headers: { origin: site === 'own' ? address : site } });
  expect(answer.status).toBe(status);
  expect(answer.headers.has('access-control-allow-origin')).toBe(false);
});

test('a habit plan that is edited keeps the days that stay, and what was done', async () => {
  const { access_token } = await signIn('client@example.com');
  const { goals } = service.data;
  const [habit] = goals.habits.rows.filter(({ userID }) => userID === 201);
  if (!habit) throw new Error('She has no habit');
  const everyDay = { ...habit };
  const before = goals.daysOf(habit.id);
  const repeatDetail = { dayOfWeeks: ['monday', 'friday'] };
  await post('habits/set', { ...habit, duration: habit.duration + 1, repeatDetail }, access_token);
  const after = goals.daysOf(habit.id);
  const kept = before.filter(({ date, status }) => status === 'tracked' || [1, 5].includes(new Date(date).getUTCDay()));
  expect(after.slice(0, kept.length)).toEqual(kept);
  expect(after).toHaveLength(kept.length + 2);

  // Nobody has missed the days that are planned only now.
  await post('habits/set', everyDay, access_token);
  const upTo = (days: typeof after) => days.filter(({ date }) => date < service.data.clock.day());
  expect(upTo(goals.daysOf(habit.id))).toEqual(upTo(after));
});

test('a workout that takes the place of another one takes over the planned days, with its video, and not the done ones', async () => {
  const { access_token } = await signIn('trainer@example.com');
  const { workouts, dailyWorkouts } = service.data.training;
  const source = workouts.rows.find(({ type, library }) => type === 'workoutVideo' && library === 'shared');
  const replaced = workouts.rows.find(({ userID, name }) => userID === 201 && name === 'Engine Circuit');
  if (!source || !replaced) throw new Error('Nothing to replace');
  const { id, name, trainingPlanID } = replaced;
  await post('workoutDef/copy', { workoutID: source.id, trainingPlanID, name, forceType: 'replace' }, access_token);
  const days = dailyWorkouts.rows.filter(({ workoutID }) => workoutID === id);
  expect(days.map(({ status }) => status)).toEqual(expect.arrayContaining(['scheduled', 'tracked']));
  for (const { status, media } of days) expect(media).toEqual(status === 'scheduled' ? source.media : null);
});

test('achievements come in the units of whoever reads them', async () => {
  const { access_token } = await signIn('client@example.com');
  const { clock, community } = service.data;
  const squat = { data: 62.5, dataChange: 2.5, unit: 'kg' };
  community.accomplishments.add({ userID: 201, itemDate: clock.day(), type: 'brokenRecords', data: squat });
  const read = async (unitWeight: string) => {
    const units = JSON.stringify({ unitWeight });
    const { accomplishments } = await post('accomplishment/getList', { userID: 201 }, access_token, { units });
    const [{ data }] = accomplishments;
    return [data.data, data.dataChange, data.unit];
  };
  expect(await read('kg')).toEqual([62.5, 2.5, 'kg']);
  expect(await read('lbs')).toEqual([137.79, 5.51, 'lbs']);
});
