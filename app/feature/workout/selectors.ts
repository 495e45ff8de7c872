import type { RootState } from '@/root/types';

/** All that is known of one daily workout. What is being tracked counts before what was loaded. */
export const selectWorkout = ({ workout }: RootState, id: number) => ({
  workout: (workout.edit[id] ?? workout.data[id])?.[0],
  stored: workout.data[id]?.[0],
  isEdited: id in workout.edit,
  inProgress: workout.progress[id] ?? false,
  error: workout.error[id],
  pastStats: workout.pastStats[id],
});
