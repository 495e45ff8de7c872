import type { TrainingPlan, WorkoutDefinition } from '@/feature/trainingPlans/model';
import { answersOf } from './answers';
import { anyRecord, listOf, number, optional, or, orEmpty, orNull, record, text, withId, type Form } from './forms';
import type { RequestService } from './requestService';

const phase = record<TrainingPlan>({
  id: number,
  name: or<string>(text, ''),
  startDate: or(orNull<string>(text), null),
  endDate: or(orNull<string>(text), null),
  order: text,
});
const phases = orEmpty(record<{ plans?: TrainingPlan[] }>({ plans: listOf(phase) }));
const workout = record<WorkoutDefinition>({
  id: number,
  name: or<string>(text, ''),
  exercises: optional(listOf(withId)),
});
/** It is added by then, even if nothing is said about it. */
const added: Form<{ id?: number }> = orEmpty(anyRecord);
const workouts = record<{ workouts: WorkoutDefinition[]; total?: number }>({ workouts: listOf(workout) });

const scheduled = record<{ dailyWorkouts: { id: number; date: string }[] }>({
  dailyWorkouts: listOf(record<{ id: number; date: string }>({ id: number, date: text })),
});

/** Training phases and their workouts. */
export function createTrainingPlanService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    getAll: (userid: number) => data('/trainingPlan/getList', { userid }, phases),
    /** The two workout lists name the plan differently. */
    getWorkoutDefList: (userid: number, planid: number, start = 0, count = 20) =>
      data('/trainingPlan/getWorkoutDefList', { planid, userid, start, count }, workouts),
    getWorkoutDefList$: (userid: number, planId: number, start = 0, count = 20) =>
      answer$('/trainingPlan/getWorkoutDefList', { planId, userid, start, count }, workouts),
    getScheduledWorkoutList: (userID: number, planid: number) =>
      data('/trainingPlan/getScheduledWorkoutList', { planid, userID }),
    getDailyWorkoutList$: (userID: number, workoutID: number) =>
      answer$('trainingPlan/getDailyWorkoutList', { userID, workoutID }, scheduled),
    /** The service finds the user by the plan. */
    delete: (_userid: number, planid: number, closeGap?: boolean, nextPlanID?: number | null) =>
      data('/trainingPlan/delete', { planid, closeGap, nextPlanID }),
    extend: (userid: number, planid: number, duration: number, durationType: string) =>
      data('/trainingPlan/extend', {
        userIDs: [userid],
        extendType: 'duration',
        plan: { id: planid, duration, durationType },
      }),
    set$: (plan: object, pushNextPlan = false) => answer$('/trainingPlan/set', { plan, pushNextPlan }),
    /** Gives the copy's id. */
    saveAs: (id: number, plan: object) => data('trainingPlan/saveAs', { id, plan }, withId),
    get: (planID: number, userID: number) => data('trainingPlan/get', { planID, userID, view: 'current' }),
    add: (userid: number, plan: object) => data('trainingPlan/add', { userid, plan }, withId),
    addWorkout$: (workout: { trainingPlanID: number | null; workoutDef: object }) =>
      answer$('trainingPlan/addWorkout', workout, added),
  };
}
