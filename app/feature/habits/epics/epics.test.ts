import { NEVER, of, Subject, throwError } from 'rxjs';
import { infoEpic } from '@/base/alerts/epics';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { saveSessionUser } from '@/base/session/actions';
import type { Goal } from '@/feature/goals/model';
import { refreshCalendar } from '@/feature/calendar/actions';
import { navigateTo } from '@/navigation/actions';
import type { RouteName } from '@/navigation/model';
import { alerts } from '@/platform/alert/index.scripted';
import type { ServiceRegistry } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount } from '@/testing/state';
import * as actions from '../actions';
import { format } from '../habitHelpers';
import { busyMonths, type Habit, type HabitDailyItem } from '../model';
import { getHabitPlansByStatus } from '../selectors';
import { habitsEpic } from '.';

const plan = (id: number, more: Partial<Habit> = {}) =>
  ({ id, userID: 21, type: 'customHabit', name: `Habit ${id}`, ...more }) as Habit;
const day = (id: number, date: string, status = 'scheduled') =>
  ({ id, date, status, habit: plan(5) }) as HabitDailyItem;

type Habits = Partial<ServiceRegistry['habitsService']>;

/** A trainer is inside the account of client 21. */
function start(habitsService: Habits, open: RouteName[] = ['SessionMain']) {
  const nav = { index: open.length - 1, routes: open.map((routeName) => ({ key: routeName, routeName })) };
  const app = runEpics([busyEpic, infoEpic, habitsEpic], {
    state: { user: trainerAccount, session: { userid: 21 }, nav },
    services: { habitsService, goalService: { get$: () => of({ data: { goals: [{ id: 9 } as Goal] } }) as never } },
  });
  const plans = (status: 'current' | 'past' | 'upcoming') =>
    getHabitPlansByStatus(app.getState(), status).habits.map(({ id }) => id);
  return { ...app, plans };
}

describe('a plan opens the editor of its kind', () => {
  test.each([
    ['customHabit', 'AddCustomHabit'],
    ['followPortionGuide', 'AddPortionGuides'],
    ['prioritizeSelfCare', 'QuellorandHabit'],
  ])('%s: %s', (type, route) => {
    const { dispatch, actions: seen } = start({});
    dispatch(actions.openEditHabit(plan(5, { type })));
    expect(seen.find(navigateTo.match)?.payload.routeName).toBe(route);
  });
});

describe('a save', () => {
  test.each([
    [2200, 'Habit already scheduled'],
    [5, 'Unable to add'],
  ])('refused with code %i says "%s"', async (code, title) => {
    const { dispatch } = start({ add$: () => throwError(() => refusal({ code })) });
    dispatch(actions.addPortionGuides(format(plan(5))));
    await new Promise(setImmediate);
    expect(alerts.pop()?.title).toBe(title);
  });
});

describe('a day', () => {
  test('that is checked off is marked at once, celebrated, and loaded anew', () => {
    const streak = { currentStreak: 1, longestStreak: 0, milestoneHabit: 0, streakBroken: false, nextMilestone: 3 };
    const getDailyItem$ = jest.fn(() => NEVER);
    const { dispatch, getState, types } = start({ setDailyItem$: () => of(streak), getDailyItem$ });
    dispatch(actions.completeHabit(7, 21));
    expect(getState().habit.data).toEqual({ 7: { status: 'tracked' } });
    expect(getDailyItem$).toHaveBeenCalledWith(21, 7);
    expect(types()).toEqual(
      expect.arrayContaining(['SHOW_SUMMARY_HABIT', refreshCalendar.type, actions.updateHabitPlans.type]),
    );
  });

  test.each<[string, RouteName[], string]>([
    ['inside the account', ['TrainerMain', 'SessionMain', 'AllGoals', 'PreviewHabit'], 'SessionMain'],
    ["from a client's goals", ['TrainerMain', 'AllGoals', 'PastHabitsGoals', 'PreviewHabit'], 'AllGoals'],
    ['from elsewhere', ['TrainerMain', 'NotificationCenter', 'PreviewHabit'], 'TrainerMain'],
  ])('that is deleted %s closes its screens', (_where, routes, shown) => {
    const { dispatch, getState } = start({ deleteDailyItem$: () => of({}) }, routes);
    dispatch(actions.deleteDailyHabitItem(7, 21));
    expect(getState().nav.routes.at(-1)?.routeName).toBe(shown);
  });

  test('that was done since its page was loaded is not deleted from there, but shown', () => {
    const deleteDailyItem$ = jest.fn(() => of({}));
    const getDailyItem$ = () => of(day(7, '2026-03-02', 'tracked'));
    const { dispatch, getState } = start({ deleteDailyItem$, getDailyItem$ }, ['SessionMain', 'PreviewHabit']);
    dispatch(actions.storeHabitByID(7, day(7, '2026-03-02')));
    dispatch(actions.deleteDailyHabitItem(7, 21));
    expect(deleteDailyItem$).not.toHaveBeenCalled();
    expect(getState().habit.data[7]?.status).toBe('tracked');
  });
});

