import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { NutritionDay } from './model';

/** The client's day with this date, or else with this id. */
export function findDay(
  { dailyNutrition }: Pick<RootState, 'dailyNutrition'>,
  userID: number,
  { date = '', id }: { date?: string | undefined; id?: number | undefined },
): NutritionDay | undefined {
  const days = dailyNutrition.data[userID] ?? {};
  return days[date] ?? (id === undefined ? undefined : Object.values(days).find((day) => day.id === id));
}

/** By how many percent the business lets a goal be missed. */
export const nutritionDeviation = (state: RootState): number =>
  User.own.groupSettings(state).compliance?.nutritionDeviation ?? 0;
