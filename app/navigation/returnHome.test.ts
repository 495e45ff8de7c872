import { buildRootReducer } from '@/root/slices';
import { makeState, trainerAccount } from '@/testing/state';
import type { Route, RouteName } from './model';
import { returnHome } from './returnHome';

const AMARA = 21;
const NORA = 30;

/** Each screen with the client for whom it was opened. */
const open = (...screens: [RouteName, number?][]): Route[] =>
  screens.map(([routeName, clientID], index) => ({ key: String(index), routeName, params: { clientID } }));

const keysOf = (routes: Route[], name: RouteName) =>
  Object.fromEntries(routes.filter(({ routeName }) => routeName === name).map(({ key }) => [key, { form: {} }]));

test.each([
  ['her own account', open(['SessionMain'], ['AddGoal'], ['CustomGoal']), 'SessionMain', undefined],
  [
    "a client's goals, opened above another one's",
    open(['SessionMain'], ['AllGoals', AMARA], ['AllGoals', NORA], ['AddGoal', NORA], ['CustomGoal', NORA]),
    'AllGoals',
    NORA,
  ],
  [
    'the notice that led to the client',
    open(['SessionMain'], ['NotificationCenter'], ['PreviewHabit', NORA], ['QuellorandHabit', NORA]),
    'NotificationCenter',
    undefined,
  ],
  [
    'what was being entered when her goals were opened',
    open(['SessionMain'], ['BodyStats'], ['AllGoals', AMARA], ['QuellorandHabit', AMARA]),
    'BodyStats',
    undefined,
  ],
])('inside the account of one client, a save leads to %s', (_where, routes, name, clientID) => {
  const state = makeState({
    user: trainerAccount,
    session: { userid: AMARA },
    nav: { routes, index: routes.length - 1 },
    workflowState: { byKey: { [trainerAccount.userid]: { screens: keysOf(routes, 'BodyStats') } } },
  });
  const { nav } = buildRootReducer()(state, returnHome(state));
  expect(nav.routes.at(-1)).toMatchObject({ routeName: name, params: { clientID } });
});
