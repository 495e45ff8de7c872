import { NEVER, of, throwError } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { pagesOf } from '@/base/pagedList/usePages';
import { busyDays, loadingPlans, workoutsOfPhase } from './model';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { showInfo, showPromt } from '@/base/alerts/actions';
import { saveSessionUser } from '@/base/session/actions';
import type { ServiceRegistry } from '@/root/types';
import {
  addPlan,
  deletePlan,
  fetchTrainingPlanWorkouts,
  getDailyWorkoutList,
  refreshTrainingAndMealPlan,
  savePlan,
  selectTrainingPlan,
  setCurrentTrainingPlan,
} from './actions';
import { changePlanEpics } from './changeEpics';
import { trainingPlanEpics } from './epics';
import type { TrainingPlan, WorkoutDefinition } from './model';

const settle = () => new Promise(setImmediate);
const plan = (id: number, order: TrainingPlan['order']): TrainingPlan => ({
  id,
  name: '',
  startDate: null,
  endDate: null,
  order,
});
const workouts = (...ids: number[]): WorkoutDefinition[] => ids.map((id) => ({ id, name: '' }));

const lastPrompt = (actions: { type: string }[]) =>
  (actions.filter(showPromt.match).at(-1)?.payload.buttons ?? []).map(({ text, onPress }) => ({ text, onPress }));

function run(state: StateParts, plans: TrainingPlan[], getPage: (start: number) => Promise<WorkoutDefinition[]>) {
  const getWorkoutDefList = jest.fn(async (_user: number, _plan: number, start = 0) => ({
    workouts: await getPage(start),
  }));
  const services = {
    mealPlanService: { get: () => Promise.resolve({ mealPlan: null }) },
    trainingPlanService: { getAll: () => Promise.resolve({ plans }), getWorkoutDefList },
  };
  return { ...runEpics([busyEpic, trainingPlanEpics], { state, services }), getWorkoutDefList };
}

const session: StateParts = { user: trainerAccount, session: { userid: 21 } };
const plans = [plan(1, 'Previous'), plan(-2, 'Current'), plan(2, 'Current'), plan(3, 'Next')];

test.each<[string, StateParts, number | null, number]>([
  ['a client lands on the current phase', { user: clientAccount }, 3, 2],
  ['a trainer keeps the chosen phase', session, 3, 3],
  ['a trainer whose phase is gone gets the current one', session, 9, 2],
])('%s', async (_name, state, chosen, selected) => {
  const { dispatch, getState, getWorkoutDefList } = run(state, plans, () => Promise.resolve(workouts(7)));
  dispatch(selectTrainingPlan(chosen, 21));
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  expect(getState().busy).toEqual({});
  expect(getState().trainingPlans[21]?.selectedPlanId).toBe(selected);
  expect(getState().planWorkouts[selected]).toEqual(workouts(7));
  expect(getWorkoutDefList).toHaveBeenCalledTimes(1);
});

test('another try does not wait for one that hangs', async () => {
  const { dispatch, getState, services } = run({ user: clientAccount }, plans, () => Promise.resolve(workouts(7)));
  jest.spyOn(services.trainingPlanService, 'getAll').mockReturnValueOnce(new Promise(() => undefined));
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  expect(getState().planWorkouts[2]).toEqual(workouts(7));
  expect(getState().busy).toEqual({});
});

test('pages are loaded one at a time, and a refresh stops the one under way', async () => {
  const answers: ((page: WorkoutDefinition[]) => void)[] = [];
  const getPage = () => new Promise<WorkoutDefinition[]>((resolve) => void answers.push(resolve));
  const { dispatch, getState } = run({ user: clientAccount }, plans, getPage);
  dispatch(selectTrainingPlan(2, 21));
  dispatch(fetchTrainingPlanWorkouts());
  dispatch(fetchTrainingPlanWorkouts());
  await settle();
  expect(answers).toHaveLength(1);
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  answers[0]?.(workouts(1, 2));
  answers[1]?.(workouts(1, 2));
  await settle();
  expect(getState().planWorkouts[2]).toEqual(workouts(1, 2));
  dispatch(fetchTrainingPlanWorkouts());
  await settle();
  answers[2]?.(workouts(3));
  await settle();
  expect(getState().planWorkouts[2]).toEqual(workouts(1, 2, 3));
});

test('a phase that is chosen while another one loads gets its page at once', async () => {
  const answers: ((page: WorkoutDefinition[]) => void)[] = [];
  const getPage = () => new Promise<WorkoutDefinition[]>((resolve) => void answers.push(resolve));
  const { dispatch, getState, getWorkoutDefList } = run({ user: clientAccount }, plans, getPage);
  dispatch(setCurrentTrainingPlan(2, 21));
  dispatch(setCurrentTrainingPlan(3, 21));
  dispatch(fetchTrainingPlanWorkouts());
  expect(getWorkoutDefList.mock.calls.map(([, planId]) => planId)).toEqual([2, 3]);
  answers[0]?.(workouts(1));
  answers[1]?.(workouts(2));
  await settle();
  expect(getState().planWorkouts).toEqual({ 3: workouts(2) });
  expect(getState().busy).toEqual({});
});

