import { createAction } from '@reduxjs/toolkit';
import type { DayMap } from './days';
import type { BloodPressure, EnergyBurned, Quantity, Sleep } from '@/platform/healthStore/types';
import type { Period } from './periods';
import type { HealthDataQueueItem, HealthUpload } from './uploads';

// The phone's health store

/** The user has let the app read it, or takes that back. */
export const healthKitPermission = createAction('HEALTH_DATA_HK_PERMISSION', (permission: boolean) => ({
  payload: { permission },
}));
/** Ends the link to the store. What waits is not sent any more. */
export const disconnectHealthKit = createAction('HEALTH_DATA_DISCONNECT_HEALTH_KIT');
/** Tells the service whether the store is connected and a watch is worn. */
export const checkDevicesConnectivity = createAction('HEALTH_DATA_CHECK_DEVICES_CONNECTIVITY');

/** Sends what the store has of the last two weeks. */
export const initialHKSync = createAction('HEALTH_DATA_INITIAL_SYNC');
export const syncHKStep = createAction<Period>('HEALTH_DATA_SYNC_HK_STEP');
export const syncHKRestingHeartRate = createAction<Period>('HEALTH_DATA_SYNC_HK_RESTING_HEART_RATE');
export const syncHKBloodPressure = createAction<Period>('HEALTH_DATA_SYNC_HK_BLOOD_PRESSURE');
export const syncHKEnergyBurned = createAction<Period>('HEALTH_DATA_SYNC_HK_ENERGY_BURNED');
export const syncHKSleepAnalysis = createAction<Period>('HEALTH_DATA_SYNC_HK_SLEEP_ANALYSIS');

const withItems = <Item>(items: Item[]) => ({ payload: { items } });
/** The store has something new. */
export const updateHKStep = createAction('HEALTH_DATA_UPDATE_HK_STEP', withItems<Quantity>);
export const updateHKRestingHeartRate = createAction('HEALTH_DATA_UPDATE_HK_RESTING_HEART_RATE', withItems<Quantity>);
export const updateHKBloodPressure = createAction('HEALTH_DATA_UPDATE_HK_BLOOD_PRESSURE', withItems<BloodPressure>);
export const updateHKEnergyBurned = createAction('HEALTH_DATA_UPDATE_HK_ENERGY_BURNED', withItems<EnergyBurned>);
export const updateHKSleepAnalysis = createAction('HEALTH_DATA_UPDATE_HK_SLEEP_ANALYSIS', withItems<Sleep>);

// What waits to be sent

export const addItemToHealthQueue = createAction<HealthUpload>('HEALTH_DATA_QUEUE_ADD_ITEM');
export const batchAddItemsQueue = createAction('HEALTH_DATA_QUEUE_BATCH_ADD_ITEMS', withItems<HealthUpload>);
/** Starts the next upload. It matters whether one that has ended asks for it. */
export const runHealthQueue = createAction('HEALTH_DATA_QUEUE_RUN', (fromQueue = false) => ({
  payload: { fromQueue },
}));
/** Starts the waiting uploads again, those that an earlier run of the app left under way among them. */
export const relaunchHealthDataQueue = createAction('HEALTH_DATA_QUEUE_RELAUNCH');

const withId = (id: string) => ({ payload: { id } });
export const addItemToQueueStore = createAction('HEALTH_DATA_STORE_QUEUE_ADD_ITEM', (item: HealthDataQueueItem) => ({
  payload: { item },
}));
export const batchAddItemsToQueueStore = createAction(
  'HEALTH_DATA_STORE_QUEUE_BATCH_ADD_ITEMS',
  withItems<HealthDataQueueItem>,
);
export const removeItemToQueueStore = createAction('HEALTH_DATA_STORE_QUEUE_REMOVE_ITEM', withId);
/** Its upload begins. */
export const addIDToProcessStore = createAction('HEALTH_DATA_STORE_PROCESS_ADD', withId);
export const resetHealthDataProcess = createAction('HEALTH_DATA_STORE_PROCESS_RESET');
export const resetHealthDataQueue = createAction('HEALTH_DATA_STORE_QUEUE_RESET');

// Graphs

/** Opens the graph of a kind, such as "step". */
export const openHealthDataGraph = createAction('OPEN_HEALTH_DATA_GRAPH', (type: string) => ({ payload: { type } }));
/** Loads the days of the open graph around this one, "YYYY-MM-DD". */
export const getHealthDataByGraphTypeAndEndDate = createAction(
  'GET_HEALTH_DATA_BY_TYPE_AND_END_DATE',
  (userID: number, graphType: string, date: string, monthDuration?: number) => ({
    payload: { userID, graphType, date, monthDuration },
  }),
);

// Entries by hand

export interface ManualEntry {
  userID: number;
  type: string;
  /** "YYYY-MM-DD" */
  date: string;
  source: string;
  /** Figures by their names; of sleep its start and end, in UTC. */
  data: Record<string, number | string>;
}
/** Saves what was entered by hand. */
export const addManualHealthData = createAction<ManualEntry>('HEALTH_DATA_MANUAL_ADD');
/** The service has new data of this kind: days that were loaded before may be out of date. */
export const healthDataSaved = createAction('HEALTH_DATA_SAVED', (type: string) => ({ payload: { type } }));

/** Shows as many months of the open graph, up to today. */
export const saveDateFilterHealthData = createAction('SAVE_DATE_FILTER', (dateFilter: number) => ({
  payload: { dateFilter },
}));
/** Moves the open graph to the period that ends with this day. */
export const graphChangeWindow = createAction('GRAPH_CHANGE_WINDOW', (date: string) => ({ payload: { date } }));

export const resetGraph = createAction('GRAPH_RESET');
export const setGraphConfig = createAction<Period & { userID: number; type: string; duration: number }>(
  'GRAPH_SET_CONFIG',
);
/** What the service said of these days. */
export const updateGraphData = createAction<DayMap>('GRAPH_UPDATE_DATA');
export const setGraphIsTracked = createAction('GRAPH_ADDONS_IS_TRACKED', (isTracked: boolean) => ({
  payload: { isTracked },
}));
