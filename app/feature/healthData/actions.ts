import { createAction } from '@reduxjs/toolkit';
import type { DayMap } from './days';
import type { Period } from './periods';

export const disconnectHealthKit = createAction('HEALTH_DATA_DISCONNECT_HEALTH_KIT');

export const checkDevicesConnectivity = createAction('HEALTH_DATA_CHECK_DEVICES_CONNECTIVITY');
/** Starts the waiting uploads again, those that an earlier run of the app left under way among them. */
export const relaunchHealthDataQueue = createAction('HEALTH_DATA_QUEUE_RELAUNCH');
/** Opens the graph of a kind, such as "step". */
export const openHealthDataGraph = createAction('OPEN_HEALTH_DATA_GRAPH', (type: string) => ({ payload: { type } }));
/** Loads the days of the open graph around this one, "YYYY-MM-DD". */
export const getHealthDataByGraphTypeAndEndDate = createAction(
  'GET_HEALTH_DATA_BY_TYPE_AND_END_DATE',
  (graphType: string, date: string, monthDuration?: number) => ({ payload: { graphType, date, monthDuration } }),
);

export interface ManualEntry {
  /** The client in view, unless it is given. */
  userID?: number;
  type: string;
  /** "YYYY-MM-DD" */
  date: string;
  source: string;
  /** Figures by their names; of sleep its start and end, in UTC. */
  data: Record<string, number | string>;
}
/** Saves what was entered by hand. */
export const addManualHealthData = createAction<ManualEntry>('HEALTH_DATA_MANUAL_ADD');
export const addHealthDataProgress = createAction('ADD_HEALTH_DATA_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
/** The service has new data of this kind: days that were loaded before may be out of date. */
export const healthDataSaved = createAction('HEALTH_DATA_SAVED', (type: string) => ({ payload: { type } }));

/** Shows as many months of the open graph, up to today. */
export const saveDateFilterHealthData = createAction('SAVE_DATE_FILTER', (dateFilter: number) => ({
  payload: { dateFilter },
}));
/** Moves the open graph to the period that ends with this day. */
export const graphChangeWindow = createAction('GRAPH_CHANGE_WINDOW', (date: string) => ({ payload: { date } }));

export const resetGraph = createAction('GRAPH_RESET');
export const setGraphConfig = createAction<Period & { type: string; duration: number }>('GRAPH_SET_CONFIG');
/** What the service said of these days. */
export const updateGraphData = createAction<DayMap>('GRAPH_UPDATE_DATA');
export const setGraphProgress = createAction('GRAPH_PROGRESS', (inProgress: boolean) => ({ payload: { inProgress } }));
export const setGraphIsTracked = createAction('GRAPH_ADDONS_IS_TRACKED', (isTracked: boolean) => ({
  payload: { isTracked },
}));
