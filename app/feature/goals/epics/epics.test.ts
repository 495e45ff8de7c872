import { NEVER, of, Subject, throwError } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { infoEpic } from '@/base/alerts/epics';
import { refreshCalendar } from '@/feature/calendar/actions';
import { showSummaryCustomGoal } from '@/feature/summary/actions';
import { navigateTo } from '@/navigation/actions';
import type { RouteName } from '@/navigation/model';
import { alerts } from '@/platform/alert/index.scripted';
import type { ServiceRegistry } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount } from '@/testing/state';
import * as actions from '../actions';
import { busyGoals } from '../model';
import type { Goal } from '../model';
import { editedNutritionGoal, getGoalsFromState } from '../selectors';
import { goalsEpic } from '.';

const goal = (id: number, type = 'textGoal', more: Partial<Goal> = {}): Goal => ({ id, type, ...more });
const CLIENT = 21;
const OTHER = 22;

/** Answers like the service: 45 goals are achieved, one is current. */
const getGoals = (_user: number, achieved = false, start = 0, count = 20) => {
  const ids = Array.from({ length: 45 }, (_, index) => 100 + index);
  const goals = achieved ? ids.slice(start, start + count).map((id) => goal(id)) : [goal(1)];
  return of({ data: { goals, total: achieved ? ids.length : 1 } }) as never;
};

const settle = () => new Promise(setImmediate);

/** A trainer is inside the account of the client. */
function start(goalService: Partial<ServiceRegistry['goalService']> = {}, top: RouteName = 'SessionMain') {
  const get$ = jest.fn(getGoals);
  const app = runEpics([busyEpic, infoEpic, goalsEpic], {
    state: {
      user: trainerAccount,
      session: { userid: CLIENT },
      nav: { index: 0, routes: [{ key: top, routeName: top }] },
    },
    services: { goalService: { get$, ...goalService } },
  });
  const goals = (achieved = false) => getGoalsFromState(app.getState(), CLIENT, achieved);
  return { ...app, get$, goals };
}

test('goals that are asked for once more do not wait for a load that hangs', () => {
  const { dispatch, get$, goals, getState } = start();
  get$.mockReturnValueOnce(NEVER as never);
  dispatch(actions.fetchGoals(CLIENT, false));
  dispatch(actions.fetchGoals(CLIENT));
  expect([goals().length, isBusy(getState(), busyGoals(CLIENT))]).toEqual([1, false]);
});

describe('achieved goals', () => {
  test('come by twenties to their end, also after one of them was deleted or another goal was changed', () => {
    const { dispatch, get$, goals } = start();
    dispatch(actions.fetchAllGoals(CLIENT));
    const counts = [goals(true).length];
    for (let page = 0; page < 3; page++) {
      dispatch(actions.getPastGoals(CLIENT));
      counts.push(goals(true).length);
    }
    expect(counts).toEqual([20, 40, 45, 45]);
    expect(get$.mock.calls.map(([, achieved, from]) => [achieved, from])).toEqual([
      [true, 0],
      [false, undefined],
      [true, 20],
      [true, 40],
    ]);
    for (const achieved of [true, false]) dispatch(actions.fetchGoals(CLIENT, achieved));
    expect(goals(true)).toHaveLength(20);
    dispatch(actions.getPastGoals(CLIENT));
    expect(goals(true)).toHaveLength(40);
  });

  test('stay when the next load of all fails', () => {
    const { dispatch, get$, goals, getState } = start();
    dispatch(actions.fetchAllGoals(CLIENT));
    get$.mockImplementation((_user, achieved) =>
      achieved ? (throwError(() => new Error('offline')) as never) : getGoals(CLIENT),
    );
    dispatch(actions.fetchAllGoals(CLIENT));
    expect([goals().length, goals(true).length, isBusy(getState(), busyGoals(CLIENT))]).toEqual([1, 20, false]);
  });
});

