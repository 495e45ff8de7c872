import { act, render } from '@testing-library/react-native';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { Provider } from 'react-redux';
import { clearData } from '../../core/actions';
import { createEpicMiddleware } from '../../core/epic';
import { setConnection } from '../../platform/connectivity/index.scripted';
import { createServiceRegistry } from '../../root/serviceRegistry';
import { buildRootReducer } from '../../root/slices';
import type { RootState, ServiceRegistry } from '../../root/types';
import { ConnectivityListener } from './ConnectivityListener';
import { connectivityEpic } from './epic';

test('the store knows whether and through what the phone is online, also after a sign-out', () => {
  const { middleware, start } = createEpicMiddleware<RootState, ServiceRegistry>(() => undefined);
  const store = createStore(buildRootReducer(), applyMiddleware(middleware));
  start([connectivityEpic], createServiceRegistry());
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
