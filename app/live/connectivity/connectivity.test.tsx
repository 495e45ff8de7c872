import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { clearData } from '@/core/actions';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { ConnectivityListener } from './ConnectivityListener';
import { connectivityEpic } from './epic';

test('the store knows whether and through what the phone is online, also after a sign-out', () => {
  const { store } = runEpics([connectivityEpic]);
  const app = render(
    <Provider store={store}>
      <ConnectivityListener />
    </Provider>,
  );
  const state = () => [store.getState().connectivityState.connectivityInfo, store.getState().connectionType.type];
  act(() => setConnection({ type: 'cellular' }));
  expect(state()).toEqual([true, 'cellular']);
  act(() => setConnection({ type: 'none' }));
  store.dispatch(clearData());
  expect(state()).toEqual([false, 'none']);

  app.unmount();
  setConnection({ type: 'wifi' });
  expect(state()).toEqual([false, 'none']);
});