test('workouts stay until those that replace them are here, and as many are asked for', async () => {
  const shown = workouts(...Array.from({ length: 30 }, (_, i) => i + 1));
  const { dispatch, getState, getWorkoutDefList } = run(
    { user: clientAccount, planWorkouts: { 2: shown } },
    plans,
    () => Promise.reject(new Error('refused')),
  );
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  expect(getWorkoutDefList).toHaveBeenCalledWith(21, 2, 0, 30);
  expect(getState().planWorkouts[2]).toEqual(shown);
});

test('what loads for one client ends nothing that the next one waits for', async () => {
  const ends: (() => void)[] = [];
  const getAll = () => new Promise((_, reject) => void ends.push(() => reject(new Error('refused'))));
  const services = { mealPlanService: { get: () => Promise.resolve({}) }, trainingPlanService: { getAll } };
  const { dispatch, getState } = runEpics([busyEpic, trainingPlanEpics], {
    state: session,
    services: services as never,
  });
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  dispatch(saveSessionUser(22, 'client'));
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  ends[0]?.();
  await settle();
  expect(getState().trainingPlans).toMatchObject({ failed: null });
  expect(isBusy(getState(), loadingPlans(22))).toBe(true);
  ends[1]?.();
  await settle();
  expect(getState().trainingPlans).toMatchObject({ failed: 22 });
  expect(getState().busy).toEqual({});
});

test('workouts that could not be loaded do not count as none', async () => {
  const { dispatch, getState } = run({ user: clientAccount }, plans, () => Promise.reject(new Error('refused')));
  dispatch(refreshTrainingAndMealPlan());
  await settle();
  expect(pagesOf(getState(), workoutsOfPhase(2)).failed).toBe('first');
});

const change = (services: Fake, trainingPlans: StateParts['trainingPlans'] = {}) =>
  runEpics([changePlanEpics], {
    state: { user: clientAccount, trainingPlans },
    services: { trainingPlanService: services },
  });
type Fake = Partial<ServiceRegistry['trainingPlanService']>;

test('a phase that reaches into the next one is saved once the user lets the next one move', async () => {
  const set$ = jest.fn((_plan: object, pushNextPlan?: boolean) =>
    pushNextPlan ? (of({ data: {} }) as never) : throwError(() => refusal({ code: 1101, message: 'No room' })),
  );
  const { dispatch, actions, getState, types } = change({ set$ });
  dispatch({ ...savePlan({ plan: plan(2, 'Current') }), meta: { form: 'a' } });
  await settle();
  expect(getState().saving).toEqual({});
  expect(types()).not.toContain(refreshTrainingAndMealPlan.type);
  const [cancel, goOn] = lastPrompt(actions);
  expect([cancel?.text, goOn?.text]).toEqual(['Cancel', 'Continue']);
  goOn?.onPress?.();
  await settle();
  expect(set$.mock.calls).toEqual([false, true].map((push) => [plan(2, 'Current'), push]));
  expect(types()).toContain(refreshTrainingAndMealPlan.type);
  expect(getState().saving).toEqual({ a: 'saved' });
});

test.each([
  ['add', 1101, ['', 'No room']],
  ['save', 1100, ['Start Date Overlaps Previous Phase.', 'Change the start date or shorten previous phase.']],
  ['save', 0, ['', 'No room']],
])('a refusal to %s with code %i is told', async (how, code, [title, message]) => {
  const fail = () => throwError(() => refusal({ code, message: 'No room' }));
  const { dispatch, actions, types } = change({
    set$: fail,
    add: () => Promise.reject(refusal({ code, message: 'No room' })),
  });
  dispatch((how === 'add' ? addPlan : savePlan)({ plan: plan(2, 'Current') }));
  await settle();
  expect(actions.find(showInfo.match)?.payload).toMatchObject({ title, message });
  expect(types()).not.toContain(refreshTrainingAndMealPlan.type);
});

test.each<[string, Parameters<typeof deletePlan>[0], unknown[], number]>([
  ['the shown phase', { planId: 2, moveUp: true }, [2, true], 3],
  ['another phase', { planId: 1, moveUp: false }, [1, false], 2],
  ['time off', { planId: -2, moveUp: true, nextPlanId: 2 }, [0, true, 2], 2],
])('after the end of %s a phase is shown', async (_name, fields, sent, selected) => {
  const remove = jest.fn().mockResolvedValue({});
  const { dispatch, getState } = change({ delete: remove }, { 21: { plans, selectedPlanId: 2 } });
  dispatch(deletePlan(fields));
  await settle();
  expect(remove).toHaveBeenCalledWith(21, ...sent);
  expect(getState().trainingPlans[21]?.selectedPlanId).toBe(selected);
});

test('the days of a workout that is opened once more do not wait for a load that hangs', () => {
  const getDailyWorkoutList$ = jest.fn(() => of({ data: {} })).mockReturnValueOnce(NEVER);
  const route = { key: 'WorkoutDef', routeName: 'WorkoutDef', params: { workoutId: 7 } } as const;
  const { dispatch, getState } = runEpics([busyEpic, trainingPlanEpics], {
    state: { user: clientAccount, nav: { index: 0, routes: [route] } },
    services: { trainingPlanService: { getDailyWorkoutList$ } } as never,
  });
  dispatch(getDailyWorkoutList(2, 7));
  dispatch(getDailyWorkoutList(2, 7));
  expect(isBusy(getState(), busyDays(7))).toBe(false);
});
