import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { registerPush, testPush } from '@/notifications/actions';
import { getDeviceInfoForPush } from '@/notifications/registration';
import { tray } from '@/platform/push/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { useNotificationRows } from './useNotificationRows';

const registration = registerPush({ ...getDeviceInfoForPush('address'), withTest: true });

test.each([
  ['is registered', 'address', testPush()],
  ["was allowed notifications in its settings, and isn't registered yet", '', registration],
])('the test reaches a phone that %s', async (_name, token, expected) => {
  const { store, actions } = runEpics([], { state: { user: clientAccount, device: { token } } });
  const { result } = renderHook(useNotificationRows, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => result.current.testSection.data[0]?.onPress?.());
  tray.register('address');
  expect(actions).toEqual([expected]);
});
