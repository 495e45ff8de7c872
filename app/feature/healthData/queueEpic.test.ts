import { Subject } from 'rxjs';
import { RequestError } from '@/api/httpClient';
import { clearData } from '@/core/actions';
import { fetchHealthDataTiles } from '@/feature/dashboard/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount } from '@/testing/state';
import * as actions from './actions';
import { healthQueueEpic } from './queueEpic';
import type { HealthDataState } from './reducer';
import type { HealthUpload } from './uploads';

const steps = (count: number): HealthUpload => ({
  type: 'GENERAL',
  params: { userID: 21, type: 'step', date: '2024-05-01', source: 'appleHealthKit', data: { steps: count } },
});
const waiting = (id: string, retry?: number) => ({ ...steps(Number(id)), id, ...(retry && { retry }) });

function start(healthData: Partial<HealthDataState> = {}, user: object = clientAccount) {
  /** What was sent, and how the service answers it. */
  const sent: { steps: number | undefined; answer: Subject<unknown> }[] = [];
  const add$ = ({ data }: { data: { steps?: number } }) => {
    const answer = new Subject<unknown>();
    sent.push({ steps: data.steps, answer });
    return answer;
  };
  const app = runEpics([healthQueueEpic], {
    state: { user, healthData },
    services: { healthDataService: { add$ } as never },
  });
  const succeed = (index: number) => {
    sent[index]?.answer.next({});
    sent[index]?.answer.complete();
  };
  const fail = (index: number, error: Error = refusal({ code: 1 })) => sent[index]?.answer.error(error);
  const stepsSent = () => sent.map((one) => one.steps);
  const reloads = () => app.types().filter((type) => type === fetchHealthDataTiles.type).length;
  return { ...app, succeed, fail, stepsSent, reloads, slice: () => app.getState().healthData };
}

test('two go up at once, the others one by one, and then the tiles are loaded anew', () => {
  const { dispatch, succeed, stepsSent, reloads, slice } = start();
  dispatch(actions.batchAddItemsQueue([steps(1), steps(2)]));
  expect(stepsSent()).toEqual([1]);
  dispatch(actions.addItemToHealthQueue(steps(3)));
  dispatch(actions.addItemToHealthQueue(steps(4)));
  expect(stepsSent()).toEqual([1, 2]);
  [0, 1, 2].forEach(succeed);
  expect(stepsSent()).toEqual([1, 2, 3, 4]);
  expect(reloads()).toBe(0);
  succeed(3);
  expect(reloads()).toBe(1);
  expect(slice()).toMatchObject({ queue: [], processingIDs: [] });
});

test('what is refused holds up no other, waits for the next refresh, and is given up the second time', () => {
  const { dispatch, succeed, fail, stepsSent, slice } = start();
  dispatch(actions.batchAddItemsQueue([steps(1), steps(2)]));
  fail(0);
  succeed(1);
  expect(stepsSent()).toEqual([1, 2]);
  dispatch(actions.relaunchHealthDataQueue());
  fail(2);
  expect(stepsSent()).toEqual([1, 2, 1]);
  dispatch(actions.relaunchHealthDataQueue());
  expect(stepsSent()).toEqual([1, 2, 1]);
  expect(slice().queue).toEqual([]);
});

test('what is measured without a connection, or while the service is down, waits', () => {
  const { dispatch, succeed, fail, stepsSent, slice } = start();
  const isDown = new RequestError('down', {} as never, { status: 503 } as never);
  dispatch(actions.addItemToHealthQueue(steps(1)));
  for (const [index, error] of [new Error('offline'), isDown, isDown].entries()) {
    fail(index, error);
    dispatch(actions.relaunchHealthDataQueue());
  }
  succeed(3);
  expect([stepsSent(), slice().queue]).toEqual([[1, 1, 1, 1], []]);
  // What is measured next takes it along.
  dispatch(actions.addItemToHealthQueue(steps(2)));
  fail(4, new Error('offline'));
  dispatch(actions.addItemToHealthQueue(steps(3)));
  [5, 6].forEach(succeed);
  expect([stepsSent().slice(4), slice().queue]).toEqual([[2, 2, 3], []]);
});

test('a refresh starts what the last run of the app left, and nothing that is on its way', () => {
  const { dispatch, stepsSent, slice } = start({ queue: [waiting('1'), waiting('2')], processingIDs: ['1', '2'] });
  dispatch(actions.runHealthQueue());
  expect(stepsSent()).toEqual([]);
  dispatch(actions.relaunchHealthDataQueue());
  dispatch(actions.relaunchHealthDataQueue());
  dispatch(actions.relaunchHealthDataQueue());
  expect(stepsSent()).toEqual([1, 2]);
  expect(slice().processingIDs).toEqual(['1', '2']);
});

test('nothing of an earlier user is sent for the next one', () => {
  const { dispatch, fail, stepsSent, slice } = start({ queue: [waiting('1'), waiting('2')] });
  dispatch(actions.runHealthQueue());
  dispatch(clearData());
  fail(0);
  dispatch(actions.runHealthQueue());
  expect(slice().queue).toEqual([]);
  expect(stepsSent()).toEqual([1]);

  const signedOut = start({ queue: [waiting('1')] }, {});
  signedOut.dispatch(actions.runHealthQueue());
  expect(signedOut.slice().queue).toEqual([]);
  expect(signedOut.stepsSent()).toEqual([]);
});
