import type { DailyWorkout } from '@/api/workoutRecord';
import type { Action } from '@/base/effects/epic';
import { navigateBack } from '@/navigation/actions';
import * as actions from './actions';
import { markAsComplete } from './editing';
import { computeTotalTime, isUnfinished } from './groups';
import { applyDailyWorkoutToPlan } from '@/feature/workoutDef/actions';

// What the buttons of the tracker mean for each workout, as the actions that follow.

const isPlayable = ({ media }: DailyWorkout) => media?.status === 'ready';

/** Trainers look at a video workout, but don't do it. */
export function mayStart(workout: DailyWorkout, isTrainer: boolean): boolean {
  const { type, status } = workout;
  if (type === 'workoutVideo') return status === 'scheduled' && isPlayable(workout) && !isTrainer;
  return status === 'scheduled' || isUnfinished(workout);
}

/** Opens the form. A copy that is being tracked already stays as it is. */
export const track = (workout: DailyWorkout, isEdited = false): Action[] =>
  isEdited ? [] : [actions.workoutStartEdit(workout.id, [workout])];

/** "START NOW" and "RESUME". Who leaves a player gives up a workout that was opened from its post, `messageID`. */
export function start(workout: DailyWorkout, isEdited = false, messageID?: number | null): Action[] {
  const { id, type } = workout;
  if (type === 'workoutInterval') return [actions.openWorkoutInterval({ id, messageID })];
  if (type === 'workoutVideo') return isPlayable(workout) ? [actions.openWorkoutVideo(id, false, messageID)] : [];
  return track(workout, isEdited);
}

/** "SAVE". With `inPlan`, the plan's workout takes over what was changed. */
export const save = (workout: DailyWorkout, inPlan = false): Action[] => [
  actions.saveDailyWorkoutWithRpe({ dailyWorkouts: [workout] }, 'tracked', workout.intervalProgress),
  ...(inPlan && workout.workoutID !== -1 ? [applyDailyWorkoutToPlan(workout.workoutID, [workout])] : []),
];

/** "Mark As Complete", and "Start Over" of an interval workout that was left half-way. */
export function complete(workout: DailyWorkout): Action[] {
  if (isUnfinished(workout)) return [actions.startWorkoutFromBeginning(workout.id)];
  if (workout.type === 'workoutVideo') return save(workout);
  return track(markAsComplete(workout, computeTotalTime(workout.exercises)));
}

/** A workout of the day that was started from its post goes with the screen, until it is done. */
const undoStart = ({ id, messageID, status }: DailyWorkout): Action[] =>
  messageID && status === 'scheduled' ? [actions.discardDailyWorkoutFromWOD(id, messageID, status)] : [];

/** "Discard", after the question whether what was entered may go. */
export const discard = (workout: DailyWorkout): Action[] => [actions.workoutEndEdit(workout.id), ...undoStart(workout)];

/** Leaves a workout that is not being tracked. */
export function close(workout: DailyWorkout): Action[] {
  const undone = undoStart(workout);
  if (undone.length > 0) return undone;
  return [actions.removePastStats(workout.id), navigateBack()];
}
