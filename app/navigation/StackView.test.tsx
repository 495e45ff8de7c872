import { act, screen } from '@testing-library/react-native';
import { ScreenStackItem } from 'react-native-screens';
import { saveProgress } from '@/base/saving/actions';
import { pressBack } from '@/platform/backButton/index.scripted';
import { renderWithStore } from '@/testing/render';
import { navigateTo, replaceTo } from './actions';
import { AppNavigator } from './AppNavigator';
import { nav } from './reducer';
import { loadScreen } from './Screen';

test("the phone's stack draws each screen, and one that was swiped away is closed", async () => {
  const opened = nav(nav(undefined, { type: 'start' }), navigateTo('ForgotPassword'));
  const { store } = renderWithStore(<AppNavigator />, { nav: opened });
  await screen.findByText('FIND MY ACCOUNT');
  const cards = () => screen.UNSAFE_getAllByType(ScreenStackItem).map(({ props }) => props);
  expect(cards().map(({ screenId, gestureEnabled }) => [screenId, gestureEnabled])).toEqual([
    ['SplashScreen', true],
    ['ForgotPassword', true],
  ]);
  // What a form sends may still be refused.
  act(() => void store.dispatch(saveProgress('form', 'sent')));
  expect(cards()[1]?.gestureEnabled).toBe(false);
  act(() => void cards()[1]?.onAppear());
  expect(store.getState().nav.isTransitioning).toBe(false);
  act(() => void cards()[1]?.onDismissed());
  expect(cards()).toHaveLength(1);
  expect(store.getState().nav.routes).toHaveLength(1);
});

test('a form that took the place of another screen without a slide cannot be swiped away', async () => {
  await Promise.all([loadScreen('SplashScreen'), loadScreen('Tos')]);
  const opened = nav(nav(undefined, { type: 'start' }), navigateTo('ForgotPassword'));
  renderWithStore(<AppNavigator />, { nav: nav(opened, replaceTo('Tos', { transition: { type: 'none' } })) });
  expect(screen.UNSAFE_getAllByType(ScreenStackItem).at(-1)?.props.gestureEnabled).toBe(false);
});

test('on a screen that is there again after a restart, Back does what the screen says', async () => {
  await loadScreen('Tos');
  const opened = nav(nav(undefined, { type: 'start' }), navigateTo('Tos'));
  const { store } = renderWithStore(<AppNavigator />, { nav: opened });
  expect(screen.getByText('Agree')).toBeTruthy();
  act(() => void pressBack());
  expect(store.getState().nav.routes).toHaveLength(2);
});

test('a screen that is covered does not hear of Back', async () => {
  await Promise.all([loadScreen('Tos'), loadScreen('ForgotPassword')]);
  const opened = nav(nav(nav(undefined, { type: 'start' }), navigateTo('Tos')), navigateTo('ForgotPassword'));
  const { store } = renderWithStore(<AppNavigator />, { nav: opened });
  act(() => void pressBack());
  expect(store.getState().nav.routes.map(({ routeName }) => routeName)).toEqual(['SplashScreen', 'Tos']);
});
