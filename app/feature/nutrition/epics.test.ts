import { NEVER, of, throwError } from 'rxjs';
import type { ApiResponse } from '@/api/requestService';
import { infoEpic } from '@/base/alerts/epics';
import { busyEpic } from '@/base/busy/whileBusy';
import { saveSessionUser } from '@/base/session/actions';
import { getDailyNutritionData } from '@/feature/dashboard/actions';
import { alerts } from '@/platform/alert/index.scripted';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import * as actions from './actions';
import { nutritionEpic } from './epics';
import { storedNutrition } from './reducer';

const answer = <Data>(data: Data) => of({ data, status: 200 } as ApiResponse<Data>);
const day = { id: 7, date: '2026-12-09', calories: 1800, numberOfComments: 2 };

function start(state: StateParts = { user: clientAccount }) {
  const dailyNutritionService = {
    get$: jest.fn(() => of({ nutrition: day })),
    getById$: jest.fn(() => of({ nutrition: day })),
    getList$: jest.fn(() => answer({ nutrition: [day] })),
  };
  const mealPlanService = { get$: jest.fn(() => of({ mealPlan: { mealPlanID: 3 } })) };
  const goalService = { getNutrition$: jest.fn(() => answer({ caloricGoal: 2000 })) };
  const app = runEpics([busyEpic, infoEpic, nutritionEpic], {
    state,
    services: { dailyNutritionService, mealPlanService, goalService } as never,
  });
  const settle = async () => {
    for (let step = 0; step < 10; step++) await new Promise(setImmediate);
  };
  return { ...app, dailyNutritionService, mealPlanService, goalService, settle };
}

test('a day is loaded with the meal plan and the number of its comments', async () => {
  const { dispatch, settle, getState, mealPlanService, dailyNutritionService } = start();
  dispatch(actions.openNutrition({ date: day.date }));
  expect(getState().busy).toHaveProperty([`food 21 ${day.date}`]);
  await settle();
  expect(getState().nav.routes.at(-1)).toMatchObject({
    routeName: 'Meals',
    params: { date: day.date, transition: { type: 'slideHorizontal' } },
  });
  expect([mealPlanService.get$, dailyNutritionService.get$].map((ask) => ask.mock.calls)).toEqual([
    [[21]],
    [[21, day.date]],
  ]);
  expect(getState()).toMatchObject({
    dailyNutrition: { data: { 21: { [day.date]: day } } },
    comments: { numberOfComments: { 'dailyNutrition 7': 2 } },
    mealPlans: { data: { 21: { mealPlanID: 3 } } },
    busy: {},
  });
});

test('a day that is opened once more does not wait for a load that hangs', async () => {
  const { dispatch, settle, getState, dailyNutritionService } = start();
  dailyNutritionService.get$.mockReturnValueOnce(NEVER);
  dispatch(actions.openNutrition({ date: day.date, userID: 21 }));
  await settle();
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  expect(getState().dailyNutrition.data[21]).toEqual({ [day.date]: day });
  expect(getState().busy).toEqual({});
});

test('a trainer opens the day of any client by its id; another client cannot be named by a client', async () => {
  for (const [user, client] of [
    [trainerAccount, 30],
    [clientAccount, 21],
  ] as const) {
    const { dispatch, settle, getState, dailyNutritionService } = start({ user });
    dispatch(actions.openNutrition({ id: 7, userID: 30 }));
    await settle();
    expect(dailyNutritionService.getById$).toHaveBeenCalledWith(7);
    expect(Object.keys(getState().dailyNutrition.data)).toEqual([String(client)]);
  }
});

test('of a day without its meal plan nothing is kept, and the page stops loading', async () => {
  const { dispatch, settle, getState, mealPlanService } = start();
  mealPlanService.get$.mockReturnValue(throwError(() => new Error('timeout')));
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  expect(getState()).toMatchObject({ dailyNutrition: { data: {} }, busy: {} });
});

