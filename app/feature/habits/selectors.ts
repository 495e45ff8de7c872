import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import {
  noPlans,
  PLAN_STATUS,
  type CustomHabitType,
  type HabitDailyItem,
  type HabitPlans,
  type PlanStatus,
} from './model';

/** Whether the business of the signed-in user has habits, also while a client's account is open. */
export const getIsHabitsEnabled = (state: RootState) => User.own.groupSettings(state).addons?.habits?.enabled ?? false;

const NO_NAMES: CustomHabitType[] = [];
export const getCustomNames = ({ habit }: RootState, userID: number) => habit.customNames[userID] ?? NO_NAMES;
export const getHabitDailyItem = ({ habit }: RootState, dailyItemID: number) => habit.data[dailyItemID] ?? null;
export const isHabitDayGone = ({ habit }: RootState, dailyItemID: number) => habit.data[dailyItemID] === null;
/** Only what can be shown: not the bare status of a day that was checked off elsewhere. */
export function getWholeDay(state: RootState, dailyItemID: number): HabitDailyItem | null {
  const day = getHabitDailyItem(state, dailyItemID);
  return day?.habit ? (day as HabitDailyItem) : null;
}
export const getHabitPlansByStatus = ({ habit }: RootState, status: PlanStatus): HabitPlans =>
  (habit.plans as Partial<RootState['habit']['plans']>)[status] ?? noPlans;
export const getHabitCalendarState = ({ habit }: RootState) => habit.calendar;

export const findPlanStatusByHabitID = (state: RootState, habitId: number): PlanStatus | undefined =>
  Object.values(PLAN_STATUS).find((status) =>
    getHabitPlansByStatus(state, status).habits.some(({ id }) => id === habitId),
  );
