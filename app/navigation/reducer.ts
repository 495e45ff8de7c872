import type { Action } from '@/base/effects/epic';
import { isDeepEqual } from '@/core/isDeepEqual';
import * as actions from './actions';
import { above, type NavState, type Route } from './model';
import { findScreen } from './routes';

const initial: NavState = {
  index: 0,
  routes: [{ key: 'SplashScreen', routeName: 'SplashScreen' }],
  isTransitioning: false,
};

/** Callbacks are made anew for each tap, and who says nothing of a client means the one whose screen this is. */
const comparable = ({ params }: Partial<Route>, clientID: number | undefined) =>
  Object.fromEntries(
    Object.entries({ ...params, clientID: params?.clientID || clientID }).filter(
      ([, value]) => value !== undefined && typeof value !== 'function',
    ),
  );

/** A double tap asks twice for the screen that already stands on top. */
function isRepeated({ routes }: NavState, action: Action): boolean {
  if (!action.type.startsWith(actions.NAVIGATION_PREFIX) || actions.navigateBack.match(action)) return false;
  const asked = action.payload as Partial<Route> | undefined;
  const top = routes.at(-1);
  if (asked?.routeName === undefined || asked.routeName !== top?.routeName) return false;
  const clientID = top.params?.clientID;
  return isDeepEqual(comparable(asked, clientID), comparable(top, clientID));
}

/** Keeps the first routes of the stack, the last of them visible. */
const keep = (nav: NavState, count: number, isTransitioning: boolean): NavState =>
  count === nav.routes.length ? nav : { ...nav, routes: nav.routes.slice(0, count), index: count - 1, isTransitioning };

/** Nothing closes for it: what lies below may be another client's, or unfinished. `backTo` returns to what is open. */
function push(nav: NavState, route: Route): NavState {
  if (!findScreen(route.routeName)) return nav;
  const transition = route.params?.transition;
  const canSwipe = transition?.type !== 'slideVertical' && transition?.disableGesture !== true;
  return {
    ...nav,
    gesturesEnabled: { ...nav.gesturesEnabled, [route.routeName]: canSwipe },
    routes: [...nav.routes, above(nav.routes, route)],
    index: nav.routes.length,
    isTransitioning: true,
  };
}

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
    return { ...state, routes: [...below, above(below, action.payload)], immediate: true };
  }
  if (actions.replaceWith.match(action)) {
    const { replaceIndex = state.index, ...route } = action.payload;
    const others = state.routes.filter((_, i) => i !== replaceIndex);
    const replacing = above(state.routes.slice(0, replaceIndex), route, others);
    return { ...state, routes: state.routes.map((open, i) => (i === replaceIndex ? replacing : open)) };
  }
  if (actions.resetTo.match(action)) return { ...state, routes: [action.payload], index: 0, isTransitioning: false };
  if (actions.popToTop.match(action)) return keep(state, 1, true);
  if (actions.navigateBack.match(action)) return keep(state, Math.max(state.routes.length - 1, 1), true);
  if (actions.restoreTo.match(action)) return action.payload;
  if (actions.backTo.match(action)) {
    const position = state.routes.findLastIndex(({ routeName }) => routeName === action.payload.route);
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
