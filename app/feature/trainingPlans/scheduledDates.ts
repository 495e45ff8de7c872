import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { Today } from '@/ui/format/day';
import type { ScheduledWorkout, WorkoutDays } from './model';

type Days = readonly ScheduledWorkout[] | null | undefined;

const getScheduledWorkotusForPlan = (state: RootState, userId: number, planId: number): WorkoutDays[] | null =>
  state.scheduledWorkouts[userId]?.[planId]?.dailyWorkouts ?? null;

/** What was done is no longer scheduled: who picks other days must not lose its results. */
const isToDo = ({ status = 'scheduled' }: ScheduledWorkout) => status === 'scheduled';

const getScheduledWorkotusForWorkoutDef = (list: readonly WorkoutDays[] | null, id: number) =>
  list && (list.find(({ workoutDefID }) => workoutDefID === id)?.dailyWorkouts ?? []).filter(isToDo);

/** The days on which a workout of a phase stands, and what follows from picking others. Days are "YYYY-MM-DD". */
export const ScheduledDates = {
  getScheduledWorkotusForPlan,
  getScheduledWorkotusForWorkoutDef,
  /** Days that were not loaded must not be taken for free ones. */
  areKnown: (state: RootState, planId: number, workoutDefId: number) =>
    getScheduledWorkotusForPlan(state, User.openAccountId(state), planId)?.some(
      ({ workoutDefID }) => workoutDefID === workoutDefId,
    ) ?? false,
  getUpcomingRecord(dailyWorkouts: Days, today: Today) {
    const count = dailyWorkouts?.filter(({ date }) => date >= today).length ?? 0;
    return { isUpdating: false, upcomingText: count > 0 ? `${count} Upcoming` : '' };
  },
  /** Those that the user may change are enabled. */
  getScheduledDates(state: RootState, planId: number, workoutDefId: number) {
    const userId = User.openAccountId(state);
    const list = getScheduledWorkotusForPlan(state, userId, planId);
    const mayDeleteOthers = User.allowClientDeleteScheduled(state);
    const isFixed = ({ fromProgram, createdBy }: ScheduledWorkout) =>
      User.isClient(state) && (fromProgram || (!mayDeleteOthers && createdBy != null && createdBy.id !== userId));
    const dates = { disabledDates: [] as string[], enabledDates: [] as string[] };
    for (const workout of getScheduledWorkotusForWorkoutDef(list, workoutDefId) ?? [])
      dates[isFixed(workout) ? 'disabledDates' : 'enabledDates'].push(workout.date);
    return dates;
  },
  getAddedDates: (enabledDates: readonly string[], pickedDates: readonly string[]) =>
    pickedDates.filter((date) => !enabledDates.includes(date)),
  getRemovedDates: (enabledDates: readonly string[], pickedDates: readonly string[]) =>
    enabledDates.filter((date) => !pickedDates.includes(date)),
  getIdsToRemove: (dailyWorkouts: Days, removedDates: readonly string[]) =>
    dailyWorkouts?.flatMap((day) => (isToDo(day) && removedDates.includes(day.date) ? [day.id] : [])) ?? [],
  getAllScheduledDates: (dailyWorkouts: Days) => dailyWorkouts?.map(({ date }) => date) ?? [],
};
