import { of, throwError } from 'rxjs';
import { infoEpic } from '@/base/alerts/epics';
import type { Action } from '@/base/effects/epic';
import { refreshCalendar } from '@/feature/calendar/actions';
import { navigateTo } from '@/navigation/actions';
import { alerts } from '@/platform/alert/index.scripted';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount } from '@/testing/state';
import * as actions from './actions';
import { fmsEpic } from './epics';
import { toEntries, type FmsAssessment } from './model';

const ME = 21;
const planned: FmsAssessment = {
  id: 5,
  userID: ME,
  date: '2026-03-01',
  status: 'scheduled',
  type: 'full',
  exercises: [],
};

function start(fmsType?: string) {
  const fmsService = {
    get: jest.fn(async (_userID: number, id: number): Promise<FmsAssessment> => ({ ...planned, id, score: 14 })),
    set: jest.fn(async (_sent: object) => ({})),
    add: jest.fn(async () => ({ id: 9 })),
    delete: jest.fn(async () => ({})),
  };
  const setProfile$ = jest.fn(() => of({}));
  const app = runEpics([infoEpic, fmsEpic], {
    state: {
      user: clientAccount,
      fms: { byId: { 5: planned, 6: { ...planned, id: 6, userID: 22, date: '2026-03-02' } } },
      userProfile: { [ME]: { settings: { fmsType } } } as never,
    },
    services: { fmsService, userService: { setProfile$ } } as never,
  });
  const run = async (action: Action) => {
    app.dispatch(action);
    for (let step = 0; step < 20; step++) await new Promise(setImmediate);
  };
  const top = () => app.getState().nav.routes.at(-1);
  const typeOf = () => app.getState().userProfile[ME]?.settings?.fmsType;
  return { ...app, fmsService, setProfile$, run, top, typeOf };
}
beforeEach(() => void (alerts.length = 0));
afterEach(() => {
  jest.useRealTimers();
  setConnection({ type: 'wifi' });
});

test('results are saved in the user’s unit, and come back with the scores of the service', async () => {
  const { run, fmsService, getState, types } = start();
  const exercises = [{ type: 'forwardReach', leftScore: '12.5' }];
  await run(actions.saveFMS(planned, toEntries({ exercises })));
  expect(fmsService.set).toHaveBeenCalledWith({
    ...planned,
    score: 14,
    exercises,
    status: 'tracked',
    unitBodystats: 'cm',
  });
  expect(getState().fms).toMatchObject({ byId: { 5: { score: 14 } } });
  expect(types()).toContain(refreshCalendar.type);
  // Saved once more, they show even if they cannot be loaded.
  fmsService.get.mockRejectedValue(new Error('timeout'));
  await run(actions.saveFMS(planned, { deepSquat: { type: 'deepSquat', leftScore: 1, score: 2 } }));
  expect(getState().fms.byId[5]).toMatchObject({
    status: 'tracked',
    score: null,
    exercises: [{ leftScore: 1, score: null }],
  });
});

test('results that another device has saved since the form was opened stay', async () => {
  const { run, fmsService } = start();
  const [squat, reach] = [
    { type: 'deepSquat', leftScore: 3 },
    { type: 'forwardReach', leftScore: '12.5' },
  ];
  fmsService.get.mockResolvedValueOnce({ ...planned, date: '2026-03-05', exercises: [squat] });
  await run(actions.saveFMS(planned, toEntries({ exercises: [reach] })));
  expect(fmsService.set).toHaveBeenCalledWith(
    expect.objectContaining({ date: '2026-03-05', exercises: [squat, reach] }),
  );
});

test.each([
  ['refused', () => Promise.reject(refusal({ code: 1 })), 'Unable to save FMS'],
  ['lost', () => Promise.reject(new Error('timeout')), 'Unable to save FMS'],
])('a save that is %s is told, and changes nothing', async (_how, answer, message) => {
  const { run, fmsService, getState } = start();
  fmsService.set.mockImplementation(answer);
  await run(actions.saveFMS(planned, { deepSquat: { type: 'deepSquat', leftScore: 2 } }));
  expect(alerts).toMatchObject([{ title: '', message }]);
  expect(getState().fms.byId[5]).toEqual(planned);
});

test('results of one that was deleted meanwhile are saved as a new one, which its page then shows', async () => {
  const { run, fmsService, getState, top } = start();
  await run(actions.openFMS({ id: 5, userID: ME }));
  const exercises = [{ type: 'deepSquat', leftScore: 2 }];
  fmsService.set.mockRejectedValueOnce(refusal({ code: 404 }));
  await run(actions.saveFMS(planned, toEntries({ exercises })));
  expect(fmsService.add).toHaveBeenCalledWith(ME, planned.date);
  expect(fmsService.set).toHaveBeenLastCalledWith(expect.objectContaining({ id: 9, exercises, status: 'tracked' }));
  expect(top()).toMatchObject({ routeName: 'FMS', params: { id: 9 } });
  expect(getState().fms.byId).toMatchObject({ 9: { score: 14 } });
  expect(getState().fms.byId[5]).toBeUndefined();
});

test('offline, what was asked for is named', async () => {
  setConnection({ type: 'none' });
  const { run, fmsService } = start();
  for (const action of [actions.saveFMS(planned, {}), actions.deleteFMS({ id: 5 }), actions.addFMS(['2026-03-03'], ME)])
    await run(action);
  expect(alerts.map(({ message }) => message)).toEqual(
    ['save', 'delete', 'add'].map((what) => `Unable to ${what}. Please check your internet connection`),
  );
  expect(fmsService.set).not.toHaveBeenCalled();
});

