import { concat, defer, EMPTY, finalize, map, merge, mergeMap, of, tap, type Observable } from 'rxjs';
import { RequestError, type Answer } from '@/api/httpClient';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { appLoggedIn } from '@/core/actions';
import { fetchHealthDataTiles } from '@/feature/dashboard/actions';
import { generateUUID } from '@/platform/uuid';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import type { HealthDataQueueItem } from './uploads';

/** So many uploads may be on their way at once. */
const MOST = 2;
/**
 * What the service has refused so often is given up. What never reached it, as without a connection, waits, and so does
 * what came while it was down or busy.
 */
const ATTEMPTS = 2;
const isForGood = ({ status }: Answer) => !(status >= 500 || status === 429);

const add: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.addItemToHealthQueue),
    mergeMap(({ payload }) => [
      actions.addItemToQueueStore({ ...payload, id: generateUUID() }),
      ...(store.getState().healthData.processingIDs.length < MOST ? [actions.runHealthQueue()] : []),
    ]),
  );

const addBatch: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.batchAddItemsQueue),
    mergeMap(({ payload: { items } }) => [
      actions.batchAddItemsToQueueStore(items.map((item) => ({ ...item, id: generateUUID() }))),
      actions.runHealthQueue(),
    ]),
  );

const run: AppEpic = (action$, store, { healthDataService }) => {
  const current = () => store.getState().healthData;
  /** What this run of the app is sending; of the ids in the store some may be left from an earlier one. */
  const underWay = new Set<string>();
  /** What was refused waits for the next start of the queue, and holds up no other. */
  const refused = new Set<string>();

  function send(item: HealthDataQueueItem): Observable<Action> {
    const { id, retry = 0 } = item;
    const end = (...next: Action[]) => {
      // The queue may have been emptied meanwhile, and belong to somebody else.
      const isWanted = current().queue.some((other) => other.id === id);
      return [actions.removeItemToQueueStore(id), ...(isWanted ? next : [])];
    };
    return defer(() => {
      underWay.add(id);
      return item.type === 'SLEEP' ? healthDataService.addSleep$(item.params) : healthDataService.add$(item.params);
    }).pipe(
      mergeMap(() => end(actions.runHealthQueue(true))),
      orFail((error) => {
        const answer = error instanceof RequestError ? error.response : undefined;
        if (answer) refused.add(id);
        const again = actions.addItemToQueueStore({ ...item, retry: answer && isForGood(answer) ? retry + 1 : retry });
        // Without a connection the others would fail as well.
        return answer ? end(again, actions.runHealthQueue()) : end(again);
      }),
      finalize(() => underWay.delete(id)),
    );
  }

  const run$ = action$.pipe(
    ofAction(actions.runHealthQueue),
    mergeMap(({ payload: { fromQueue } }): Observable<Action> => {
      const { queue, processingIDs } = current();
      if (!User.isSignedIn(store.getState())) return of(actions.resetHealthDataQueue());
      if (queue.length === 0 || processingIDs.length >= MOST) return fromQueue ? of(fetchHealthDataTiles()) : EMPTY;
      const item = queue.find(({ id }) => !processingIDs.includes(id) && !refused.has(id));
      if (!item) return EMPTY;
      if ((item.retry ?? 0) >= ATTEMPTS) return of(actions.removeItemToQueueStore(item.id), actions.runHealthQueue());
      return concat(of(actions.addIDToProcessStore(item.id)), send(item));
    }),
  );
  const relaunch$ = action$.pipe(
    ofAction(actions.relaunchHealthDataQueue),
    tap(() => refused.clear()),
    mergeMap(() => [
      actions.resetHealthDataProcess(),
      // Sent a second time, it would count twice.
      ...current()
        .queue.filter(({ id }) => underWay.has(id))
        .map(({ id }) => actions.addIDToProcessStore(id)),
      actions.runHealthQueue(),
    ]),
  );
  return merge(run$, relaunch$);
};

/** Nothing of an earlier user is sent for the new one. */
const signedIn: AppEpic = (action$) =>
  action$.pipe(
    ofAction(appLoggedIn),
    map(() => actions.resetHealthDataQueue()),
  );

/** Sends what the phone's health store gave, bit by bit. */
export const healthQueueEpic = combineEpics(add, addBatch, run, signedIn);
