import { defer, delay, of, Subject, type Observable } from 'rxjs';
import { showBusy } from '@/base/busy/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';
import { saveSessionUser } from '@/base/session/actions';
import { unitsChanged } from '@/core/actions';
import { toUserUnits } from '@/core/units';
import { calendarUndo, refreshCalendar, refreshDownCalendar, refreshUpCalendar } from './actions';
import { isCalendarLoading } from './selectors';
import { calendarEpics } from './epics';
import type { CalendarDay } from './model';

beforeEach(() => void jest.useFakeTimers({ now: new Date('2025-03-12T10:00:00') }));

/** A test names only what it is about. */
type Answer = { calendar?: { date: string; items: object[] }[] };
const run = (answer$: Observable<Answer>, state: object = { user: clientAccount }) => {
  const getCalendarData$ = jest.fn(
    (_user: number, _start: string, _end: string) => answer$ as unknown as Observable<{ calendar?: CalendarDay[] }>,
  );
  return {
    ...runEpics([calendarEpics], { state, services: { calendarService: { getCalendarData$ } } }),
    getCalendarData$,
  };
};

test('the window holds whole weeks, grows by a week at a time, and ends within a year', () => {
  const { dispatch, getCalendarData$, getState } = run(of({ calendar: [] }));
  dispatch(settingsSetupComplete());
  dispatch(refreshDownCalendar());
  dispatch(refreshUpCalendar());
  expect(getCalendarData$.mock.calls).toEqual([
    [21, '2025-03-03', '2025-03-30'],
    [21, '2025-03-03', '2025-04-06'],
    [21, '2025-02-24', '2025-04-06'],
  ]);
  for (let week = 0; week < 60; week++) dispatch(refreshDownCalendar());
  expect(getState().calendar).toMatchObject({ startDate: '2025-02-24', endDate: '2026-02-22' });
});

/** In milliseconds. */
const DAY = 86_400_000;

test('an app that has been open for weeks still loads the days around today', () => {
  const { dispatch, getCalendarData$ } = run(of({ calendar: [] }));
  dispatch(settingsSetupComplete());
  jest.advanceTimersByTime(29 * DAY);
  dispatch(refreshCalendar());
  expect(getCalendarData$).toHaveBeenLastCalledWith(21, '2025-03-03', '2025-04-27');
  jest.advanceTimersByTime(365 * DAY);
  dispatch(refreshCalendar());
  expect(getCalendarData$).toHaveBeenLastCalledWith(21, '2026-03-30', '2026-04-26');
});

test('a phone whose clock was ahead loads the days around today once it is right again', () => {
  const { dispatch, getCalendarData$ } = run(of({ calendar: [] }));
  const now = Date.now();
  jest.setSystemTime(now + 200 * DAY);
  dispatch(settingsSetupComplete());
  jest.advanceTimersByTime(DAY);
  jest.setSystemTime(now);
  dispatch(refreshCalendar());
  expect(getCalendarData$).toHaveBeenLastCalledWith(21, '2025-03-03', '2025-03-30');
});

test('taps that follow each other quickly load one more week at a time', () => {
  const answer$ = new Subject<Answer>();
  const { dispatch, getCalendarData$ } = run(answer$);
  const tap = () => dispatch(refreshDownCalendar());
  [tap, tap, tap].forEach((press) => press());
  expect(getCalendarData$).toHaveBeenCalledTimes(1);
  answer$.next({ calendar: [] });
  answer$.complete();
  tap();
  expect(getCalendarData$).toHaveBeenCalledTimes(2);
});

test('what was run reads the same in other units, also when the days do not come anew', () => {
  const run$ = of({ calendar: [{ date: '2025-03-12', items: [{ id: 1, type: 'cardio', detail: { distance: 5 } }] }] });
  const { dispatch, getState } = run(run$);
  dispatch(refreshCalendar());
  dispatch(unitsChanged({ old: toUserUnits({}), now: toUserUnits({ unitDistance: 'miles' }) }));
  const distances = () => getState().calendar.data.map(({ items }) => items[0]?.detail);
  expect(distances()).toEqual([{ distance: 3.11 }]);
  dispatch(calendarUndo());
  expect(distances()).toEqual([{ distance: 3.11 }]);
});

test("a client's appointments stand on their local day by their hour, before the day's other items", () => {
  const appointment = (id: number, sort: number, startDate: string) => ({
    id,
    sort,
    type: 'appointmentV2',
    detail: { startDate, endDate: startDate },
  });
  const run$ = of({
    calendar: [
      { date: '2025-03-12', items: [{ id: 1, type: 'cardio' }, appointment(4, 2, '2025-03-12 12:00:00')] },
      { date: '2025-03-13', items: [appointment(2, 1, '2025-03-13 02:00:00')] },
    ],
  });
  const { dispatch, getState } = run(run$);
  dispatch(refreshCalendar());
  const days = getState().calendar.data.map(({ date, items }) => [date, items.map(({ id, sort }) => [id, sort])]);
  expect(days).toEqual([
    [
      '2025-03-12',
      [
        [4, 1],
        [2, 2],
        [1, undefined],
      ],
    ],
    ['2025-03-13', []],
  ]);
  expect(getState().calendar.data[0]?.items[1]).toMatchObject({
    type: 'appointment',
    detail: { startDate: '2025-03-12 22:00:00' },
  });
});

test('a refresh under way takes others along, but never shows one client the days of another', () => {
  const answer$ = new Subject<Answer>();
  const { dispatch, getCalendarData$, getState, actions } = run(answer$, {
    user: trainerAccount,
    session: { userid: 21 },
  });
  dispatch(refreshCalendar());
  dispatch(refreshCalendar());
  expect(getCalendarData$).toHaveBeenCalledTimes(1);
  dispatch(saveSessionUser(22, 'client'));
  expect(isCalendarLoading(getState())).toBe(false);
  const told = actions.length;
  answer$.next({ calendar: [] });
  answer$.complete();
  expect(actions.slice(told).map(({ type }) => type)).toEqual([showBusy.type]);
});

test.each([
  ['something is added', refreshCalendar],
  ['the units of a new user come', settingsSetupComplete],
])('when %s during a load, the days are asked for after it, and only what changed is drawn again', (_, change) => {
  const answers = [[1], [1, 2]].map((ids) => ({
    calendar: [
      { date: '2025-03-12', items: ids.map((id) => ({ id, type: 'cardio' })) },
      { date: '2025-03-13', items: [{ id: 3, type: 'cardio' }] },
    ],
  }));
  // The first answer is the slowest.
  const answer$ = defer(() => {
    const time = 50 * answers.length;
    return of(answers.shift() ?? {}).pipe(delay(time));
  });
  const { dispatch, getState } = run(answer$);
  dispatch(refreshCalendar());
  dispatch(change());
  jest.advanceTimersByTime(100);
  const before = getState().calendar.data;
  jest.advanceTimersByTime(2000);
  const after = getState().calendar.data;
  expect(after[0]?.items).toHaveLength(2);
  expect(after[1]).toBe(before[1]);
});
