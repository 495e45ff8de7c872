import { NEVER, of, Subject, throwError, type Observable } from 'rxjs';
import { clearData, unitsChanged } from '@/core/actions';
import { toUserUnits } from '@/core/units';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { refreshCalendar } from '@/feature/calendar/actions';
import { nutritionEpic } from '@/feature/nutrition/epics';
import { saveSessionUser } from '@/base/session/actions';
import * as actions from '../actions';
import { clientDashboardEpic } from './dashboardEpic';

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-05-31T10:00:00') }));

const answer = <Data>(data: Data) => of({ data }) as Observable<never>;
const failure = () => throwError(() => new Error('No network'));

type Run = Parameters<typeof runEpics>[1];
const run = (services: NonNullable<Run>['services'], state: StateParts = { user: clientAccount }) =>
  runEpics([nutritionEpic, clientDashboardEpic], { state, services });

/** A trainer inside the account of client 21. */
const inSession: StateParts = { user: trainerAccount, session: { userid: 21 } };
const page = (...ids: number[]) =>
  ({ accomplishments: ids.map((id) => ({ accomplishmentID: id, itemDate: '2026-05-01', type: 'habit' })) }) as never;
const tiles = [{ type: 'steps' as const }];

test('many refreshes give one load, with what the last one asked for', () => {
  const { dispatch, actions: sent } = run({});
  dispatch(actions.refreshDashboard(true));
  jest.advanceTimersByTime(900);
  dispatch(actions.refreshDashboard(false));
  jest.advanceTimersByTime(900);
  expect(sent.filter(actions.fetchClientDashData.match)).toEqual([]);
  jest.advanceTimersByTime(100);
  expect(sent.filter(actions.fetchClientDashData.match)).toHaveLength(1);
  expect(sent.filter(refreshCalendar.match)).toEqual([]);
});

test('the tiles that show are loaded, over three months; one that fails keeps what it had', () => {
  const record = (id: number, date: string, steps: number) => ({ id, date, data: { steps } });
  const getList$ = jest.fn(() => answer({ healthData: [record(1, '2026-05-30', 4000), record(2, '2026-05-30', 500)] }));
  const { dispatch, getState } = run({
    userService: {
      getDashConfiguration$: () => answer({ tiles: [{ type: 'steps' }, { type: 'sleep' }, { type: '?' }] }),
    },
    healthDataService: { getList$, getListSleep$: failure },
  });
  dispatch(actions.dashboardProgressSleep({ value: 7 }));
  dispatch(actions.getDashConfigration());
  const { configuration, progress } = getState().clientDashboard;
  expect(configuration.tiles).toEqual([{ type: 'steps' }, { type: 'sleep' }]);
  expect(getList$.mock.calls).toEqual([[{ userID: 21, type: 'step', startDate: '2026-02-28', endDate: '2026-05-31' }]]);
  expect(progress.steps).toMatchObject({ value: 4500, unit: 'steps' });
  expect(progress.sleep).toEqual({ value: 7 });
});

test('a weight reads in the new units at once, and no other tile is emptied', () => {
  const { dispatch, getState } = run({});
  dispatch(actions.dashboardProgressWeight({ value: 80, unit: 'kg' }));
  dispatch(actions.dashboardProgressSteps({ value: 4500, unit: 'steps' }));
  dispatch(unitsChanged({ old: toUserUnits({}), now: toUserUnits({ unitWeight: 'lbs' }) }));
  const { weight, steps } = getState().clientDashboard.progress;
  expect([weight, steps]).toEqual([
    { value: 176.37, unit: 'lbs' },
    { value: 4500, unit: 'steps' },
  ]);
});

test('without an answer the usual tiles show, or the known ones stay; a choice that is refused is told, and taken back', () => {
  const { dispatch, getState, types } = run({
    userService: { getDashConfiguration$: failure, setDashConfiguration$: failure },
    healthDataService: { getList$: failure, getListSleep$: failure },
  });
  dispatch(actions.getDashConfigration());
  dispatch(actions.setDashConfigration(tiles));
  expect(getState().clientDashboard.configuration).toEqual({ tiles: null, isKnown: true });
  expect(types()).toContain('SHOW_INFO');
  dispatch(actions.dashboardStoreTilesConfiguration(tiles));
  dispatch(actions.getDashConfigration());
  expect(getState().clientDashboard.configuration).toEqual({ tiles, isKnown: true });
});

test('of two kinds of movement screens the latest one counts', () => {
  const dates = { full: ['2026-03-01', '2026-04-01'], modified: ['2026-05-01'] };
  const getFMS$ = ({ type }: { type: string }) =>
    of({ fms: dates[type as keyof typeof dates].map((date, index) => ({ date, score: index + 12 })) }) as never;
  const { dispatch, getState } = run(
    { GraphsService: { getFMS$ } },
    { ...inSession, groupSettings: { 1: { addons: { fms: true } } } },
  );
  dispatch(actions.fetchSelectedTiles([{ type: 'fmsScore' }]));
  expect(getState().clientDashboard.progress.fms).toMatchObject({
    value: 12,
    type: 'modified',
    lastRecordedDate: '2026-05-01',
  });
});

