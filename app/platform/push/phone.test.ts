import type * as Phone from './index';

const mockStart = {
  actionIdentifier: 'reply',
  userText: 'On my way',
  notification: { date: 1, request: { identifier: 'n1', content: {}, trigger: null } },
};
let mockPress = (_response: typeof mockStart): void => undefined;
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => undefined,
  setNotificationCategoryAsync: () => Promise.resolve(),
  addNotificationResponseReceivedListener: (listener: typeof mockPress) => {
    mockPress = listener;
  },
  getLastNotificationResponse: () => mockStart,
  clearLastNotificationResponse: () => undefined,
}));

test('a reply that started the app is not sent again when Android tells of it at a later start, whatever was pressed since', () => {
  // Not the one that stands in for it in all other tests.
  const { push } = jest.requireActual<typeof Phone>('./index.ts');
  const hear = jest.fn();
  push.onPress(hear);
  mockPress({ ...mockStart, notification: { ...mockStart.notification, date: 2 } });
  push.onPress(hear);
  expect(hear).toHaveBeenCalledTimes(2);
});
