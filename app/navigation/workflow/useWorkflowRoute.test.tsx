import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { navigateBack, navigateTo, resetTo } from '@/navigation/actions';
import type { RootState } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAppSelector } from '@/ui/store';
import { workflowEpic } from './epic';
import { Workflow } from './selectors';
import { useWorkflowRoute } from './useWorkflowRoute';

function Screen() {
  useWorkflowRoute();
  return null;
}

/** These screens outlive the app, all others don't. */
const KEPT = ['ExerciseSearch', 'AddExercise'];

const Stack = () =>
  useAppSelector(({ nav }) => nav.routes)
    .filter(({ key }) => KEPT.includes(key))
    .map(({ key }) => (
      <ScreenContext key={key} value={{ key, isCovered: false }}>
        <Screen />
      </ScreenContext>
    ));

function start(state: Partial<RootState> = {}) {
  const { store } = runEpics([workflowEpic], { state: { user: clientAccount, ...state } });
  render(
    <Provider store={store}>
      <Stack />
    </Provider>,
  );
  return {
    go: (...steps: Parameters<typeof store.dispatch>[0][]) => act(() => steps.forEach(store.dispatch)),
    kept: () => Workflow.routeState(store.getState())?.routes.map(({ key }) => key),
    restart: () => {
      const { nav, workflowState } = store.getState();
      screen.unmount();
      return start({ nav, workflowState });
    },
  };
}

test.each([
  ['one that stands alone', ['Units'] as const, undefined],
  ['one within more work', ['ExerciseSearch'] as const, ['Main', 'ExerciseSearch']],
])('%s leaves after a restart what it leaves without one', (_what, [below], left) => {
  for (const isRestarted of [false, true]) {
    let app = start();
    app.go(resetTo('Main'), navigateTo(below));
    app.go(navigateTo('AddExercise'));
    expect(app.kept()).toEqual(['Main', below, 'AddExercise']);
    if (isRestarted) app = app.restart();
    app.go(navigateBack());
    expect(app.kept()).toEqual(left);
    screen.unmount();
  }
});
