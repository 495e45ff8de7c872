import type { Action } from '@/base/effects/epic';
import { isDeepEqual } from '@/core/isDeepEqual';
import * as actions from './actions';
import type { NavState, Route } from './model';
import { findScreen } from './routes';

const initial: NavState = {
  index: 0,
  routes: [{ key: 'SplashScreen', routeName: 'SplashScreen' }],
  isTransitioning: false,
};

const withoutFunctions = (params: object = {}) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => typeof value !== 'function'));

/** A double tap asks twice for the screen that already stands on top; one with another key is another screen. Callbacks are made anew for each tap. */
function isRepeated({ routes }: NavState, action: Action): boolean {
  if (!action.type.startsWith(actions.NAVIGATION_PREFIX) || actions.navigateBack.match(action)) return false;
  const asked = action.payload as Partial<Route> | undefined;
  const top = routes.at(-1);
  return (
    asked?.routeName !== undefined &&
    asked.routeName === top?.routeName &&
    (asked.key ?? top.key) === top.key &&
    isDeepEqual(withoutFunctions(asked.params), withoutFunctions(top.params))
  );
}

/** Keeps the first routes of the stack, the last of them visible. */
const keep = (nav: NavState, count: number, isTransitioning: boolean): NavState =>
  count === nav.routes.length ? nav : { ...nav, routes: nav.routes.slice(0, count), index: count - 1, isTransitioning };

/** A screen shows the data of the client for whom it was opened, or of whoever the one below it shows. */
function inherit(below: Route | undefined, route: Route): Route {
  const clientID = route.params?.clientID || below?.params?.clientID;
  return clientID ? { ...route, params: { ...route.params, clientID } } : route;
}

function push(nav: NavState, asked: Route): NavState {
  const route = inherit(nav.routes.at(-1), asked);
  if (!findScreen(route.routeName)) return nav;
  const transition = route.params?.transition;
  const canSwipe = transition?.type !== 'slideVertical' && transition?.disableGesture !== true;
  const next = { ...nav, gesturesEnabled: { ...nav.gesturesEnabled, [route.routeName]: canSwipe } };
  const position = nav.routes.findIndex(({ key }) => key === route.key);
  if (position === -1) {
    return { ...next, routes: [...nav.routes, route], index: nav.routes.length, isTransitioning: true };
  }
  // The route is open already: those above it close, and it hears the new params.
  const returned = { ...nav.routes[position], ...route, params: { ...nav.routes[position]?.params, ...route.params } };
  const isTop = position === nav.routes.length - 1;
  return { ...next, routes: [...nav.routes.slice(0, position), returned], index: position, isTransitioning: !isTop };
}

const replaceAt = (nav: NavState, position: number, route: Route): Route[] =>
  nav.routes.map((current, i) => (i === position ? route : current));

/** A screen that closes and opens again is another one: its key is the same, its number is not. */
function countOpening(nav: NavState): NavState {
  const opening = (nav.openings ?? 0) + 1;
  const top = nav.routes.length - 1;
  return {
    ...nav,
    openings: opening,
    routes: nav.routes.map((route, i) => (i === top ? { ...route, opening } : route)),
  };
}

export function nav(state: NavState = initial, action: Action): NavState {
  const next = isRepeated(state, action) ? state : change(state, action);
  const isOpening = actions.navigateTo.match(action) || actions.replaceTo.match(action);
  return isOpening && next !== state ? countOpening(next) : next;
}

function change(state: NavState, action: Action): NavState {
  if (actions.navigateTo.match(action)) return push(state, action.payload);
  if (actions.replaceTo.match(action)) {
    const below = state.routes.slice(0, state.index);
    return { ...state, routes: [...below, inherit(below.at(-1), action.payload)], immediate: true };
  }
  if (actions.replaceWith.match(action)) {
    const { replaceIndex = state.index, ...route } = action.payload;
    return { ...state, routes: replaceAt(state, replaceIndex, inherit(state.routes[replaceIndex - 1], route)) };
  }
  if (actions.resetTo.match(action)) return { ...state, routes: [action.payload], index: 0, isTransitioning: false };
  if (actions.popToTop.match(action)) return keep(state, 1, true);
  if (actions.navigateBack.match(action)) return keep(state, Math.max(state.routes.length - 1, 1), true);
  if (actions.restoreTo.match(action)) return action.payload;
  if (actions.backTo.match(action)) {
    const position = state.routes.findIndex(({ routeName }) => routeName === action.payload.route);
    return position === -1 ? state : keep(state, position + 1, true);
  }
  if (actions.clearHistoryRoute.match(action)) {
    return { ...state, routes: state.routes.slice(state.index, state.index + 1), index: 0, isTransitioning: false };
  }
  if (actions.setParams.match(action)) {
    const { key, params } = action.payload;
    const routes = state.routes.map((route) =>
      route.key === key ? { ...route, params: { ...route.params, ...params } } : route,
    );
    return { ...state, routes };
  }
  if (actions.cardClosed.match(action)) {
    const position = state.routes.findIndex(({ key }) => key === action.payload);
    return position < 1 ? state : keep(state, position, false);
  }
  if (actions.transitionEnded.match(action))
    return state.isTransitioning ? { ...state, isTransitioning: false } : state;
  return state;
}

/** Android's back button leaves the app from here. Those below a main screen that is on its way in are gone already. */
export const shouldCloseApp = ({ index, routes }: NavState) =>
  index === 0 || routes[index]?.params?.clearRoutesAfterNavigation === true;
