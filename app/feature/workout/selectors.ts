import * as User from '@/base/account/selectors';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyItem } from '@/feature/calendar/model';
import type { RootState } from '@/root/types';

/** What is waited for, as `useIsBusy` knows it: a workout of a day or of the plan. */
export const busyWorkout = (id: number) => busyItem('workoutRegular', id);

/** All that is known of one daily workout. What is being tracked counts before what was loaded. */
export const selectWorkout = (state: RootState, id: number) => {
  const { edit, data, error, pastStats } = state.workout;
  return {
    workout: (edit[id] ?? data[id])?.[0],
    stored: data[id]?.[0],
    isEdited: id in edit,
    inProgress: isBusy(state, busyWorkout(id)),
    error: id in edit ? undefined : error[id],
    pastStats: pastStats[id],
  };
};

/** Whose workout it is. */
export const workoutOwner = (state: RootState, id: number): number =>
  User.ownerOf(state, selectWorkout(state, id).workout?.userID);
