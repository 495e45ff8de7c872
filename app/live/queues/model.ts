import type { Action } from '@/base/effects/epic';

/** An action that is carried out when its turn comes, and tried again when it fails. */
export interface NetworkRequestItem extends Action {
  payload?: unknown;
  meta: {
    id: number;
    /** A higher one is carried out earlier. */
    priority: number;
    /** Failed ones so far. */
    attempts: number;
    /** 0: no limit. */
    maxAttempts: number;
  };
}
/** Before the queue has numbered it. */
export type NewNetworkRequest = Omit<NetworkRequestItem, 'meta'> & { meta: Omit<NetworkRequestItem['meta'], 'id'> };

export interface NetworkQueueState {
  /** In their order; the first is under way or next. */
  queue: number[];
  byId: Record<number, NetworkRequestItem>;
  /** Ascending. */
  allIds: number[];
  /** What was given up after its last attempt. */
  failedDownloads: Pick<NetworkRequestItem, 'type' | 'payload'>[];
}

export const nextId = ({ allIds }: NetworkQueueState) => (allIds.at(-1) ?? -1) + 1;

/** Before the first item of lower priority, but never before the one that may be under way. */
export function placeByPriority({ queue, byId }: NetworkQueueState, { meta }: NetworkRequestItem): number[] {
  const place = queue.findIndex((id, i) => i > 0 && (byId[id]?.meta.priority ?? 0) < meta.priority);
  return place < 0 ? [...queue, meta.id] : [...queue.slice(0, place), meta.id, ...queue.slice(place)];
}

/** An action that is dispatched at each return online, until its feature reports it done or gives it up. */
export type SyncQueueItem = Action & { meta: { sync: { id: string } } };

export interface SyncQueueState {
  byUser: Record<number, { queue: SyncQueueItem[] }>;
}

let lastTime = 0;

/** Made of the time in milliseconds; two within one millisecond still differ. */
function generateId(): string {
  lastTime = Math.max(Date.now(), lastTime + 1);
  return `syncqueue@${lastTime}`;
}

const metaOf = ({ meta }: Action) => meta as Partial<SyncQueueItem['meta']> | undefined;
const getId = (action: Action) => metaOf(action)?.sync?.id;
const NO_ITEMS: SyncQueueItem[] = [];

export const Sync = {
  addMetaData: (action: Action): SyncQueueItem => ({
    ...action,
    meta: { ...metaOf(action), sync: { id: generateId() } },
  }),
  hasMetaData: (action: Action) => Boolean(getId(action)),
  getId,
  getQueueForUser: (userId: number, { syncQueue }: { syncQueue: SyncQueueState }) =>
    syncQueue.byUser[userId]?.queue ?? NO_ITEMS,
};
