import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { HealthDataQueueItem } from './uploads';

export interface HealthDataState {
  /** The user lets the app read the phone's health store. */
  healthKitPermission: boolean;
  /** What waits to be sent, and what is on its way. */
  queue: HealthDataQueueItem[];
  /** The ids of what is on its way. */
  processingIDs: string[];
}

const initialState: HealthDataState = { healthKitPermission: false, queue: [], processingIDs: [] };

export const healthDataReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.healthKitPermission, (state, { payload }) => {
      state.healthKitPermission = payload.permission;
    })
    .addCase(actions.addItemToQueueStore, (state, { payload }) => {
      state.queue.push(payload.item);
    })
    .addCase(actions.batchAddItemsToQueueStore, (state, { payload }) => {
      state.queue.push(...payload.items);
    })
    .addCase(actions.removeItemToQueueStore, (state, { payload }) => {
      state.queue = state.queue.filter(({ id }) => id !== payload.id);
      state.processingIDs = state.processingIDs.filter((id) => id !== payload.id);
    })
    .addCase(actions.addIDToProcessStore, (state, { payload }) => {
      state.processingIDs.push(payload.id);
    })
    .addCase(actions.resetHealthDataProcess, (state) => {
      state.processingIDs = [];
    })
    .addCase(actions.resetHealthDataQueue, (state) => {
      state.queue = [];
      state.processingIDs = [];
    }),
);
