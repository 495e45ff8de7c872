import type { DailyWorkout } from '@/api/workoutRecord';
import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';

/** How far a workout is. "TRACKING" also while results are changed that nobody has saved yet. */
export const WORKOUT_MODE = { SCHEDULED: 'SCHEDULED', TRACKING: 'TRACKING', COMPLETE: 'COMPLETE' } as const;
export type WorkoutMode = keyof typeof WORKOUT_MODE;

export function currentWorkoutMode(workout: DailyWorkout | undefined, isEdited: boolean): WorkoutMode {
  if (workout?.status === 'tracked' || workout?.status === 'checkedIn') return 'COMPLETE';
  return workout && isEdited ? 'TRACKING' : 'SCHEDULED';
}

const isCreatedbyTrainer = (state: RootState, { createdBy }: DailyWorkout) =>
  Boolean(createdBy) && User.profileById(state, createdBy?.id ?? NaN)?.type === 'trainer';

export interface WorkoutPermissions {
  edit: {
    /** At once, without a question. */
    ENABLE: boolean;
    CURRENT_DAY_MODE: boolean;
    TRAINING_PLAN_MODE: boolean;
  };
  remove: boolean;
  move: boolean;
}
/** What the signed-in user may do with a workout. One that does not say where it comes from is a program's. */
export function getPermissions(state: RootState, workout: DailyWorkout, mode: WorkoutMode): WorkoutPermissions {
  const isTrainer = User.isTrainer(state);
  const fromProgram = workout.fromProgram ?? true;
  const mayChangeDay = !fromProgram || mode !== 'SCHEDULED';
  const isFixed = fromProgram || isCreatedbyTrainer(state, workout);
  return {
    edit: {
      ENABLE: mayChangeDay && !isTrainer,
      CURRENT_DAY_MODE: mayChangeDay,
      TRAINING_PLAN_MODE: isTrainer && !fromProgram && !state.program.fromProgram,
    },
    remove: isTrainer || !isFixed || User.allowClientDeleteScheduled(state),
    move: mode !== 'TRACKING',
  };
}
