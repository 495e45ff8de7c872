import type { Notification } from 'expo-notifications';
import { readNotification } from './read';

const detail = { type: 'msg.new', data: { threadID: 7 } };
const action = '{"action":"msg.open"}';
const received = (content: object, trigger: object | null) =>
  readNotification({ date: 0, request: { identifier: 'n', content, trigger } } as unknown as Notification, false);

test('a notification of the service says the same on both systems, one of the app what the app gave it', () => {
  const texts = { title: 'Tom', body: 'Hi' };
  const ios = received(texts, { type: 'push', payload: { aps: {}, action, detail } });
  const data = { action, data: JSON.stringify({ detail }) };
  const android = received(texts, { type: 'push', remoteMessage: { data } });
  const startedAndroid = received({ ...texts, data }, { type: 'push' });
  for (const notification of [ios, android, startedAndroid])
    expect(notification).toMatchObject({ foreground: true, message: texts, data: { action, detail } });

  expect(received({ title: null, body: 'Run', data: { local: true } }, { type: 'date' })).toMatchObject({
    message: { title: '', body: 'Run' },
    data: { local: true },
  });
  expect(received({}, { type: 'push', remoteMessage: { data: { data: 'no JSON' } } }).data.detail).toBeUndefined();
});
