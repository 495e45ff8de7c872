import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import type { Action } from '@/base/effects/epic';
import { clearData } from '@/core/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { pressBack } from '@/platform/backButton/index.scripted';
import { ScreenContext } from '@/ui/components/screenContext';
import { runEpics } from '@/testing/epics';
import type { StateParts } from '@/testing/state';
import { guideEpic } from './epics';
import { useShowGuide } from './guideEvents';
import { GUIDE_TIMELINE_SWIPE_ITEM, GUIDE_WORKOUT_BUILDER, GUIDE_WORKOUT_TRACKER } from './model';
import { GuidePopover } from './ui/GuidePopover';

function start(state: StateParts) {
  jest.useFakeTimers();
  const app = runEpics([guideEpic], { state });
  const { rerender } = render(<App store={app.store} />);
  return { ...app, setScreen: (key: string) => rerender(<App store={app.store} screen={key} />) };
}
type ShowGuide = ReturnType<typeof useShowGuide>;
let showGuide: ShowGuide;
function Screen() {
  const show = useShowGuide();
  useEffect(() => {
    showGuide = show;
  });
  return null;
}
const App = ({ store, screen: key = 'SplashScreen' }: { store: Store; screen?: string }) => (
  <Provider store={store}>
    <ScreenContext value={{ key, isCovered: false }}>
      <Screen />
    </ScreenContext>
    <GuidePopover />
  </Provider>
);
const ask = (...request: Parameters<ShowGuide>) =>
  act(() => {
    showGuide(...request);
    jest.runAllTimers();
  });
/** The bubble on screen tells its size, which opens it. */
const press = (label: string) => {
  fireEvent(screen.getByText(label), 'layout', { nativeEvent: { layout: { width: 273, height: 90 } } });
  fireEvent.press(screen.getByText(label));
  act(() => jest.runAllTimers());
};

test('a guide is seen when its last bubble is closed, also after a sign-out, but not by another user', () => {
  const app = start({ user: { userid: 1 }, session: { userid: 21 } });
  ask({ name: GUIDE_WORKOUT_TRACKER });
  press('Next');
  expect(app.getState().guide).toEqual({});
  press('Got it!');
  expect(app.getState().guide).toEqual({ 1: { workoutTracker: false } });
  act(() => void app.dispatch(clearData()));
  expect(app.getState().guide).toEqual({ 1: { workoutTracker: false } });
  screen.unmount();

  start({ user: { userid: 1 }, guide: app.getState().guide });
  ask({ name: GUIDE_WORKOUT_TRACKER });
  expect(screen.queryByText('Next')).toBeNull();
  screen.unmount();

  start({ user: { userid: 2 }, guide: app.getState().guide });
  ask({ name: GUIDE_WORKOUT_TRACKER });
  expect(screen.getByText('Next')).toBeTruthy();
});

test('guides wait for each other, each is taken once in a run, and the back button closes them, too', () => {
  const app = start({ user: { userid: 1 } });
  const calls: string[] = [];
  const config = { onOpen: () => void calls.push('open'), onClose: () => void calls.push('close') };
  ask({ name: GUIDE_TIMELINE_SWIPE_ITEM, config });
  ask({ name: GUIDE_WORKOUT_BUILDER });
  ask({ name: GUIDE_TIMELINE_SWIPE_ITEM, config });
  expect(screen.getByText('Swipe left to reveal more options')).toBeTruthy();
  press('Got it!');
  expect(calls).toEqual(['open', 'close']);
  expect(app.getState().guide).toEqual({ 1: { timelineSwipeItem: false } });
  expect(screen.getByText(/rearrange exercises/)).toBeTruthy();
  act(() => {
    expect(pressBack()).toBe(true);
    jest.runAllTimers();
  });
  expect(screen.queryByText('Got it!')).toBeNull();
});

test('a hint shows with the screen that asked for it alone, and goes with that', () => {
  const { dispatch, setScreen } = start({ user: { userid: 1 } });
  const isShown = () => screen.queryByText(/^(Next|Got it!)$/) !== null;
  const go = (action: Action) => act(() => void dispatch(action));
  go(navigateTo('WorkoutBuilder', {} as never));
  setScreen('WorkoutBuilder');
  go(navigateTo('Units'));
  ask({ name: GUIDE_WORKOUT_BUILDER });
  expect(isShown()).toBe(false);
  go(navigateBack());
  expect(isShown()).toBe(true);
  go(navigateBack());
  expect(isShown()).toBe(false);
  ask({ name: GUIDE_WORKOUT_TRACKER });
  expect(isShown()).toBe(false);
});
