import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Action } from '@/base/effects/epic';
import { storeUserSessionCount } from '@/lifecycle/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { tabNavigation } from '@/navigation/tabs/events';
import { PortalHost } from '@/ui/components/overlay/portal';
import { renderWithStore } from '@/testing/render';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { showBusy } from '@/base/busy/actions';
import { busyCalendar } from '@/feature/calendar/model';
import { calendarData, refreshCalendar, refreshDownCalendar, refreshUpCalendar } from '@/feature/calendar/actions';
import { openNullNutrition, openNutrition } from '@/feature/nutrition/actions';
import { saveSessionUser } from '@/base/session/actions';
import {
  dashboardProgressAccomplishmentsReplace,
  fetchClientDashData,
  getMyAccomplishments,
  refreshDailyNutritionUp,
  refreshDashboard,
  setDashConfigration,
} from '../actions';
import { busyAchievements, busyFood, keyOfMeasure, type MeasureKind, type TileKind, type TileRecord } from '../model';
import ClientDashboard from './ClientDashboard';
import { MyProgress } from './myProgress/MyProgress';
import { ProgressTile } from './myProgress/ProgressTile';
import { ThingsToDo } from './thingsToDo/ThingsToDo';

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-03-12T10:00:00') }));
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/** Charts, rings and the editor load their code when they are first drawn. */
const settle = () => act(async () => {});
const heading = () => screen.getByRole('heading');

const run = { id: 5, type: 'cardio', status: 'scheduled', title: 'Run' } as const;
const food = { id: 6, type: 'nutrition', status: 'tracked', title: 'Daily Nutrition' } as const;
const drawDay = (goal: object | null, startDate: string, eaten: { nutrition?: [] } = { nutrition: [] }) =>
  renderWithStore(<ThingsToDo isFocused />, {
    user: clientAccount,
    calendar: { data: [{ date: '2026-03-12', items: [run, food] }], loaded: [], startDate, endDate: '2026-04-12' },
    clientDashboard: { todo: { ...eaten, goal } },
  });

test('the day shows its food goal in place of its food, and asks for another week near the end of what is loaded', async () => {
  const { actions, store } = drawDay({ caloricGoal: 2000 }, '2026-03-02');
  await settle();
  expect(screen.getByText('Run')).toBeVisible();
  expect(screen.queryByText('Daily Nutrition')).toBeNull();
  press(/^Hit your daily nutrition goal/);
  expect(actions).toEqual([openNullNutrition({ date: '2026-03-12', openVertical: true })]);

  // Ten days and ten hours lie before this one, but not before the next.
  press('Previous day');
  expect(actions).toHaveLength(1);
  expect(heading()).toHaveTextContent('THINGS TO DO YESTERDAY');
  press('Previous day');
  expect(actions.slice(1)).toEqual([refreshUpCalendar(), refreshDailyNutritionUp()]);
  expect(heading()).toHaveTextContent('THINGS TO DO');

  act(() => void store.dispatch(storeUserSessionCount(21)));
  expect(heading()).toHaveTextContent('THINGS TO DO TODAY');
});

test('at midnight the day that shows is yesterday', () => {
  drawDay(null, '2026-03-02');
  act(() => jest.advanceTimersByTime(14 * 3600_000));
  expect(heading()).toHaveTextContent('THINGS TO DO YESTERDAY');
});

test('a day whose food is still loading does not open as one without food', async () => {
  const { actions, store } = drawDay({ caloricGoal: 2000 }, '2026-03-02');
  await settle();
  act(() => void store.dispatch(showBusy(busyFood(21), 2, true)));
  press(/^Hit your daily nutrition goal/);
  expect(actions.at(-1)).toEqual(openNutrition({ date: '2026-03-12', openVertical: true }));
});

test('nor does one whose food has not come since the start', async () => {
  const { actions } = drawDay({ caloricGoal: 2000 }, '2026-03-02', {});
  await settle();
  press(/^Hit your daily nutrition goal/);
  expect(actions).toEqual([openNutrition({ date: '2026-03-12', openVertical: true })]);
});

test('who goes on faster than the weeks come gets one after the other', () => {
  const { actions, store } = drawDay(null, '2026-03-02');
  act(() => void store.dispatch(calendarData([], '2026-03-02', '2026-03-15')));
  actions.length = 0;
  for (let day = 13; day <= 23; day++) press('Next day');
  actions.length = 0;
  act(() => void store.dispatch(calendarData([], '2026-03-02', '2026-03-22')));
  expect(actions.slice(1)).toEqual([refreshDownCalendar()]);
  act(() => void store.dispatch(calendarData([], '2026-03-02', '2026-03-29')));
  expect(actions.slice(3)).toEqual([]);
});

test('without a food goal the food is one of the things, and a free day says so', () => {
  const { actions } = drawDay(null, '2026-03-09');
  expect(screen.getByText('Daily Nutrition')).toBeVisible();
  press('Next day');
  expect(screen.getByText('Nothing Scheduled')).toBeVisible();
  press('Previous day');
  expect(actions).toEqual([refreshUpCalendar()]);
});

test('what is stored of the day shows at once, in its place; a day is called free only when all is known', () => {
  const run12 = [{ date: '2026-03-12', items: [run] }];
  const stored = { user: clientAccount, calendar: { data: run12 } };
  const todo = { nutrition: [], goal: null };
  renderWithStore(<ThingsToDo isFocused />, { ...stored, clientDashboard: { todo } });
  expect(screen.getByText('Run')).toBeVisible();
  screen.unmount();

  const { store } = renderWithStore(<ThingsToDo isFocused />, stored);
  // A food goal may still come above it.
  expect(screen.queryByText('Run')).toBeNull();
  const dispatch = (action: Action) => act(() => void store.dispatch(action));
  const isFree = () => screen.queryByText('Nothing Scheduled') !== null;

  press('Next day');
  expect(isFree()).toBe(false);
  dispatch(showBusy(busyCalendar(21), 1, true));
  dispatch(showBusy(busyFood(21), 2, true));
  // It failed: there may be a food goal or none.
  dispatch(showBusy(busyFood(21), 2, false));
  expect(isFree()).toBe(false);
  dispatch(calendarData(run12, '2026-03-02', '2026-03-29', true));
  expect(isFree()).toBe(true);
});

