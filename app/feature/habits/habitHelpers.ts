import { APIFormat, DAY, dayjs } from '@/ui/format/day';
import { getHabitByType, getNutritionSettings, HABIT_TYPES } from './library';
import type { HabitSchedule, NewHabit, NutritionPortion } from './model';

/** To be used whole: `import * as habitHelpers from '@/feature/habits/habitHelpers'`. */

export const STATUS = { SCHEDULED: 'scheduled', TRACKED: 'tracked' } as const;

/** In weeks. */
const DEFAULT_DURATION = 3;
const USUAL_COUNT = 2;

export const getDurationWithUnit = (weeks = DEFAULT_DURATION) => `${weeks} ${weeks > 1 ? 'weeks' : 'week'}`;

export const WEEKS = Array.from({ length: 8 }, (_, index) => ({
  label: getDurationWithUnit(index + 1),
  value: index + 1,
}));

interface PlanFields extends Partial<Omit<HabitSchedule, 'repeatDetail' | 'habitsDetail'>> {
  id?: number | undefined;
  userID: number;
  type: string;
  name?: string | undefined;
  repeatDetail?: Partial<HabitSchedule['repeatDetail']> | null | undefined;
  habitsDetail?: { nutritionPortion?: Partial<NutritionPortion> | null } | null | undefined;
}

/** Of what counts, two hands are usual. */
function toPortions(type: string, given: Partial<NutritionPortion>): NutritionPortion | null {
  const { showCarbs, showProtein, showFats, showVeggies } = getNutritionSettings(type);
  if (!showCarbs && !showProtein && !showFats && !showVeggies) return null;
  const count = (value: number | null | undefined, isCounted: boolean) =>
    value === undefined ? (isCounted ? USUAL_COUNT : null) : value;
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
  const { id, userID, type, startDate, durationType, duration, repeatDetail, habitsDetail } = fields;
  const { name = type === HABIT_TYPES.customHabit ? '' : getHabitByType(type).title } = fields;
  return {
    id,
    userID,
    type,
    name: name.trim(),
    startDate: dayjs(startDate).format(APIFormat),
    durationType: durationType ?? 'week',
    duration: duration ?? DEFAULT_DURATION,
    repeatDetail: { dayOfWeeks: repeatDetail?.dayOfWeeks ?? Object.values(DAY) },
    habitsDetail: { nutritionPortion: toPortions(type, habitsDetail?.nutritionPortion ?? {}) },
  };
}
