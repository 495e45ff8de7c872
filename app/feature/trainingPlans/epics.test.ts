import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { fetchTrainingPlanWorkouts, refreshTrainingAndMealPlan, selectTrainingPlan } from './actions';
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

function run(state: StateParts, plans: TrainingPlan[], getPage: (start: number) => Promise<WorkoutDefinition[]>) {
  const getWorkoutDefList = jest.fn(async (_user: number, _plan: number, start = 0) => ({
    workouts: await getPage(start),
  }));
  const services = {
    mealPlanService: { get: () => Promise.resolve({ mealPlan: null }) },
    trainingPlanService: { getAll: () => Promise.resolve({ plans }), getWorkoutDefList },
  };
  return { ...runEpics([trainingPlanEpics], { state, services }), getWorkoutDefList };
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
  expect(getState().trainingPlans).toMatchObject({ isLoading: false, bottomInProgress: false });
  expect(getState().trainingPlans[21]?.selectedPlanId).toBe(selected);
  expect(getState().planWorkouts[selected]).toEqual(workouts(7));
  expect(getWorkoutDefList).toHaveBeenCalledTimes(1);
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