test('a day that was not loaded is asked for; when that fails, too, it is told, also below a food goal', async () => {
  const todo = { nutrition: [], goal: { caloricGoal: 2000 } };
  const { store, actions } = renderWithStore(<ThingsToDo isFocused />, {
    user: clientAccount,
    clientDashboard: { todo },
  });
  await settle();
  act(() => jest.advanceTimersByTime(3000));
  expect(actions).toEqual([refreshCalendar()]);
  for (const isBusy of [true, false]) act(() => void store.dispatch(showBusy(busyCalendar(21), 1, isBusy)));
  press('RETRY');
  expect(actions.at(-1)).toEqual(refreshCalendar());
});

const graphData = [{ x: 0, y: 1 }];
test.each<[kind: MeasureKind, tile: TileRecord, text: string]>([
  ['sleep', { type: 'sleep', value: 27000, unit: 'hrs' }, '7 hrs 30 min'],
  ['sleep', { type: 'sleep', value: 3600 }, '1 hr'],
  ['sleep', { type: 'sleep', value: 3540 }, '59 min'],
  ['bloodPressure', { type: 'bloodPressure', value: 120, additionalValue: 80, unit: 'mmHg' }, '120/80 mmHg'],
  ['bloodPressure', { type: 'bloodPressure', value: 120, additionalValue: 0, unit: 'mmHg' }, '120 mmHg'],
  ['steps', { value: 8612, unit: 'steps' }, '8,612 steps'],
])('%s of %j read "%s"', async (kind, tile, text) => {
  const progress = { [keyOfMeasure(kind)]: { ...tile, graphData } } as never;
  renderWithStore(<ProgressTile kind={kind} size={{ width: 175, height: 148 }} />, { clientDashboard: { progress } });
  await settle();
  expect(screen.getByRole('button')).toHaveTextContent(new RegExp(`${text}\\s*$`));
});

const choice = (...kinds: TileKind[]): StateParts => ({
  user: clientAccount,
  clientDashboard: { configuration: { tiles: kinds.map((type) => ({ type })), isKnown: true } },
});
async function edit(direction: 'up' | 'down', tile: string, button: string) {
  press('Choose tiles');
  await settle();
  fireEvent(screen.getByRole('button', { name: `Move ${tile}` }), 'accessibilityAction', {
    nativeEvent: { actionName: direction },
  });
  press(button);
  act(() => jest.advanceTimersByTime(300));
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
}

test('a tile that was dragged away is saved and counted; a cancelled change is forgotten', async () => {
  const { actions } = renderWithStore(
    <>
      <MyProgress />
      <PortalHost />
    </>,
    choice('sleep', 'steps'),
  );
  await edit('down', 'Steps', 'Cancel');
  await edit('down', 'Steps', 'Save');
  const [opened] = actions;
  expect(actions).toEqual([
    opened,
    opened,
    qdUsageThrowEvent('configTiles.step.off'),
    setDashConfigration([{ type: 'sleep' }]),
  ]);
});

test('who has chosen no tile is led to the choice; before the choice is known nothing is said', () => {
  renderWithStore(<MyProgress />, choice());
  expect(screen.getByText('No Progress Tiles Selected')).toBeVisible();
  screen.unmount();
  renderWithStore(<MyProgress />, { user: clientAccount });
  expect(screen.queryByText('No Progress Tiles Selected')).toBeNull();
});

test('a trainer who goes on to another client gets the whole dashboard of that one', async () => {
  const { actions, store } = renderWithStore(<ClientDashboard />, { user: trainerAccount, session: { userid: 21 } });
  await settle();
  act(() => void store.dispatch(saveSessionUser(22, 'client')));
  expect(actions.filter(fetchClientDashData.match)).toHaveLength(2);
});

test('a client is told of missing achievements only when the service says that there are none', async () => {
  const { actions, store } = renderWithStore(<ClientDashboard />, { user: clientAccount });
  act(() => jest.runOnlyPendingTimers());
  await settle();
  const dispatch = (action: Action) => act(() => void store.dispatch(action));
  const isEmpty = () => screen.queryByText('No Personal Bests or Goal Hit Yet') !== null;
  dispatch(showBusy(busyAchievements(21, 'first'), 1, true));
  dispatch(showBusy(busyAchievements(21, 'first'), 1, false));
  expect(isEmpty()).toBe(false);
  press('RETRY');
  expect(actions.at(-1)).toEqual(getMyAccomplishments());
  dispatch(dashboardProgressAccomplishmentsReplace([]));
  expect(isEmpty()).toBe(true);
});

test('the dashboard loads once at a start, and again for whoever comes back to it', async () => {
  const { actions } = renderWithStore(<ClientDashboard />, { user: clientAccount });
  await settle();
  const open = (routeName?: string) => act(() => tabNavigation.navigated({ routeName, screenType: 'client' }));
  open();
  open('Dash');
  expect(actions.filter(fetchClientDashData.match)).toHaveLength(1);
  expect(actions.filter(refreshDashboard.match)).toEqual([]);
  open('Calendar');
  open('Dash');
  expect(actions.filter(refreshDashboard.match)).toHaveLength(1);
});
