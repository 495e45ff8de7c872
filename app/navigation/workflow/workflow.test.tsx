import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Button, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { navigateBack, navigateTo, resetTo } from '@/navigation/actions';
import type { RootState } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { PortalHost } from '@/ui/components/overlay/portal';
import { ScreenContext } from '@/ui/components/screenContext';
import { useAppSelector } from '@/ui/store';
import { useDrawnScreen } from '../focusEvents';
import { updateWorkflowState } from './actions';
import { workflowEpic } from './epic';
import { Workflow } from './selectors';
import { useKept, useKeptForm } from './useKept';
import { useWorkflowRoute } from './useWorkflowRoute';

/** It comes back however it was left. */
function Player() {
  useWorkflowRoute();
  return null;
}

const WEIGHTS = { weight: 'unitWeight', goal: 'unitWeight' } as const;

/** It comes back once something was entered. */
function Form() {
  const [note, setNote] = useKept('note', '');
  const { fields } = useKeptForm({ name: ['Nora'], weight: ['80'], goal: ['70'] }, (texts, change) =>
    convertMeasures(texts, change, WEIGHTS),
  );
  const [isOpen, setOpen] = useKept('isOpen', false);
  return (
    <>
      <Button title="Open or close" onPress={() => setOpen(!isOpen)} />
      <PageModal label="Sheet" visible={isOpen} onRequestClose={() => setOpen(false)}>
        <Sheet />
      </PageModal>
      <TextInput aria-label="Note" value={note} onChangeText={setNote} />
      <TextInput aria-label="Name" value={fields.name.value} onChangeText={fields.name.onChangeText} />
      <TextInput aria-label="Weight" value={fields.weight.value} onChangeText={fields.weight.onChangeText} />
      <TextInput aria-label="Goal" value={fields.goal.value} />
    </>
  );
}

function Sheet() {
  const { fields } = useKeptForm({ name: ['Sheet'] });
  // The screen has one of this name, too.
  const [note, setNote] = useKept('note', 'Sheet');
  return (
    <>
      <TextInput aria-label="In a sheet" value={fields.name.value} onChangeText={fields.name.onChangeText} />
      <TextInput aria-label="Note in a sheet" value={note} onChangeText={setNote} />
    </>
  );
}

const SCREENS: Record<string, () => React.ReactNode> = { Units: Player, ForgotPassword: Form };

function Drawn({ id }: { id: string }) {
  const Content = SCREENS[id];
  useDrawnScreen(id, true);
  return (
    Content && (
      <ScreenContext value={{ key: id, isCovered: false }}>
        <Content />
      </ScreenContext>
    )
  );
}

const Stack = () => useAppSelector(({ nav }) => nav.routes).map(({ key }) => <Drawn key={key} id={key} />);

function start(state: Partial<RootState> = {}) {
  const { store } = runEpics([workflowEpic], { state: { user: clientAccount, ...state } });
  render(
    <Provider store={store}>
      <Stack />
      <PortalHost />
    </Provider>,
  );
  return {
    go: (...steps: Parameters<typeof store.dispatch>[0][]) => act(() => steps.forEach(store.dispatch)),
    common: () => Workflow.state(store.getState()),
    kept: () => Workflow.routeState(store.getState())?.routes.map(({ key }) => key),
    // An error unmounts all, too, and what the app then holds is there after the restart.
    restart: (newState: Partial<RootState> = {}) => {
      screen.unmount();
      const { workflowState } = store.getState();
      return start({ workflowState, nav: Workflow.routeState(store.getState())!, ...newState });
    },
  };
}
const field = (name: string) => screen.getByLabelText(name, { includeHiddenElements: true });

beforeEach(() => void jest.useFakeTimers());

test('a form comes back with what was typed, above the work that it was opened from', () => {
  const first = start();
  first.go(updateWorkflowState({ areGroupsFolded: true }), resetTo('Main'), navigateTo('Units'));
  first.go(navigateTo('ForgotPassword'));
  expect(first.kept()).toEqual(['Main', 'Units']);
  fireEvent.changeText(field('Note'), 'Left knee');
  fireEvent.changeText(field('Name'), 'Amara');
  expect(first.kept()).toEqual(['Main', 'Units', 'ForgotPassword']);

  const next = first.restart();
  expect(field('Note').props.value).toBe('Left knee');
  expect(field('Name').props.value).toBe('Amara');
  next.go(navigateBack());
  expect(next.kept()).toEqual(['Main', 'Units']);
  next.go(navigateTo('ForgotPassword'));
  expect(field('Name').props.value).toBe('Nora');
  next.go(navigateBack(), navigateBack());
  expect([next.kept(), next.common()]).toEqual([undefined, { areGroupsFolded: true }]);
});

test('a form whose entries were taken back does not come back', () => {
  const first = start();
  first.go(resetTo('Main'), navigateTo('Units'), navigateTo('ForgotPassword'));
  fireEvent.changeText(field('Note'), 'Left knee');
  fireEvent.changeText(field('Name'), 'Amara');
  fireEvent.changeText(field('Note'), '');
  expect(first.kept()).toEqual(['Main', 'Units', 'ForgotPassword']);
  fireEvent.changeText(field('Name'), 'Nora');
  expect(first.kept()).toEqual(['Main', 'Units']);
});

test('a stack that an earlier version stored, without what its screens hold, comes back only once', () => {
  const routes = [{ key: 'ForgotPassword', routeName: 'ForgotPassword' } as const];
  const nav = { index: 0, routes, isTransitioning: false };
  const { go, kept } = start({ nav, workflowState: { byKey: { [clientAccount.userid]: { route: nav } } } });
  go(resetTo('Main'));
  expect(kept()).toBeUndefined();
});

test('a weight that was typed before the units changed comes back in the new ones, and no other changes', () => {
  const first = start();
  first.go(resetTo('Main'), navigateTo('ForgotPassword'));
  fireEvent.changeText(field('Weight'), '100');
  const inPounds = { userSettings: { [clientAccount.userid]: { unitWeight: 'lbs' } } as never };
  const next = first.restart(inPounds);
  expect(field('Weight').props.value).toBe('220.46');
  fireEvent.changeText(field('Note'), 'Left knee');
  next.restart(inPounds);
  expect(field('Weight').props.value).toBe('220.46');
  expect(field('Goal').props.value).toBe('70');
});

test('a sheet is open again with what was typed, and leaves nothing once it has closed', () => {
  const first = start();
  first.go(resetTo('Main'), navigateTo('ForgotPassword'));
  const press = () => fireEvent.press(screen.getByText('Open or close'));
  fireEvent.changeText(field('Note'), 'Left knee');
  press();
  expect(field('Note in a sheet').props.value).toBe('Sheet');
  fireEvent.changeText(field('Note in a sheet'), 'Half a note');
  fireEvent.changeText(field('In a sheet'), 'Half');
  fireEvent.changeText(field('Name'), 'Amara');

  const next = first.restart();
  expect(field('In a sheet').props.value).toBe('Half');
  expect(field('Note in a sheet').props.value).toBe('Half a note');
  expect(field('Name').props.value).toBe('Amara');
  press();
  act(() => jest.runAllTimers());
  const last = next.restart();
  expect(field('Note').props.value).toBe('Left knee');
  fireEvent.changeText(field('Note'), '');
  fireEvent.changeText(field('Name'), 'Nora');
  expect(last.kept()).toBeUndefined();
  press();
  expect(field('In a sheet').props.value).toBe('Sheet');
});
