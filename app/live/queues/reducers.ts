import { createReducer } from '@reduxjs/toolkit';
import {
  newSyncItem,
  queueProgress,
  removedSyncItem,
  requestDequeue,
  requestEnqueue,
  requestFailed,
  requestRequeue,
} from './actions';
import { placeByPriority, type NetworkQueueState, type NetworkRequestItem, type SyncQueueState } from './model';

export interface RuntimeState {
  /** The head of the request queue is being carried out. */
  queueInProgress: boolean;
}

export const runtimeReducer = createReducer<RuntimeState>({ queueInProgress: false }, (builder) => {
  builder.addCase(queueProgress, (_, { payload }) => ({ queueInProgress: payload }));
});

function remove(state: NetworkQueueState, { meta: { id } }: NetworkRequestItem): void {
  delete state.byId[id];
  state.queue = state.queue.filter((other) => other !== id);
  state.allIds = state.allIds.filter((other) => other !== id);
}

const NO_REQUESTS: NetworkQueueState = { queue: [], byId: {}, allIds: [], failedDownloads: [] };

export const networkQueueReducer = createReducer(NO_REQUESTS, (builder) => {
  builder
    .addCase(requestEnqueue, (state, { payload }) => {
      const { id } = payload.meta;
      state.queue = placeByPriority(state, payload);
      state.byId[id] = payload;
      state.allIds = [...state.allIds, id].sort((a, b) => a - b);
    })
    .addCase(requestDequeue, (state, { payload }) => remove(state, payload))
    .addCase(requestRequeue, (state, { payload }) => {
      const { id } = payload.meta;
      if (!state.byId[id]) return;
      state.byId[id] = payload;
      state.queue = [...state.queue.filter((other) => other !== id), id];
    })
    .addCase(requestFailed, (state, { payload }) => {
      if (!state.byId[payload.meta.id]) return;
      remove(state, payload);
      state.failedDownloads.push({ type: payload.type, payload: payload.payload });
    });
});

export const syncQueueReducer = createReducer<SyncQueueState>({ byUser: {} }, (builder) => {
  builder
    .addCase(newSyncItem, ({ byUser }, { payload: { userid, action } }) => {
      (byUser[userid] ??= { queue: [] }).queue.push(action);
    })
    .addCase(removedSyncItem, ({ byUser }, { payload: { userid, itemId } }) => {
      const ofUser = byUser[userid];
      if (ofUser) ofUser.queue = ofUser.queue.filter(({ meta }) => meta.sync.id !== itemId);
    });
});
