import { clientAccount, makeState, trainerAccount, type StateParts } from '@/testing/state';
import { addButtonVisible, menuButtonVisible, tabBarVisible, talkingHeadVisible } from './overlays';
import type { RouteName } from './model';

const on = (...names: RouteName[]): StateParts => ({
  nav: { index: names.length - 1, routes: names.map((routeName) => ({ key: routeName, routeName })) },
});
const tab = (key: string) => ({ index: 0, routes: [{ key, routeName: key }] });
const client = (key: string): StateParts => ({ user: clientAccount, mainScreenNav: { client: tab(key) } });
const trainer = (key: string, allowManageClient: boolean): StateParts => ({
  user: trainerAccount,
  groupSettings: { 1: { permission: { allowManageClient } } },
  mainScreenNav: { trainer: tab(key) },
});

test.each<[string, string, StateParts]>([
  ['a client’s dashboard', 'add menu head bar', { ...client('Dash'), ...on('Main') }],
  ['a client’s messages', 'bar', { ...client('Messenger'), ...on('Main') }],
  ['a workout above the dashboard', 'head', { ...client('Dash'), ...on('Main', 'WorkoutTracker') }],
  ['an open thread', 'bar', { ...client('Dash'), ...on('Main', 'MessengerThread') }],
  ['the set-up before the first main screen', 'bar', { user: clientAccount, ...on('LoginSequence') }],
  ['a trainer’s clients', 'add menu bar', { ...trainer('Clients', true), ...on('TrainerMain') }],
  ['clients that the trainer may not manage', 'menu bar', { ...trainer('Clients', false), ...on('TrainerMain') }],
  ['a trainer’s overview', 'menu bar', { ...trainer('Overview', true), ...on('TrainerMain') }],
  [
    'a client’s attachments',
    'add menu bar',
    {
      ...trainer('Clients', true),
      nav: { index: 0, routes: [{ key: 'Profile', routeName: 'Profile', params: { tab: 'Attachments' } }] },
    },
  ],
])('above %s: %s', (_name, expected, parts) => {
  const state = makeState(parts);
  const shown = {
    add: addButtonVisible(state),
    menu: menuButtonVisible(state),
    head: talkingHeadVisible(state),
    bar: tabBarVisible(state),
  };
  expect(
    Object.entries(shown)
      .flatMap(([name, isShown]) => (isShown ? [name] : []))
      .join(' '),
  ).toBe(expected);
});
