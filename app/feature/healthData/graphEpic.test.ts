import { NEVER, of, Subject, throwError } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import type { Action } from '@/base/effects/epic';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { APIDateTimeFormat, dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { healthGraphEpic } from './graphEpic';
import { busyHealthGraph } from './model';

const USER = clientAccount.userid;
/** As the graph's screen does. */
const open = (type: string): Action[] => [
  actions.openHealthDataGraph(type),
  actions.getHealthDataByGraphTypeAndEndDate(USER, type, '2024-05-15'),
];
const toUtc = (time: string) => dayjs(time).utc().format(APIDateTimeFormat);
const answer = (...healthData: object[]) => of({ data: { healthData, isTracked: true } });

function start() {
  const healthDataService = {
    getList$: jest.fn((_query: object): unknown => answer()),
    getListSleep$: jest.fn((_query: object): unknown => of({ data: { sleep: [], isTracked: true } })),
  };
  const app = runEpics([busyEpic, healthGraphEpic], {
    state: { user: clientAccount },
    services: { healthDataService } as never,
  });
  const run = (...all: Action[]) => all.forEach((action) => app.dispatch(action));
  const periods = () =>
    healthDataService.getList$.mock.calls.map(([query]) => {
      const { startDate, endDate } = query as { startDate: string; endDate: string };
      return `${startDate} ${endDate}`;
    });
  return { ...app, healthDataService, run, periods, graph: () => app.getState().selectedGraph };
}
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => jest.useRealTimers());

test('a period that was seen is not asked for again, until something new was saved', () => {
  const { run, periods, graph } = start();
  run(...open('step'));
  run(actions.saveDateFilterHealthData(1), actions.saveDateFilterHealthData(0.5));
  expect(periods()).toEqual(['2024-05-01 2024-05-15', '2024-05-01 2024-05-31']);
  expect(graph()).toMatchObject({ duration: 0.5, endDate: '2024-05-15', isTracked: true });
  run(actions.healthDataSaved('step'), actions.getHealthDataByGraphTypeAndEndDate(USER, 'step', '2024-05-15'));
  expect(periods()).toHaveLength(3);
});

test('of quick taps on an arrow only the last one loads, and none after another choice', () => {
  const { run, periods } = start();
  run(...open('step'));
  run(actions.graphChangeWindow('2024-05-01'), actions.graphChangeWindow('2024-04-17'));
  jest.advanceTimersByTime(500);
  expect(periods().slice(1)).toEqual(['2024-04-03 2024-04-17']);
  run(actions.graphChangeWindow('2024-04-03'), actions.saveDateFilterHealthData(1));
  jest.advanceTimersByTime(500);
  expect(periods().slice(2)).toEqual(['2024-05-01 2024-05-31']);
});

test('a late answer does not mix with the days of another graph', () => {
  const { run, healthDataService, graph } = start();
  const late = new Subject();
  healthDataService.getList$.mockReturnValueOnce(late);
  run(...open('step'), ...open('restingHeartRate'));
  late.next({ data: { healthData: [{ id: 1, date: '2024-05-02', data: { steps: 9000 } }], isTracked: true } });
  expect(graph()).toMatchObject({ type: 'restingHeartRate', dataByDate: { '2024-05-02': null } });
});

test('a graph that is opened once more does not wait for a load that hangs', () => {
  const { run, healthDataService, getState } = start();
  healthDataService.getList$.mockReturnValueOnce(NEVER);
  run(...open('step'), ...open('step'));
  expect(isBusy(getState(), busyHealthGraph(USER, 'step'))).toBe(false);
});

test('after a failure the graph can still be used', () => {
  const { run, healthDataService, graph } = start();
  healthDataService.getList$.mockReturnValueOnce(throwError(() => new Error('timeout')));
  run(...open('step'));
  expect(graph()).toMatchObject({ isTracked: false, startDate: '2024-05-01', dataByDate: {} });
});

test('the first night of a period is whole', () => {
  const { run, healthDataService, graph } = start();
  healthDataService.getListSleep$.mockReturnValue(
    of({
      data: {
        sleep: [{ startTime: toUtc('2024-04-30 21:00'), endTime: toUtc('2024-05-01 05:00'), type: 'asleep' }],
        isTracked: true,
      },
    }),
  );
  run(...open('sleep'));
  expect(healthDataService.getListSleep$.mock.calls).toEqual([
    [{ userID: 21, startTime: '2024-04-30 18:00:00', endTime: '2024-05-15 18:00:00' }],
  ]);
  expect(Object.keys(graph().dataByDate)).toHaveLength(15);
  expect(graph().dataByDate['2024-05-01']).toMatchObject({ value: 8 * 3600 });
});
