import { createAction } from '@reduxjs/toolkit';
import type { FmsTab } from './model';
import type { Graph } from './series';

/** Opens the graph of one body stat, such as "bodyweight". */
export const openBodystatsGraphByType = createAction<string>('OPEN_BODYSTATS_GRAPH_BY_TYPE');
/** Opens the graph of one movement; "totalscore" is that of their sum. */
export const openFmsGraphByType = createAction('OPEN_FMS_GRAPH_BY_TYPE', (type: string, tab: FmsTab) => ({
  payload: { type, tab },
}));
/** Loads the graph that is open, of this client. */
export const getGraphData = createAction('GET_DATA_GRAPH', (userID: number) => ({ payload: { userID } }));
/** Shows as many months. */
export const saveDateFilter = createAction('DATE_FILTER', (dateFilter: number) => ({ payload: { dateFilter } }));

/** Another graph is open, which begins with three months and no data. */
export const startGraph = createAction('GRAPH_START', (type: string, selectedTab: string) => ({
  payload: { type, selectedTab },
}));
/** Names the graph that is open where other state holds its data. */
export const saveType = createAction('GRAPH_TYPE', (type: string) => ({ payload: { type } }));
export const saveGraphData = createAction<Graph>('GRAPH_DATA');