describe('the progress of a custom goal', () => {
  test.each<[number, RouteName, boolean[]]>([
    [99, 'AllGoals', [false]],
    [100, 'AllGoals', [true, false]],
    [100, 'SessionMain', [false]],
  ])('at %i %% on %s', async (percent, top, loaded) => {
    const { dispatch, get$, types } = start({ setProgress$: () => of({}) as never }, top);
    dispatch(actions.updateGoalProgress(1, CLIENT, percent));
    await settle();
    expect(get$.mock.calls.map(([, achieved]) => achieved)).toEqual(loaded);
    const celebrates = [showSummaryCustomGoal.type, refreshCalendar.type].map((type) => types().includes(type));
    expect(celebrates).toEqual([percent === 100, percent === 100]);
  });
});

test('a goal that was just reached joins the past ones, also when they were opened before the service had it', async () => {
  const saved$ = new Subject<never>();
  const { dispatch, get$ } = start({ setProgress$: () => saved$ });
  dispatch(actions.updateGoalProgress(1, CLIENT, 100));
  await settle();
  dispatch(navigateTo('AllGoals', { clientID: CLIENT }));
  saved$.next({} as never);
  await settle();
  expect(get$.mock.calls.map(([, achieved]) => achieved)).toContain(true);
});

test.each([
  ['Unable to delete', actions.deleteGoal(1, CLIENT, false)],
  ['Error', actions.updateGoalProgress(1, CLIENT, 80)],
  ['Error', actions.saveCustomGoal(1, 'Run far', CLIENT)],
])('"%s" is told when the service refuses %j, and the goal stays', async (title, change) => {
  const refuse = () => throwError(() => refusal({ code: 5 }));
  const { dispatch, goals, get$ } = start({ delete$: refuse, setProgress$: refuse, set$: refuse });
  dispatch(actions.updateGoals(CLIENT, [goal(1)]));
  dispatch(change);
  await settle();
  expect([alerts.pop()?.title, goals().length, get$.mock.calls]).toEqual([title, 1, []]);
});

test('a new nutrition goal has nothing of the one that was edited before, and leaves another client’s alone', () => {
  const { dispatch, getState } = start();
  dispatch(actions.updateGoals(CLIENT, [goal(7, 'nutritionGoal', { caloricGoal: 1800, proteinPercent: 25 })]));
  dispatch(actions.openNutritionGoal(CLIENT, 7));
  const first = { id: 7, goalType: 'protein', caloricGoal: 1800 };
  expect(editedNutritionGoal(getState(), CLIENT)).toMatchObject(first);
  dispatch(actions.openNutritionGoal(OTHER));
  dispatch(actions.updateGoalNutrition(OTHER, { caloricGoal: 3000 }));
  dispatch(actions.resetGoalNutrition(OTHER));
  expect(editedNutritionGoal(getState(), CLIENT)).toMatchObject(first);
  dispatch(actions.openNutritionGoal(CLIENT));
  expect(editedNutritionGoal(getState(), CLIENT)).toMatchObject({
    id: null,
    goalType: 'calorieOnly',
    caloricGoal: 2400,
  });
});

test('the editor of a weight goal gets the last weight of its own client only', () => {
  const answers = [new Subject<never>(), new Subject<never>()];
  const waiting = [...answers];
  const app = runEpics([goalsEpic], {
    state: { user: trainerAccount, session: { userid: CLIENT } },
    services: { userService: { getClientSummary$: () => waiting.shift() as never } },
  });
  app.dispatch(actions.openWeightGoal(CLIENT));
  app.dispatch(actions.openWeightGoal(CLIENT));
  answers[1]?.next({ data: { lastWeight: 82 } } as never);
  answers[0]?.next({ data: { lastWeight: 60 } } as never);
  expect(app.getState().clientSummary.byClient[CLIENT]?.lastWeight).toBe(82);
});