test('of two heart rates of a day the later one shows, not their sum', () => {
  const healthData = [61, 58].map((restingHeartRate, id) => ({ id, date: '2026-05-30', data: { restingHeartRate } }));
  const { dispatch, getState } = run({ healthDataService: { getList$: () => answer({ healthData }) } });
  dispatch(actions.fetchSelectedTiles([{ type: 'restingHeartRate' }]));
  expect(getState().clientDashboard.progress).toMatchObject({ heartRate: { value: 58 } });
});

test("a late answer never shows one client's data under another's name, nor holds the other's back", () => {
  const answers = new Map<number, Subject<never>>();
  const ask = (user: number) => {
    const answer$ = new Subject<never>();
    answers.set(user, answer$);
    return answer$;
  };
  const { dispatch, getState } = run(
    {
      accomplishmentsService: { getAccomplishmentsList$: ask },
      userService: { getDashConfiguration$: () => NEVER },
      healthDataService: {
        getList$: () => answer({ healthData: [{ id: 1, date: '2026-05-30', data: { steps: 9 } }] }),
      },
    },
    inSession,
  );
  dispatch(actions.fetchSelectedTiles(tiles));
  dispatch(actions.getMyAccomplishments());
  dispatch(saveSessionUser(22, 'client'));
  expect(getState().clientDashboard.progress.steps).toEqual({});
  dispatch(actions.getMyAccomplishments());
  answers.get(21)?.next(page(1, 2));
  expect(getState().clientDashboard.accomplishments).toEqual({ data: [] });
  answers.get(22)?.next(page(3));
  answers.get(22)?.complete();
  expect(getState().clientDashboard.accomplishments).toMatchObject({ data: [{ id: 3 }] });
});

test('pages of achievements follow each other, and a new first page ends the one under way', () => {
  const next$ = new Subject<never>();
  const getAccomplishmentsList$ = jest.fn((_user: number, start = 0) =>
    start === 0 ? (of(page(1, 2)) as Observable<never>) : next$,
  );
  const { dispatch, getState } = run({ accomplishmentsService: { getAccomplishmentsList$ } });
  const ids = () => getState().clientDashboard.accomplishments.data.map(({ id }) => id);
  dispatch(actions.getMyAccomplishments());
  dispatch(actions.getNextAccomplishments());
  dispatch(actions.getNextAccomplishments());
  expect(getAccomplishmentsList$.mock.calls).toEqual([
    [21, 0, 10],
    [21, 2, 10],
  ]);
  dispatch(actions.getMyAccomplishments());
  expect(getState().busy).toEqual({});
  next$.next(page(3));
  expect(ids()).toEqual([1, 2]);
  dispatch(actions.getNextAccomplishments());
  // Something new on top has moved the second one on.
  next$.next(page(2, 3));
  expect(ids()).toEqual([1, 2, 3]);
  // An empty page is the last one.
  getAccomplishmentsList$.mockReturnValue(of(page()) as Observable<never>);
  dispatch(actions.getMyAccomplishments());
  dispatch(actions.getNextAccomplishments());
  getAccomplishmentsList$.mockClear();
  dispatch(actions.getNextAccomplishments());
  expect(getAccomplishmentsList$).not.toHaveBeenCalled();
});

test('the food of the days that the calendar holds, with a week more where the user looks on', () => {
  const getList$ = jest.fn((_user: number, start: string) =>
    start === '2026-05-18' ? failure() : answer({ nutrition: [] }),
  );
  const { dispatch, getState } = run({
    dailyNutritionService: { getList$ },
    goalService: { getNutrition$: () => answer({ caloricGoal: 2000 }) },
  });
  dispatch(actions.getDailyNutritionData());
  expect(getState().clientDashboard.todo).toEqual({ goal: { caloricGoal: 2000 } });
  dispatch(actions.refreshDailyNutritionUp());
  dispatch(actions.refreshDailyNutritionDown());
  expect(getList$.mock.calls.map(([, ...window]) => window)).toEqual([
    ['2026-05-18', '2026-06-14'],
    ['2026-05-11', '2026-06-14'],
    ['2026-05-18', '2026-06-21'],
  ]);
});

test('a sign-out forgets the choice of tiles', () => {
  const { dispatch, getState } = run({});
  dispatch(actions.dashboardStoreTilesConfiguration(tiles));
  dispatch(clearData());
  expect(getState().clientDashboard.configuration).toEqual({ tiles: [], isKnown: false });
});
