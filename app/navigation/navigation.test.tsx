import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import type { Action } from '@/base/effects/epic';
import { buildRootReducer } from '@/root/slices';
import { Label } from '@/ui/components/Label';
import * as actions from './actions';
import { navbarEvents } from './bar/navbarEvents';
import { ScreenContext } from '@/ui/components/screenContext';
import { navMiddleware, useDrawnScreen, useFocusEvents } from './focusEvents';
import type { NavState } from './model';
import { nav, shouldCloseApp } from './reducer';
import { SlidingView } from './SlidingView';

const { navigateTo } = actions;

/** "Name?param=value&…#key" for each open route. */
const describeStack = ({ routes }: NavState) =>
  routes.map(({ routeName, key, params }) => {
    const shown = Object.entries(params ?? {}).map(
      ([name, value]) => `${name}=${typeof value === 'function' ? 'f' : String(value)}`,
    );
    return routeName + (shown.length > 0 ? `?${shown.join('&')}` : '') + (key === routeName ? '' : `#${key}`);
  });
const withCallback = (title: string) => ({ title, onDone: () => title });
const run = (...steps: Action[]) => steps.reduce(nav, nav(undefined, { type: 'start' }));

test.each<[string, Action[], string[]]>([
  ['a push', [navigateTo('LoginScreen')], ['SplashScreen', 'LoginScreen']],
  [
    'a double tap',
    [navigateTo('Tos', { title: 'a' }), navigateTo('Tos', { title: 'a' })],
    ['SplashScreen', 'Tos?title=a'],
  ],
  [
    'a double tap with callbacks, made anew each time',
    [navigateTo('Tos', withCallback('a')), navigateTo('Tos', withCallback('a'))],
    ['SplashScreen', 'Tos?title=a&onDone=f'],
  ],
  [
    'a double tap for a client’s screen, whose client those above it show as well',
    [navigateTo('AllGoals', { clientID: 7 }), navigateTo('FitnessGoal'), navigateTo('FitnessGoal')],
    ['SplashScreen', 'AllGoals?clientID=7', 'FitnessGoal?clientID=7'],
  ],
  [
    'screens of one kind, for two clients and with work between',
    [
      navigateTo('AllGoals', { clientID: 7 }),
      navigateTo('FitnessGoal'),
      navigateTo('AllGoals', { clientID: 8 }),
      navigateTo('FitnessGoal'),
    ],
    [
      'SplashScreen',
      'AllGoals?clientID=7',
      'FitnessGoal?clientID=7',
      'AllGoals?clientID=8#AllGoals#2',
      'FitnessGoal?clientID=8#FitnessGoal#2',
    ],
  ],
  [
    'a way back to the nearest of a kind',
    [
      navigateTo('Tos', { title: 'a' }),
      navigateTo('Tos', { title: 'b' }),
      navigateTo('LoginScreen'),
      actions.backTo('Tos'),
    ],
    ['SplashScreen', 'Tos?title=a', 'Tos?title=b#Tos#2'],
  ],
  [
    'a replacement by a screen that is open further down',
    [navigateTo('Tos', { title: 'a' }), navigateTo('LoginScreen'), actions.replaceTo('Tos', { title: 'b' })],
    ['SplashScreen', 'Tos?title=a', 'Tos?title=b#Tos#2'],
  ],
  [
    'a reset to the screen on top',
    [navigateTo('LoginScreen'), actions.resetTo('LoginScreen')],
    ['SplashScreen', 'LoginScreen'],
  ],
  ['a reset', [navigateTo('LoginScreen'), actions.resetTo('Tos')], ['Tos']],
  ['a replacement', [navigateTo('LoginScreen'), actions.replaceTo('Tos')], ['SplashScreen', 'Tos']],
  [
    'a replacement further down',
    [navigateTo('LoginScreen'), actions.replaceWith({ routeName: 'Main', replaceIndex: 0 })],
    ['Main', 'LoginScreen'],
  ],
  ['a way back', [navigateTo('LoginScreen'), actions.navigateBack()], ['SplashScreen']],
  ['a way back from the last screen', [actions.navigateBack()], ['SplashScreen']],
  [
    'a way back to a screen',
    [navigateTo('LoginScreen'), navigateTo('ForgotPassword'), navigateTo('Tos'), actions.backTo('LoginScreen')],
    ['SplashScreen', 'LoginScreen'],
  ],
  [
    'a way back to a screen that is not open',
    [navigateTo('LoginScreen'), actions.backTo('Tos')],
    ['SplashScreen', 'LoginScreen'],
  ],
  ['a way to the bottom', [navigateTo('LoginScreen'), navigateTo('Tos'), actions.popToTop()], ['SplashScreen']],
  ['a cleared history', [navigateTo('LoginScreen'), navigateTo('Tos'), actions.clearHistoryRoute()], ['Tos']],
  [
    'new params',
    [
      navigateTo('Tos', { title: 'a', fromResume: true }),
      navigateTo('LoginScreen'),
      actions.setParams('Tos', { title: 'b' }),
    ],
    ['SplashScreen', 'Tos?title=b&fromResume=true', 'LoginScreen'],
  ],
  ['a restored stack', [navigateTo('LoginScreen'), actions.restoreTo(run(navigateTo('Tos')))], ['SplashScreen', 'Tos']],
  ['a swipe back', [navigateTo('LoginScreen'), navigateTo('Tos'), actions.cardClosed('LoginScreen')], ['SplashScreen']],
])('%s', (_name, steps, expected) => {
  const state = run(...steps);
  expect(describeStack(state)).toEqual(expected);
  expect(state.index).toBe(expected.length - 1);
  expect(shouldCloseApp(state)).toBe(expected.length === 1);
});

