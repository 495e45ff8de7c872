import { of, Subject, throwError } from 'rxjs';
import { infoEpic, itemNotFoundEpic } from '@/base/alerts/epics';
import type { ApiResponse } from '@/api/requestService';
import { refreshCalendar } from '@/feature/calendar/actions';
import { fetchGoals } from '@/feature/goals/actions';
import { showSummaryBodyStats } from '@/feature/summary/actions';
import { navigateTo } from '@/navigation/actions';
import { alerts } from '@/platform/alert/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount } from '@/testing/state';
import * as actions from './actions';
import { bodyStatsEpic } from './epics';
import type { BodyStatEntry } from './model';

const entry: BodyStatEntry = {
  id: 5,
  date: '2026-03-01',
  status: 'scheduled',
  numberOfComments: 2,
  bodyMeasures: { bodyWeight: 72 },
};
const goal = { achieved: true, weightGoal: 70, startWeight: 75, currentWeight: 70 };
const answer = <Data>(data: Data) => of({ data, status: 200 } as ApiResponse<Data>);

function start() {
  const service = {
    getByID$: jest.fn(() => answer<BodyStatEntry | null>({ ...entry, status: 'tracked' })),
    set: jest.fn((_sent: object) => Promise.resolve<{ goal: typeof goal | null }>({ goal })),
    add: jest.fn(() => answer({ bodyStatsID: 9, numberOfComments: 0 })),
    delete: jest.fn(() => Promise.resolve({ goal })),
  };
  const app = runEpics([infoEpic, itemNotFoundEpic, bodyStatsEpic], {
    state: { user: clientAccount, bodyStats: { data: { 5: entry } } },
    services: { bodyStatsService: service as never },
  });
  const settle = async () => {
    for (let step = 0; step < 20; step++) await new Promise(setImmediate);
  };
  const top = () => app.getState().nav.routes.at(-1);
  return { ...app, service, settle, top };
}
const form = {
  ...entry,
  known: entry.bodyMeasures,
  userID: 21,
  bodyMeasures: { bodyWeight: '70' },
  isCreatedFromGraph: false,
};

test('a saved weight that reaches a goal is celebrated before the entry, the calendar and the goals are loaded', async () => {
  const { dispatch, service, settle, types, getState } = start();
  dispatch(actions.saveBodyStats(form));
  await settle();
  expect(service.set).toHaveBeenCalledWith(
    expect.objectContaining({ id: 5, userid: 21, status: 'tracked', bodyMeasures: { bodyWeight: '70' } }),
  );
  const steps = [showSummaryBodyStats.type, actions.bodyStat.type, refreshCalendar.type, fetchGoals.type] as string[];
  expect(types().filter((type) => steps.includes(type))).toEqual(steps);
  expect(getState().bodyStats.data[5]?.status).toBe('tracked');
});

test('what somebody else entered while the form was open stays, and so does the day to which they moved it', async () => {
  const { dispatch, service, settle } = start();
  const stored = { date: '2026-03-05', bodyMeasures: { bodyWeight: 71, waist: 80 } };
  service.getByID$.mockReturnValue(answer<BodyStatEntry | null>({ ...entry, ...stored }));
  // Right after a start an answer can come before the save has its turn.
  dispatch(actions.bodyStat({ ...entry, ...stored }));
  dispatch(actions.saveBodyStats({ ...form, bodyMeasures: { bodyWeight: '70', waist: '', hips: '' } }));
  await settle();
  expect(service.set.mock.lastCall).toMatchObject([
    { date: stored.date, bodyMeasures: { bodyWeight: '70', waist: '80', hips: '' } },
  ]);
});

test('what was saved shows even if it cannot be loaded again', async () => {
  const { dispatch, service, settle, getState } = start();
  service.getByID$.mockReturnValue(throwError(() => new Error('offline')));
  dispatch(actions.saveBodyStats(form));
  await settle();
  const { data, error } = getState().bodyStats;
  expect([data[5], error[5]]).toEqual([{ ...entry, status: 'tracked', bodyMeasures: { bodyWeight: '70' } }, null]);
});

