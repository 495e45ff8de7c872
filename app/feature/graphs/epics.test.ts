import { of, Subject, throwError } from 'rxjs';
import { infoEpic } from '@/base/alerts/epics';
import type { Action } from '@/base/effects/epic';
import { alerts } from '@/platform/alert/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount } from '@/testing/state';
import * as actions from './actions';
import { graphsEpic } from './epics';

function start() {
  const GraphsService = {
    getBodystats$: jest.fn((_query: object): unknown => of({ points: [] })),
    getFMS$: jest.fn((_query: object): unknown => of({ fms: [] })),
  };
  const app = runEpics([infoEpic, graphsEpic], {
    state: { user: clientAccount },
    services: { GraphsService } as never,
  });
  /** Its screen loads the graph that is chosen. */
  const show = async (choice: Action) => {
    app.dispatch(choice);
    app.dispatch(actions.getGraphData(clientAccount.userid));
    for (let step = 0; step < 10; step++) await new Promise(setImmediate);
  };
  return { ...app, GraphsService, show };
}
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 4, 17, 12), doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  alerts.length = 0;
});
afterEach(() => {
  jest.useRealTimers();
});

test('a body stat is asked for three months back, and drawn in whole months', async () => {
  const { show, getState, GraphsService } = start();
  GraphsService.getBodystats$.mockReturnValue(
    of({
      points: [
        { id: 1, date: '2024-02-20', value: 82 },
        { id: 2, date: '2024-03-01', value: 0, score: 81 },
      ],
    }),
  );
  await show(actions.openBodystatsGraphByType('bodyweight'));
  expect(getState().nav.routes.at(-1)).toMatchObject({ routeName: 'Graphs', params: { type: 'bodystats' } });
  expect(GraphsService.getBodystats$.mock.calls).toEqual([
    [{ type: 'bodyweight', userid: 21, startDate: '2024-02-17', endDate: '2024-05-17', unit: 'kg' }],
  ]);
  expect(getState().graphs).toMatchObject({
    selectedTab: 'biometrics',
    graphData: [
      { x: -9, y: 82 },
      { x: 1, y: 81, marker: { id: 2, date: '1 Mar 2024', units: 'kg', value: '81' } },
    ],
    dateListData: [{ title: 'Mar' }, { title: 'Feb' }],
    settings: { maxValue: 92, xAxisLabels: [{ text: 'Mar 24' }, { text: 'Apr 24' }, { text: 'May 24' }] },
  });
});

test('assessments of three years come in three answers, and stand once each in the order of their dates', async () => {
  const { show, getState, GraphsService } = start();
  await show(actions.openFmsGraphByType('totalscore', 'full'));
  GraphsService.getFMS$.mockClear();
  let id = 0;
  GraphsService.getFMS$.mockImplementation((query) => {
    const { startDate, endDate } = query as { startDate: string; endDate: string };
    const at = (date: string, score: number) => ({ id: score, date, score, exercises: [] });
    return of({ fms: [at(startDate, id + 2), at(endDate, ++id)] });
  });
  await show(actions.saveDateFilter(36));
  expect(GraphsService.getFMS$.mock.calls).toMatchObject([
    [{ startDate: '2023-05-17', endDate: '2024-05-17', type: 'full', view: 'date' }],
    [{ startDate: '2022-05-17', endDate: '2023-05-17' }],
    [{ startDate: '2021-05-17', endDate: '2022-05-17' }],
  ]);
  expect(getState().graphs.graphData.map(({ y }) => y)).toEqual([4, 3, 2, 1]);
});

test('a failure is told above a graph that stays; an empty page says it itself', async () => {
  const { show, dispatch, getState, GraphsService } = start();
  await show(actions.openBodystatsGraphByType('neck'));
  GraphsService.getBodystats$.mockReturnValue(throwError(() => refusal({ code: 1, message: 'No such measure' })));
  dispatch(actions.getGraphData(clientAccount.userid));
  for (let step = 0; step < 10; step++) await new Promise(setImmediate);
  expect(alerts).toMatchObject([{ title: '', message: 'No such measure' }]);

  await show(actions.saveDateFilter(12));
  expect(alerts).toHaveLength(1);
  expect(getState().graphs).toMatchObject({ dateFilter: 12, settings: null });
});

test('a late answer does not stand under the title of another graph', async () => {
  const { show, getState, GraphsService } = start();
  const late = new Subject();
  GraphsService.getBodystats$.mockReturnValueOnce(late);
  await show(actions.openBodystatsGraphByType('neck'));
  await show(actions.openBodystatsGraphByType('waist'));
  late.next({ points: [{ id: 1, date: '2024-05-01', value: 33 }] });
  expect(getState().graphs).toMatchObject({ type: 'waist', graphData: [] });
});

test('while another client’s graph loads, and when it does not come, nothing of the former one stands there', async () => {
  const { show, dispatch, getState, GraphsService } = start();
  GraphsService.getBodystats$.mockReturnValueOnce(of({ points: [{ id: 1, date: '2024-03-01', value: 82 }] }));
  await show(actions.openBodystatsGraphByType('bodyweight'));
  GraphsService.getBodystats$.mockReturnValue(throwError(() => refusal({})));
  dispatch(actions.getGraphData(22));
  for (let step = 0; step < 10; step++) await new Promise(setImmediate);
  expect(getState().graphs).toMatchObject({ type: 'bodyweight', graphData: [], settings: null });
});
