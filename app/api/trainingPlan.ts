import type { TrainingPlan, WorkoutDefinition } from '@/feature/trainingPlans/model';
import { answersOf, type Result } from './answers';
import type { RequestService } from './requestService';

/** Training phases and their workouts. */
export function createTrainingPlanService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    getAll: (userid: number) => data<{ plans?: TrainingPlan[] }>('/trainingPlan/getList', { userid }),
    /** The two workout lists name the plan differently. */
    getWorkoutDefList: (userid: number, planid: number, start = 0, count = 20) =>
      data<{ workouts: WorkoutDefinition[] }>('/trainingPlan/getWorkoutDefList', { planid, userid, start, count }),
    getWorkoutDefList$: (userid: number, planId: number, start = 0, count = 20) =>
      answer$<{ workouts: { id: number }[]; total: number }>('/trainingPlan/getWorkoutDefList', {
        planId,
        userid,
        start,
        count,
      }),
    getScheduledWorkoutList: (userID: number, planid: number) =>
      data('/trainingPlan/getScheduledWorkoutList', { planid, userID }),
    getDailyWorkoutList$: (userID: number, workoutID: number) =>
      answer$<{ dailyWorkouts: { id: number; date: string }[] }>('trainingPlan/getDailyWorkoutList', {
        userID,
        workoutID,
      }),
    /** The service finds the user by the plan. */
    delete: (_userid: number, planid: number, closeGap?: boolean, nextPlanID?: number | null) =>
      data<Result>('/trainingPlan/delete', { planid, closeGap, nextPlanID }),
    extend: (userid: number, planid: number, duration: number, durationType: string) =>
      data<Result>('/trainingPlan/extend', {
        userIDs: [userid],
        extendType: 'duration',
        plan: { id: planid, duration, durationType },
      }),
    set$: (plan: object, pushNextPlan = false) => answer$<Result>('/trainingPlan/set', { plan, pushNextPlan }),
    /** Gives the copy's id. */
    saveAs: (id: number, plan: object) => data<{ id: number }>('trainingPlan/saveAs', { id, plan }),
    get: (planID: number, userID: number) => data('trainingPlan/get', { planID, userID, view: 'current' }),
    add: (userid: number, plan: object) => data<{ id: number }>('trainingPlan/add', { userid, plan }),
    addWorkout$: (workout: { trainingPlanID: number | null; workoutDef: object }) =>
      answer$('trainingPlan/addWorkout', workout),
  };
}
