import { createAction } from '@reduxjs/toolkit';
import type { MoveRequest } from '@/feature/calendar/actions';
import type { RouteName } from '@/navigation/routeNames';

export const openBodyStats = createAction(
  'OPEN_BODY_STATS',
  (
    id: number,
    date?: string,
    transitionType?: string,
    isNavigatedFromGraph?: boolean,
    userID?: number,
    route?: RouteName,
    isCreatedFromGraph?: boolean,
  ) => ({ payload: { id, date, transitionType, isNavigatedFromGraph, userID, route, isCreatedFromGraph } }),
);
/** A request is under way. */
export const showBodyStatsProgress = createAction('BODYSTATS_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
/** Schedules body stats on each of these days, "YYYY-MM-DD". */
export const addBodyStats = createAction('ADD_BODY_STATS', (dates: string[]) => ({ payload: { dates } }));
/** Opens the body stats of a day, new ones if it has none. */
export const checkDateForBodystats = createAction('CHECK_BODY_STATS_BY_DATE', (date: string) => ({
  payload: { date },
}));
export const deleteBodyStats = createAction('DELETE_BODY_STATS', (id: number, date: string) => ({
  payload: { id, date },
}));
export const moveBodyStats = createAction<MoveRequest>('MOVE_BODY_STATS');
