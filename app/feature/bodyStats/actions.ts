import { createAction } from '@reduxjs/toolkit';
import type { RouteName } from '../../navigation/routeNames';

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
