import { createAction } from '@reduxjs/toolkit';

export const disconnectHealthKit = createAction('HEALTH_DATA_DISCONNECT_HEALTH_KIT');

export const checkDevicesConnectivity = createAction('HEALTH_DATA_CHECK_DEVICES_CONNECTIVITY');
/** Starts the waiting uploads again, those that an earlier run of the app left under way among them. */
export const relaunchHealthDataQueue = createAction('HEALTH_DATA_QUEUE_RELAUNCH');
/** Opens the graph of a kind, such as "step". */
export const openHealthDataGraph = createAction('OPEN_HEALTH_DATA_GRAPH', (type: string) => ({ payload: { type } }));
