import { createAction } from '@reduxjs/toolkit';
import type { NavState, ParamsOf, Route, RouteName, RouteParams } from './model';

export const NAVIGATION_PREFIX = 'QDNavigation@';
export const NAVIGATE_TO = 'QDNavigation@NAVIGATE_TO_ROUTE';
export const REPLACE_TO = 'QDNavigation@REPLACE_TO_ROUTE';
export const REPLACE_WITH = 'QDNavigation@REPLACE_WITH_ROUTE';
export const RESET_TO = 'QDNavigation@RESET_TO_ROUTE';
export const POP_TO_TOP = 'QDNavigation@POP_TO_TOP';
export const NAVIGATE_BACK = 'QDNavigation@NAVIGATE_BACK';
export const RESTORE_STATE = 'QDNavigation@NAVIGATE_RESTORE';
export const NAVIGATE_BACK_TO = 'QDNavigation@BACK_TO';
export const CLEAR_HISTORY_ROUTE = 'QDNavigation@CLEAR_HISTORY_ROUTE';
export const SET_PARAMS = 'QDNavigation@SET_PARAMS';

/** A route's name, its params (which may be left out where none is needed) and a key of its own. */
type Destination = {
  [Name in RouteName]: object extends RouteParams[Name]
    ? [routeName: Name, params?: ParamsOf<Name>, key?: string]
    : [routeName: Name, params: ParamsOf<Name>, key?: string];
}[RouteName];

const toRoute = (...[routeName, params, key = routeName]: Destination) => ({
  payload: { routeName, params, key } as Route,
});
const toOptionalRoute = (...[routeName, params, key]: Destination | []) => ({
  payload: { routeName, params, key } as Partial<Route>,
});

export const navigateTo = createAction(NAVIGATE_TO, toRoute);
/** The top route gives way without a transition. */
export const replaceTo = createAction(REPLACE_TO, toRoute);
export const replaceWith = createAction(
  REPLACE_WITH,
  ({ key, ...rest }: Omit<Route, 'key'> & { key?: string; replaceIndex?: number }) => ({
    payload: { ...rest, key: key ?? rest.routeName },
  }),
);
export const resetTo = createAction(RESET_TO, toRoute);
export const popToTop = createAction(POP_TO_TOP, toOptionalRoute);
export const navigateBack = createAction(NAVIGATE_BACK);
export const restoreTo = createAction<NavState>(RESTORE_STATE);
export const backTo = createAction(NAVIGATE_BACK_TO, (route: RouteName) => ({ payload: { route } }));
/** Only the visible route remains. */
export const clearHistoryRoute = createAction(CLEAR_HISTORY_ROUTE, toOptionalRoute);
export const setParams = createAction(SET_PARAMS, (key: string, params: Record<string, unknown>) => ({
  payload: { key, params },
}));

/** From the stack view itself. */
export const cardClosed = createAction<string>('Stack/CARD_CLOSED');
export const transitionEnded = createAction('Stack/TRANSITION_ENDED');