test('a name that leads nowhere changes nothing', () =>
  expect(describeStack(run(navigateTo('Nowhere' as 'AllGoals')))).toEqual(['SplashScreen']));

test('nobody gets back behind a main screen, not even while it comes in', () =>
  expect(shouldCloseApp(run(navigateTo('Main', { clearRoutesAfterNavigation: true })))).toBe(true));

test('whether a screen can be swiped back is what its last opening said', () => {
  const canSwipe = (...steps: Action[]) => run(...steps).gesturesEnabled?.Tos;
  const upwards = navigateTo('Tos', { transition: { type: 'slideVertical' } });
  expect(canSwipe(upwards)).toBe(false);
  expect(canSwipe(navigateTo('Tos', { transition: { type: 'fade', disableGesture: true } }))).toBe(false);
  expect(canSwipe(upwards, actions.navigateBack(), navigateTo('Tos'))).toBe(true);
});

describe('focus events', () => {
  const heard: string[] = [];
  const Content = ({ name }: { name: string }) => {
    useFocusEvents(({ type }) => void heard.push(`${name} ${type}`));
    return <Label>{name}</Label>;
  };
  /** As a screen whose code may not be there yet. */
  const Screen = ({ name, isLoaded }: { name: string; isLoaded: boolean }) => {
    useDrawnScreen(name, isLoaded);
    return <ScreenContext value={{ key: name, isCovered: false }}>{isLoaded && <Content name={name} />}</ScreenContext>;
  };

  test('reach the screens in order, also one that was drawn late', () => {
    const store = createStore(buildRootReducer(), applyMiddleware(navMiddleware));
    const screens = (isLoaded: boolean) => (
      <Provider store={store}>
        <Screen name="SplashScreen" isLoaded />
        <Screen name="Tos" isLoaded={isLoaded} />
      </Provider>
    );
    const dispatch = (action: Action) => act(() => void store.dispatch(action));
    render(screens(false));
    dispatch(navigateTo('Tos'));
    expect(heard.splice(0)).toEqual(['SplashScreen willBlur']);
    dispatch(actions.transitionEnded());
    expect(heard.splice(0)).toEqual(['SplashScreen didBlur']);
    screen.rerender(screens(true));
    expect(heard.splice(0)).toEqual(['Tos willFocus', 'Tos didFocus']);
    dispatch(actions.navigateBack());
    dispatch(actions.transitionEnded());
    expect(heard).toEqual(['Tos willBlur', 'SplashScreen willFocus', 'Tos didBlur', 'SplashScreen didFocus']);
  });
});

test('the app makes room for the account menu, and comes back', () => {
  jest.useFakeTimers();
  render(
    <SlidingView>
      <Label>App</Label>
    </SlidingView>,
  );
  const offset = () => StyleSheet.flatten(screen.root.props.style).transform?.[0].translateX ?? 0;
  const toggle = (time: number) =>
    act(() => {
      navbarEvents.showSwitchIntoMenu();
      jest.advanceTimersByTime(time);
    });
  toggle(300);
  expect(offset()).toBe(286);
  toggle(100);
  toggle(300);
  expect(offset()).toBe(286);
  toggle(300);
  expect(offset()).toBe(0);
  jest.useRealTimers();
});