test('offline the user is told, and nothing is asked for', async () => {
  setConnection({ type: 'none' });
  const { dispatch, settle, getState, dailyNutritionService } = start();
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  setConnection({ type: 'wifi' });
  expect(alerts.pop()).toMatchObject({
    title: 'Unable to get',
    message: 'Please check your internet connection',
  });
  expect(dailyNutritionService.get$).not.toHaveBeenCalled();
  expect(getState().busy).toEqual({});
});

test('a day without food shows the goal, until food comes', async () => {
  const { dispatch, settle, getState, dailyNutritionService } = start({
    user: clientAccount,
    userSettings: { 21: { nutritionTrackingPerference: 'trackWithFitbit' } },
  });
  const shown = () => getState().dailyNutrition.data[21]?.[day.date];
  const empty = { isNullData: true, source: 'fitbit', goal: { caloricGoal: 2000 } };
  dispatch(actions.openNullNutrition({ date: day.date }));
  await settle();
  expect(shown()).toMatchObject(empty);
  // Right after the start nobody knows yet that there is none.
  const withoutFood = { date: day.date, calories: 0 };
  dailyNutritionService.get$.mockReturnValueOnce(of({ nutrition: withoutFood }) as never);
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  expect(shown()).toMatchObject(empty);
  const withoutID = { date: day.date, calories: 300 };
  dailyNutritionService.get$.mockReturnValueOnce(of({ nutrition: withoutID }) as never);
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  expect(shown()).toEqual(withoutID);
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  expect(shown()).toEqual(day);
});

test('the graph shows the days that were asked for last, of each client by itself', async () => {
  const { dispatch, settle, getState, dailyNutritionService } = start({ user: trainerAccount });
  const december = ['2026-12-07', '2026-12-20'] as const;
  const november = ['2026-11-23', '2026-12-06'] as const;
  dispatch(actions.getNutritionGraphData(30, ...december));
  dailyNutritionService.getList$.mockReturnValueOnce(throwError(() => new Error('timeout')));
  dispatch(actions.getNutritionGraphData(31, ...november));
  await settle();
  expect(getState().nutritionReducer).toEqual({
    30: { startDate: december[0], endDate: december[1], nutrition: [day] },
    31: { startDate: november[0], endDate: november[1], nutrition: null },
  });
});

test('nothing of a client is left in the account of the next one', async () => {
  const { dispatch, settle, getState } = start({ user: trainerAccount, session: { userid: 30 } });
  dispatch(actions.openNutrition({ date: day.date }));
  await settle();
  dispatch(saveSessionUser(31, 'client', 31));
  expect(getState().dailyNutrition.data).toEqual({});
});

test('of the days that were opened the latest come back after a restart, whosever they are', () => {
  const daysOf = (month: string) =>
    Object.fromEntries(
      Array.from({ length: 28 }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`).map((date) => [
        date,
        { ...day, date },
      ]),
    );
  const { data } = storedNutrition({ data: { 21: daysOf('2026-11'), 30: daysOf('2026-12') } });
  expect([Object.keys(data[21] ?? {}).sort()[0], Object.keys(data[30] ?? {}).length]).toEqual(['2026-11-07', 28]);
});

test('of the dashboard, days that did not come leave those that are there', async () => {
  const { dispatch, settle, getState, dailyNutritionService } = start();
  dispatch(getDailyNutritionData());
  await settle();
  dailyNutritionService.getList$.mockReturnValue(throwError(() => new Error('timeout')));
  dispatch(getDailyNutritionData());
  await settle();
  expect(getState().clientDashboard.todo).toEqual({ nutrition: [day], goal: { caloricGoal: 2000 } });
});

test('a diary that could not be read is told of until the link is mended or cut', () => {
  const { dispatch, getState } = start();
  const tells = () => getState().mfp.mfpSyncErrorFlag;
  dispatch(actions.storeMfpStatus({ connected: true, diaryShare: true, lastSyncedAt: '2026-12-09 10:00:00' }));
  dispatch(actions.storeMfpSyncError());
  dispatch(actions.storeMfpStatus({ diaryShare: false }));
  expect([tells(), getState().mfp.connected]).toEqual([true, true]);
  dispatch(actions.storeMfpStatus({ connected: false }));
  expect(tells()).toBe(false);
});