test('a day opens its assessment, and gets one if it has none of this client', async () => {
  const { run, fmsService, top } = start();
  await run(actions.addFMS(['2026-03-01'], ME));
  expect([top(), fmsService.add.mock.calls]).toMatchObject([{ routeName: 'FMS', params: { id: 5 } }, []]);
  await run(actions.addFMS(['2026-03-02'], ME));
  expect([top(), fmsService.add.mock.calls]).toMatchObject([{ params: { id: 9 } }, [[ME, '2026-03-02']]]);
  fmsService.add.mockRejectedValueOnce(new Error('timeout'));
  await run(actions.addFMS(['2026-03-03'], ME));
  expect(alerts).toMatchObject([{ message: 'Unable to add' }]);
});

test('of several days only the free ones get an assessment; one that fails is told', async () => {
  const { run, fmsService, types } = start();
  const days = ['2026-03-01', '2026-03-02', '2026-03-03', '2026-03-04'];
  await run(actions.addFMS(days, ME));
  expect(fmsService.add.mock.calls.map(([, date]: unknown[]) => date)).toEqual(days.slice(1));
  expect(types().filter((type) => type === refreshCalendar.type)).toHaveLength(1);

  const failing = start();
  failing.fmsService.add.mockRejectedValueOnce(new Error('timeout'));
  await failing.run(actions.addFMS(days, ME));
  expect(failing.fmsService.add).toHaveBeenCalledTimes(3);
  expect(alerts).toMatchObject([{ message: 'Unable to add' }]);
});

test('a day whose assessment was moved or deleted elsewhere gets a new one', async () => {
  for (const days of [[planned.date], [planned.date, '2026-03-04']]) {
    const moved = start();
    moved.fmsService.get.mockResolvedValueOnce({ ...planned, date: '2026-03-08' });
    const deleted = start();
    deleted.fmsService.get.mockRejectedValueOnce(refusal({ code: 404 }));
    for (const { run, fmsService } of [moved, deleted]) {
      await run(actions.addFMS(days, ME));
      expect(fmsService.add.mock.calls).toEqual(days.map((day) => [ME, day]));
    }
  }
});

test('one that was deleted elsewhere leaves its day free, though a form may hold it; one that cannot be loaded stays', async () => {
  const { run, fmsService, getState, types } = start();
  fmsService.get.mockRejectedValueOnce(new Error('timeout'));
  await run(actions.updateFms(5, ME));
  expect(getState().fms).toEqual({
    byId: expect.objectContaining({ 5: planned }) as object,
    errors: { 5: 'CONNECTION_ERROR' },
  });
  fmsService.get.mockRejectedValueOnce(refusal({ code: 404 }));
  await run(actions.updateFms(5, ME));
  expect(getState().fms.errors).toEqual({ 5: 'ENTRY_DELETED' });
  expect(types()).toContain(refreshCalendar.type);
  await run(actions.addFMS([planned.date], ME));
  expect(fmsService.add).toHaveBeenCalledWith(ME, planned.date);
});

test.each([
  [undefined, 'modified'],
  ['full', 'modified'],
  ['modified', 'full'],
])('the set of tests is switched from %s to %s, once the service agrees', async (before, after) => {
  const { run, setProfile$, typeOf } = start(before);
  setProfile$.mockReturnValueOnce(throwError(() => refusal({ code: 1 })));
  await run(actions.switchFMS(5, ME));
  expect([typeOf(), alerts[0]?.message]).toEqual([before, expect.stringContaining("couldn't change type")]);
  await run(actions.switchFMS(5, ME));
  expect(typeOf()).toBe(after);
});

test('the first choice of a set counts once it is saved', async () => {
  const { run, setProfile$, fmsService, typeOf } = start();
  setProfile$.mockReturnValueOnce(throwError(() => new Error('timeout')));
  await run(actions.updateFmsType(5, ME, 'modified'));
  expect([typeOf(), alerts[0]?.message, fmsService.set.mock.calls]).toEqual([undefined, "FMS type wasn't saved", []]);
  await run(actions.updateFmsType(5, ME, 'full'));
  expect(fmsService.set).toHaveBeenCalledWith({ id: 5, type: 'full' });
  expect(typeOf()).toBe('full');
});

test('one that cannot be deleted stays on its screen', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const { run, fmsService, getState, top } = start();
  await run(actions.openFMS({ id: 5, userID: ME }));
  fmsService.delete.mockRejectedValueOnce(new Error('timeout'));
  for (const isLeft of [true, false]) {
    await run(actions.deleteFMS({ id: 5 }));
    jest.advanceTimersByTime(1000);
    expect([5 in getState().fms.byId, top()?.routeName === 'FMS']).toEqual([isLeft, isLeft]);
  }
});

test('a deleted one closes its screen, unless another has been opened', async () => {
  const { run, dispatch, fmsService, top } = start();
  await run(actions.openFMS({ id: 5, userID: ME }));
  await run(actions.deleteFMS({ id: 5 }));
  expect(top()?.routeName).not.toBe('FMS');
  await run(actions.openFMS({ id: 5, userID: ME }));
  let answer = () => {};
  fmsService.delete.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve({}))));
  await run(actions.deleteFMS({ id: 5 }));
  dispatch(navigateTo('NotificationCenter'));
  answer();
  await run({ type: 'nothing' });
  expect(top()?.routeName).toBe('NotificationCenter');
});