describe('lists of plans', () => {
  test('grow to their end, and ask for nothing beyond it', () => {
    const getList$ = jest.fn((_user: number, _status?: string, from = 0) =>
      of({ habits: [plan(from + 1), plan(from + 2)], total: 4 }),
    );
    const { dispatch, plans } = start({ getList$ });
    dispatch(actions.appendHabitsListByStatus('past'));
    dispatch(actions.getHabitsListByStatus('past'));
    for (let page = 0; page < 3; page++) dispatch(actions.appendHabitsListByStatus('past'));
    expect(getList$.mock.calls.map(([, status, from]) => [status, from])).toEqual([
      ['past', 0],
      ['past', 2],
    ]);
    expect([plans('past'), plans('current')]).toEqual([[1, 2, 3, 4], []]);
  });

  test('of one client do not show in the account of the next', () => {
    const late$ = new Subject<{ habits: Habit[]; total: number }>();
    const { dispatch, plans, getState } = start({ getList$: () => late$ });
    dispatch(actions.setHabitPlans('past', [plan(5)], 1));
    dispatch(actions.getCurrentHabitsGoals());
    dispatch(actions.getHabitsListByStatus('upcoming'));
    dispatch(saveSessionUser(22, 'client'));
    late$.next({ habits: [plan(6)], total: 1 });
    late$.complete();
    expect([plans('past'), plans('current'), plans('upcoming')]).toEqual([[], [], []]);
    expect(getState().busy).toEqual({});
  });

  test('load anew when one of their plans was deleted', () => {
    const getList$ = jest.fn(() => of({ habits: [], total: 0 }));
    const { dispatch } = start({ getList$, delete$: () => of({}) });
    dispatch(actions.setHabitPlans('current', [plan(5)], 1));
    dispatch(actions.deleteHabit(5));
    dispatch(actions.deleteHabit(6));
    expect(getList$.mock.calls).toEqual([[21, 'current', 0, null]]);
  });
});

describe('the progress calendar', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const march = { userID: 21, type: 'customHabit', name: 'Walk', startDate: '2024-03-01', endDate: '2024-03-31' };
  const april = { ...march, startDate: '2024-04-01', endDate: '2024-04-30' };

  test('asks for a month once, after a pause', () => {
    const getDailyItemList$ = jest.fn(() => of({ habitsDailyItems: [day(1, '2024-04-02')] }));
    const { dispatch, getState } = start({ getDailyItemList$ });
    dispatch(actions.getHabitCalendarByStartDate(march));
    jest.advanceTimersByTime(300);
    for (let times = 0; times < 2; times++) {
      dispatch(actions.getHabitCalendarByStartDate(april));
      jest.advanceTimersByTime(500);
    }
    expect(getDailyItemList$.mock.calls).toEqual([[april]]);
    expect(getState().habit.calendar).toEqual({ '2024-04-01': [day(1, '2024-04-02')] });
  });

  test('loads each month that is turned to, and one that did not come when it is asked for again', () => {
    const answers: Subject<{ habitsDailyItems: HabitDailyItem[] }>[] = [];
    const getDailyItemList$ = jest.fn(() => (answers[answers.length] = new Subject()));
    const { dispatch, getState } = start({ getDailyItemList$ });
    const turnTo = (month: typeof march) => {
      dispatch(actions.getHabitCalendarByStartDate(month));
      jest.advanceTimersByTime(500);
    };
    for (const month of [april, march, april]) turnTo(month);
    expect(getDailyItemList$.mock.calls).toEqual([[april], [march]]);
    answers[0]?.error(new Error('timeout'));
    answers[1]?.next({ habitsDailyItems: [] });
    expect(getState().habit.calendar).toEqual({ '2024-03-01': [] });
    expect([march, april].map(({ startDate }) => isBusy(getState(), busyMonths(startDate)))).toEqual([true, false]);
    turnTo(april);
    expect(getDailyItemList$).toHaveBeenCalledTimes(3);
  });

  test('gets nothing of the habit that it showed before', () => {
    const late$ = new Subject<{ habitsDailyItems: HabitDailyItem[] }>();
    const getDailyItemList$ = jest.fn(() => late$);
    const { dispatch, getState } = start({ getDailyItemList$ });
    dispatch(actions.getHabitCalendarByStartDate(march));
    jest.advanceTimersByTime(500);
    dispatch(actions.resetHabitCalendar());
    late$.next({ habitsDailyItems: [day(1, '2024-03-02')] });
    expect(getState().habit.calendar).toEqual({});
    dispatch(actions.getHabitCalendarByStartDate({ ...march, name: 'Read' }));
    jest.advanceTimersByTime(500);
    expect(getDailyItemList$).toHaveBeenCalledTimes(2);
  });
});