test('what was saved is not hidden by a load that began before', async () => {
  const { dispatch, service, settle, getState } = start();
  const late$ = new Subject<ApiResponse<BodyStatEntry | null>>();
  service.getByID$.mockReturnValueOnce(late$);
  dispatch(actions.updateBodyStatsByID(5, 21));
  dispatch(actions.saveBodyStats(form));
  await settle();
  late$.next({ data: entry, status: 200 } as ApiResponse<BodyStatEntry>);
  await settle();
  expect(getState().bodyStats.data[5]?.status).toBe('tracked');
});

test('what was typed for an entry that was deleted meanwhile is saved as a new one, which its page then shows', async () => {
  const { dispatch, service, settle, top, getState } = start();
  dispatch(actions.openBodyStats({ id: 5, userID: 21 }));
  await settle();
  service.set.mockRejectedValueOnce(refusal({ code: 404 }));
  service.getByID$.mockReturnValue(throwError(() => new Error('offline')));
  dispatch(actions.saveBodyStats(form));
  await settle();
  expect(service.add).toHaveBeenCalledWith(21, entry.date);
  expect(service.set).toHaveBeenLastCalledWith(expect.objectContaining({ id: 9, bodyMeasures: { bodyWeight: '70' } }));
  expect(top()).toMatchObject({ routeName: 'BodyStatsInfo', params: { id: 9 } });
  expect(getState().bodyStats.data[9]?.bodyMeasures).toEqual({ bodyWeight: '70' });
});

test('a refused save is told, and the next one is sent', async () => {
  const { dispatch, service, settle } = start();
  service.set.mockRejectedValueOnce(refusal({ code: 5 }));
  dispatch(actions.saveBodyStats(form));
  await settle();
  expect(alerts.pop()?.message).toBe('Unable to save Body Stats');
  dispatch(actions.saveBodyStats(form));
  await settle();
  expect(service.set).toHaveBeenCalledTimes(2);
});

test.each([
  ['that is gone', refusal({ code: 404 }), 'ENTRY_DELETED'],
  ['that does not come', new Error('timeout'), 'CONNECTION_ERROR'],
])('an entry %s has its own page until it loads', async (_what, failure, error) => {
  const { dispatch, service, settle, getState, types } = start();
  service.getByID$.mockReturnValueOnce(throwError(() => failure));
  dispatch(actions.updateBodyStatsByID(5, 21));
  await settle();
  expect(getState().bodyStats).toMatchObject({ data: { 5: entry }, error: { 5: { error } } });
  // Its day is drawn without what is gone.
  expect(types().includes(refreshCalendar.type)).toBe(error === 'ENTRY_DELETED');
  dispatch(actions.updateBodyStatsByID(5, 21));
  await settle();
  expect(getState().bodyStats.error[5]).toBeNull();
});

test('a deleted entry closes its own screen, and no other', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const { dispatch, settle, top, types, getState, service } = start();
  service.getByID$.mockImplementation(() => answer(entry));
  dispatch(actions.openBodyStats({ id: 5, userID: 21 }));
  dispatch(actions.deleteBodyStats({ id: 5, date: entry.date, userID: 21 }));
  await settle();
  expect([top()?.routeName === 'BodyStatsInfo', types().includes(showSummaryBodyStats.type)]).toEqual([false, true]);
  // The closing screen still shows it.
  expect(getState().bodyStats.data[5]).toBeDefined();
  jest.advanceTimersByTime(1000);
  expect(getState().bodyStats.data[5]).toBeUndefined();
  // From a client's calendar, say.
  dispatch(navigateTo('Profile', { id: 3 }));
  dispatch(actions.deleteBodyStats({ id: 5, date: entry.date, userID: 21 }));
  await settle();
  expect(top()?.routeName).toBe('Profile');
});

test('a moved entry is loaded again; its goal counts unless another entry gave way', async () => {
  const move = { type: 'bodyStat', id: 5, userID: 21, date: entry.date, newDate: '2026-03-02' } as const;
  for (const [replace, celebrations] of [
    [undefined, 1],
    [6, 0],
  ] as const) {
    const { dispatch, service, settle, types } = start();
    dispatch(actions.moveBodyStats({ ...move, ...(replace && { replace }) }));
    await settle();
    expect(service.getByID$).toHaveBeenCalledWith(21, 5);
    expect(types().filter((type) => type === showSummaryBodyStats.type)).toHaveLength(celebrations);
  }
});
