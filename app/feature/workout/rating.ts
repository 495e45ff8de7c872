import { showSummary } from '@/feature/summary/kinds';
import type { saveDailyWorkoutWithRpe } from './actions';
import type { RpeState } from './rpeReducer';

/** After a first completion, and when a workout was started over, the client is asked how hard it was. */
export const needsRating = (
  rpe: RpeState,
  { data, status }: ReturnType<typeof saveDailyWorkoutWithRpe>['payload'],
): boolean => {
  const [workout] = data.dailyWorkouts;
  return workout !== undefined && (showSummary(workout.status, status) || (rpe[workout.id]?.forceToShow ?? false));
};
