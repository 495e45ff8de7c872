import { APIFormat, DAY, dayjs } from '@/ui/format/day';
import { getNutritionSettings } from './display';
import { getHabitByType, HABIT_TYPES } from './library';
import type { HabitSchedule, NewHabit, NutritionPortion } from './model';

/** To be used whole: `import * as habitHelpers from '@/feature/habits/habitHelpers'`. */

export const DURATION_TYPE = { WEEK: 'week' } as const;
export const DAY_OF_WEEKS = Object.values(DAY);
export const STATUS = { SCHEDULED: 'scheduled', TRACKED: 'tracked' } as const;

/** In weeks. */
const DEFAULT_DURATION = 3;

export const getDurationWithUnit = (weeks = DEFAULT_DURATION) => `${weeks} ${weeks > 1 ? 'weeks' : 'week'}`;

export const WEEKS = Array.from({ length: 8 }, (_, id) => ({
  id,
  title: getDurationWithUnit(id + 1),
  value: id + 1,
}));

export const checkIsTracked = (status?: string) => status === STATUS.TRACKED;

interface PlanFields extends Partial<Omit<HabitSchedule, 'repeatDetail' | 'habitsDetail'>> {
  id?: number | undefined;
  userID: number;
  type: string;
  name?: string | undefined;
  repeatDetail?: Partial<HabitSchedule['repeatDetail']> | null | undefined;
  habitsDetail?: { nutritionPortion?: Partial<NutritionPortion> | null } | null | undefined;
  gender?: string | undefined;
}

/** The counts begin at two hands for men, at one for others; the editors know no sex. */
function toPortions(type: string, given: Partial<NutritionPortion>, gender = 'male'): NutritionPortion | null {
  const { showCarbs, showProtein, showFats, showVeggies } = getNutritionSettings(type);
  if (!showCarbs && !showProtein && !showFats && !showVeggies) return null;
  const usual = gender === 'male' ? 2 : 1;
  const count = (value: number | null | undefined, isCounted: boolean) =>
    value === undefined ? (isCounted ? usual : null) : value;
  return {
    numberOfMeals: given.numberOfMeals ?? 0,
    showHandPortionGuide: given.showHandPortionGuide ?? true,
    carbs: count(given.carbs, showCarbs),
    protein: count(given.protein, showProtein),
    fat: count(given.fat, showFats),
    veggies: count(given.veggies, showVeggies),
  };
}

/** A plan as the service takes it, with all that an editor left open. A custom habit has no name of its own. */
export function format(fields: PlanFields): NewHabit & { id?: number | undefined } {
  const { id, userID, type, startDate, durationType, duration, repeatDetail, habitsDetail, gender } = fields;
  const { name = type === HABIT_TYPES.customHabit ? '' : getHabitByType(type).title } = fields;
  return {
    id,
    userID,
    type,
    name: name.trim(),
    startDate: dayjs(startDate).format(APIFormat),
    durationType: durationType ?? DURATION_TYPE.WEEK,
    duration: duration ?? DEFAULT_DURATION,
    repeatDetail: { dayOfWeeks: repeatDetail?.dayOfWeeks ?? DAY_OF_WEEKS },
    habitsDetail: { nutritionPortion: toPortions(type, habitsDetail?.nutritionPortion ?? {}, gender) },
  };
}
