import { debounceTime, distinctUntilChanged, EMPTY, filter, map, mergeMap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic, RootState } from '@/root/types';
import * as User from '@/base/account/selectors';
import { connectivityChange } from '../connectivity/actions';
import {
  discardSyncAction,
  finalizeSyncAction,
  networkRequest,
  networkRequestComplete,
  networkRequestFailed,
  networkRequestStart,
  newSyncItem,
  queueProgress,
  removedSyncItem,
  requestDequeue,
  requestEnqueue,
  requestFailed,
  requestRequeue,
  sync,
} from './actions';
import { nextId, Sync, type NetworkRequestItem } from './model';

/** The answer is lost with the connection: the head is carried out again at the next start. */
const abandonOffline: AppEpic = (action$) =>
  action$.pipe(
    ofAction(connectivityChange),
    map(({ payload }) => payload),
    distinctUntilChanged(),
    debounceTime(500),
    filter((isOnline) => !isOnline),
    map(() => queueProgress(false)),
  );

/** A late word about a request that has ended says nothing of the one that is carried out now. */
const isHeld = ({ getState }: { getState: () => RootState }) =>
  filter(({ payload }: ReturnType<typeof networkRequestComplete>) =>
    Object.hasOwn(getState().networkQueue.byId, payload.meta.id),
  );

const becomeFree: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(networkRequestComplete, networkRequestFailed),
    isHeld(store),
    map(() => queueProgress(false)),
  );

const startOnline: AppEpic = (action$) =>
  action$.pipe(
    ofAction(connectivityChange),
    debounceTime(5000),
    filter(({ payload: isOnline }) => isOnline),
    map(() => networkRequestStart()),
  );

/** Busy first: the action may be done as soon as it is dispatched. */
const carryOutHead: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(networkRequestStart),
    mergeMap(() => {
      const { networkQueue, runtimeState } = store.getState();
      const [head = -1] = networkQueue.queue;
      const item = networkQueue.byId[head];
      return item && !runtimeState.queueInProgress ? [queueProgress(true), item] : EMPTY;
    }),
  );

const goOn: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(networkRequestComplete),
    isHeld(store),
    mergeMap(({ payload }) => [requestDequeue(payload), networkRequestStart()]),
  );

const tryAgain: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(networkRequestFailed),
    isHeld(store),
    mergeMap(({ payload }) => {
      const { maxAttempts } = payload.meta;
      const attempts = payload.meta.attempts + 1;
      const item: NetworkRequestItem = { ...payload, meta: { ...payload.meta, attempts } };
      const isLast = maxAttempts > 0 && attempts >= maxAttempts;
      return [isLast ? requestFailed(item) : requestRequeue(item), networkRequestStart()];
    }),
  );

const enqueue: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(networkRequest),
    mergeMap(({ payload }) => {
      const meta = { ...payload.meta, id: nextId(store.getState().networkQueue) };
      return [requestEnqueue({ ...payload, meta }), networkRequestStart()];
    }),
  );

/** In this order: the queue is free again before its next start is asked for. */
export const networkQueueEpic = combineEpics(
  abandonOffline,
  becomeFree,
  startOnline,
  carryOutHead,
  goOn,
  tryAgain,
  enqueue,
);

/** They stay in the queue until their features report back. */
const replayOnline: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(connectivityChange),
    debounceTime(2000),
    filter(({ payload: isOnline }) => isOnline),
    mergeMap(() => {
      const state = store.getState();
      return Sync.getQueueForUser(User.openAccountId(state), state);
    }),
  );

const keep: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(sync),
    filter(({ payload }) => !Sync.hasMetaData(payload)),
    map(({ payload }) => newSyncItem(User.openAccountId(store.getState()), Sync.addMetaData(payload))),
  );

const drop: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(finalizeSyncAction, discardSyncAction),
    mergeMap(({ payload }) => {
      const id = Sync.getId(payload);
      return id ? [removedSyncItem(User.openAccountId(store.getState()), id)] : EMPTY;
    }),
  );

export const syncQueueEpic = combineEpics(replayOnline, keep, drop);
