import { createAction } from '@reduxjs/toolkit';
import { noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import type { NetworkRequestItem, NewNetworkRequest, SyncQueueItem } from './model';

/** Puts an action into the request queue. Its effect ends with `handleNetworkResult`. */
export const networkRequest = createAction(
  'NETWORK_REQUEST',
  (action: Action & { payload?: unknown }, priority: number = 5, maxAttempts: number = 2) => ({
    payload: { ...action, meta: { priority, attempts: 0, maxAttempts } } satisfies NewNetworkRequest,
  }),
);
export const networkRequestStart = createAction('NETWORK_REQUEST_START');
export const networkRequestComplete = createAction<NetworkRequestItem>('NETWORK_REQUEST_COMPLETE');
export const networkRequestFailed = createAction<NetworkRequestItem>('NETWORK_REQUEST_FAILED');

// What the queue itself records
export const requestEnqueue = createAction<NetworkRequestItem>('REQUEST_ENQUEUE');
export const requestDequeue = createAction<NetworkRequestItem>('REQUEST_DEQUEUE');
export const requestRequeue = createAction<NetworkRequestItem>('REQUEST_REQUEUE');
export const requestFailed = createAction<NetworkRequestItem>('REQUEST_FAILED');
export const queueProgress = createAction<boolean>('QUEUE_IN_PROGRESS');

const isQueued = (action: Action): action is NetworkRequestItem =>
  typeof (action as Partial<NetworkRequestItem>).meta?.id === 'number';

/** Reports how an action ended; without effect when it did not come from the queue. */
export const handleNetworkResult = (action: Action, isSuccess: boolean): Action =>
  isQueued(action) ? (isSuccess ? networkRequestComplete : networkRequestFailed)(action) : noOp();

/** Keeps an action for the next time the phone comes online. */
export const sync = createAction<Action>('SYNC_ACTION');
export const finalizeSyncAction = createAction<Action>('SYNC_ACTION_DONE');
export const discardSyncAction = createAction<Action>('SYNC_ACTION_DISCARD');

export const newSyncItem = createAction('NEW_SYNC_ITEM', (userid: number, action: SyncQueueItem) => ({
  payload: { userid, action },
}));
export const removedSyncItem = createAction('DISARD_SYNC_ITEM', (userid: number, itemId: string) => ({
  payload: { userid, itemId },
}));
