import { filter, map } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { connectivityChange } from '../connectivity/actions';
import { discardSyncAction, handleNetworkResult, networkRequest, sync } from './actions';
import { networkQueueEpic, syncQueueEpic } from './epics';

const upload = (name: string) => ({ type: 'UPLOAD', payload: name });

function start() {
  const app = runEpics([networkQueueEpic, syncQueueEpic], { state: { user: clientAccount } });
  const uploads = () => app.actions.filter(({ type }) => type === 'UPLOAD');
  return {
    ...app,
    uploads,
    names: () => uploads().map(({ payload }) => payload),
    waiting: () => {
      const { queue, byId } = app.getState().networkQueue;
      return queue.map((id) => byId[id]?.payload);
    },
    /** Ends what was carried out last. */
    finish: (isSuccess: boolean) => app.dispatch(handleNetworkResult(uploads().at(-1) as Action, isSuccess)),
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('one request at a time, the urgent ones first, but never before the one under way', () => {
  const { dispatch, names, waiting, finish } = start();
  dispatch(networkRequest(upload('a')));
  dispatch(networkRequest(upload('b')));
  dispatch(networkRequest(upload('c'), 1));
  dispatch(networkRequest(upload('d'), 9));
  dispatch(networkRequest(upload('e')));
  expect(waiting()).toEqual(['a', 'd', 'b', 'e', 'c']);
  expect(names()).toEqual(['a']);
  finish(true);
  finish(true);
  expect(names()).toEqual(['a', 'd', 'b']);
  expect(waiting()).toEqual(['b', 'e', 'c']);
});

test('a request that fails is tried again at the end, then given up', () => {
  const { dispatch, names, finish, getState } = start();
  dispatch(networkRequest(upload('a')));
  dispatch(networkRequest(upload('b')));
  finish(false);
  finish(true);
  finish(false);
  expect(names()).toEqual(['a', 'b', 'a']);
  expect(getState().networkQueue).toEqual({ queue: [], byId: {}, allIds: [], failedDownloads: [upload('a')] });
  expect(getState().runtimeState.queueInProgress).toBe(false);
});

test('a late word about a request that has ended changes nothing', () => {
  const { dispatch, names, waiting, finish, uploads, getState } = start();
  dispatch(networkRequest(upload('a')));
  dispatch(networkRequest(upload('b')));
  const first = uploads()[0] as Action;
  finish(true);
  dispatch(handleNetworkResult(first, false));
  dispatch(networkRequest(upload('c')));
  expect([names(), waiting()]).toEqual([
    ['a', 'b'],
    ['b', 'c'],
  ]);
  expect(getState().runtimeState.queueInProgress).toBe(true);
});

test('a request that is done at once leaves the queue free', () => {
  const doAtOnce: AppEpic = (action$) =>
    action$.pipe(
      filter(({ type }) => type === 'UPLOAD'),
      map((action) => handleNetworkResult(action, true)),
    );
  const { dispatch, getState } = runEpics([networkQueueEpic, doAtOnce]);
  dispatch(networkRequest(upload('a')));
  expect(getState().networkQueue.queue).toEqual([]);
  expect(getState().runtimeState.queueInProgress).toBe(false);
});

test('a lost connection frees the queue, and five quiet seconds online start it again', () => {
  const { dispatch, names } = start();
  dispatch(networkRequest(upload('a')));
  dispatch(connectivityChange(false));
  jest.advanceTimersByTime(499);
  dispatch(connectivityChange(true));
  jest.advanceTimersByTime(5000);
  expect(names()).toEqual(['a']);

  dispatch(connectivityChange(false));
  jest.advanceTimersByTime(500);
  dispatch(connectivityChange(true));
  jest.advanceTimersByTime(4999);
  expect(names()).toEqual(['a']);
  jest.advanceTimersByTime(1);
  expect(names()).toEqual(['a', 'a']);
});

test('kept actions run at every return online until they are given up', () => {
  const { dispatch, uploads, names, getState } = start();
  dispatch(sync(upload('a')));
  dispatch(sync(upload('b')));
  expect(names()).toEqual([]);
  dispatch(connectivityChange(true));
  jest.advanceTimersByTime(2000);
  expect(names()).toEqual(['a', 'b']);

  const [a] = uploads();
  if (!a) throw new Error('Nothing was dispatched');
  dispatch(sync(a));
  dispatch(discardSyncAction(a));
  expect(getState().syncQueue.byUser[21]?.queue.map(({ payload }) => payload)).toEqual(['b']);
});
