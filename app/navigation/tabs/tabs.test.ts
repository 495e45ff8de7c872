import { POP_TO_TOP } from '../actions';
import { runEpics } from '@/testing/epics';
import { usageEventEpic } from '@/lifecycle/usageEpic';
import { clientAccount } from '@/testing/state';
import type { RouteName } from '../model';
import { mainScreenNav, openTab } from './actions';
import { tabEpics } from './epics';
import { observe, tabNavigation, type TabEvent } from './events';
import type { ScreenType } from './reducer';

const tabs = (...names: string[]) => ({ index: 0, routes: names.map((name) => ({ key: name, routeName: name })) });
const saved = {
  client: tabs('Dash', 'Plans', 'Calendar'),
  clientSession: tabs('Dash', 'Plans'),
  trainer: tabs('Overview', 'Calendar'),
};
const start = () => runEpics([tabEpics], { state: { mainScreenNav: saved } });

test.each<[string, boolean, ScreenType[]]>([
  ['Calendar', true, ['client']],
  ['Plans', false, ['client', 'clientSession']],
  ['Messenger', true, []],
])('opens %s wherever a client’s screen has it', (name, closePopups, changed) => {
  const { dispatch, types, getState } = start();
  dispatch(openTab(name, closePopups));
  const opened = Object.entries(getState().mainScreenNav).filter(([, state]) => state.index !== 0);
  expect(opened.map(([screenType, state]) => [screenType, state.routes?.[state.index]?.key])).toEqual(
    changed.map((screenType) => [screenType, name]),
  );
  const effects = types().filter((type) => type === POP_TO_TOP || type === 'MAIN_SCREEN_STATE');
  const pops = closePopups ? changed.map(() => POP_TO_TOP) : [];
  expect(effects).toEqual([...pops, ...changed.map(() => 'MAIN_SCREEN_STATE')]);
});

const work = { byKey: { 21: { route: { index: 0, routes: [], isTransitioning: false } } } };
test.each<[string, RouteName[], object, boolean]>([
  ['what only shows something closes', ['Meals', 'ExerciseDetails'], {}, true],
  ['a form stays, whatever lies above it', ['CustomGoal', 'ExerciseDetails'], {}, false],
  ['a thread closes', ['MessengerThread'], {}, true],
  ['a planned workout closes', ['WorkoutTracker'], {}, true],
  ['a workout under way stays', ['WorkoutTracker'], { workflowState: work }, false],
])('when a notification opens a tab, %s', (_what, above, state, closes) => {
  const routes = (['Main', ...above] as const).map((routeName) => ({ key: routeName, routeName }));
  const nav = { index: above.length, routes, isTransitioning: false };
  const { dispatch, getState } = runEpics([tabEpics], {
    state: { user: clientAccount, mainScreenNav: saved, nav, ...state },
  });
  dispatch(openTab('Calendar', true));
  expect(getState().nav.routes).toHaveLength(closes ? 1 : routes.length);
  expect(getState().mainScreenNav.client?.index).toBe(2);
});

test('who observes tabs hears of each change before it is counted', () => {
  const { dispatch, actions, types } = start();
  const heard: [TabEvent, number][] = [];
  const stop = observe('tabNavigation', (event) => void heard.push([event, actions.length]));
  dispatch(mainScreenNav({ ...tabs('Dash', 'Plans'), index: 1 }, 'clientSession'));
  expect(heard).toEqual([[{ routeName: 'Plans', screenType: 'clientSession' }, 1]]);
  expect(types()).toEqual(['MAIN_SCREEN_STATE', 'GET_USER_PROGRAM_FLAG', 'QD_USAGE_THROW_EVENT']);
  stop();
  tabNavigation.navigated({ routeName: 'Dash', screenType: 'client' });
  expect(heard).toHaveLength(1);
});

test.each([
  [12, jest.fn(), 'Type must be a string instead number found'],
  ['tabnavigation', jest.fn(), 'Unknow type tabnavigation. Type must be one of tabNavigation'],
  ['tabNavigation', {}, 'observer must be a function instead object found'],
])('nobody can observe %j with %p', (type, observer, message) => {
  expect(() => observe(type as 'tabNavigation', observer as never)).toThrow(message);
});

test('each tab is counted by its name in words, also when the last count failed', async () => {
  const throwEvent = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(null);
  const { dispatch } = runEpics([tabEpics, usageEventEpic], {
    state: { user: clientAccount },
    services: { QdUsageService: { throwEvent } },
  });
  dispatch(mainScreenNav({ index: 0 }, 'client'));
  await new Promise(setImmediate);
  dispatch(mainScreenNav(tabs('MainPM'), 'clientSession'));
  expect(throwEvent.mock.calls.map((call) => call.slice(0, 3))).toEqual([
    [21, 'menu.', 'ios'],
    [21, 'menu.main pm', 'ios'],
  ]);
});
