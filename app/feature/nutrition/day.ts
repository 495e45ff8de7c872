import { toShortText } from '@/ui/format/numbers';
import { connectApps } from '@/ui/texts/connectedApps';
import { mealsDetail, nutrition as texts } from '@/ui/texts/nutrition';
import type { NutritionDay, NutritionFood, NutritionMeal, NutritionTargets } from './model';

// How a day of food reads.

export interface SubstanceInfo {
  eaten: string;
  /** Empty where a substance has none; "-" where the client has set none. */
  goal: string;
  remaining: string;
  isWithinDeviation: boolean;
}
export type Substance = 'calories' | 'protein' | 'fat' | 'carbs' | 'fiber' | 'sodium' | 'sugar';

type Figure = number | null | undefined;

/** Not rounded, unlike in the graph. */
const isWithin = (eaten: Figure, goal: Figure, deviation: number) =>
  Boolean(eaten && goal) &&
  Number(eaten) >= Number(goal) * (1 - deviation / 100) &&
  Number(eaten) <= Number(goal) * (1 + deviation / 100);

const toText = (value: Figure, unit: string, instead = `0${unit}`) => (value ? `${Math.round(value)}${unit}` : instead);

export function convertDataForRendering(day: NutritionDay): Record<Substance, SubstanceInfo> {
  const deviation = day.goal?.nutritionDeviation ?? 0;
  const towards = (eaten: Figure, target: keyof NutritionTargets, unit: string, unknown: string): SubstanceInfo => {
    const goal = day.goal?.[target];
    const isKnown = Boolean(goal) && typeof eaten === 'number';
    return {
      eaten: toText(eaten, unit),
      goal: toText(goal, unit, '-'),
      remaining: isKnown ? `${Math.round(Number(goal) - Number(eaten))}${unit}` : unknown,
      isWithinDeviation: isWithin(eaten, goal, deviation),
    };
  };
  const only = (eaten: Figure, unit: string): SubstanceInfo => ({
    eaten: toText(eaten, unit),
    goal: '',
    remaining: '',
    isWithinDeviation: false,
  });
  return {
    calories: towards(day.calories, 'caloricGoal', '', '0'),
    protein: towards(day.proteinGrams, 'proteinGrams', 'g', '-'),
    fat: towards(day.fatGrams, 'fatGrams', 'g', '-'),
    carbs: towards(day.carbsGrams, 'carbsGrams', 'g', '-'),
    fiber: only(day.fiberGrams, 'g'),
    sodium: only(day.sodiumGrams, 'mg'),
    sugar: only(day.sugarGrams, 'g'),
  };
}

const toPercent = (share: Figure) => Math.round(100 * (share ?? 0));
/** Whole percents. */
export const convertPercentagesForRendering = ({ proteinPercent, fatPercent, carbsPercent }: NutritionDay) => ({
  protein: toPercent(proteinPercent),
  fat: toPercent(fatPercent),
  carbs: toPercent(carbsPercent),
});

const ORDER = ['breakfast', 'morningSnack', 'lunch', 'afternoonSnack', 'dinner', 'afterDinner', 'anytime'] as const;
const isKnownMeal = (name: string): name is (typeof ORDER)[number] => (ORDER as readonly string[]).includes(name);
const rankOf = ({ name }: NutritionMeal) => (isKnownMeal(name) ? ORDER.indexOf(name) : ORDER.length);

/** In the order of the day; meals of other names come last. */
const getSortMeals = (meals: readonly NutritionMeal[] = []) => [...meals].sort((a, b) => rankOf(a) - rankOf(b));

const formateMealName = (name: string): string =>
  isKnownMeal(name) ? mealsDetail[name] : name.charAt(0).toUpperCase() + name.slice(1);

/** Brand and amount, such as "Acme, 2 slice". */
export function getDescription({ brand, amount, unit }: Omit<NutritionFood, 'name' | 'calories'>): string {
  const hasAmount = typeof amount === 'number';
  const figure = hasAmount ? `${Number.isInteger(amount) ? amount : amount.toFixed(1)} ` : '';
  return [brand, `${figure}${unit}`.trim()].filter(Boolean).join(', ');
}

export interface MealSection {
  title: string;
  totalCalories: number;
  data: { key: string; name: string; calories: number; description: string }[];
}
export const convertMealsDetailForRendering = (meals?: readonly NutritionMeal[]): MealSection[] =>
  getSortMeals(meals).map(({ name: meal, foods }) => ({
    title: formateMealName(meal),
    totalCalories: Number(toShortText(foods.reduce((sum, { calories }) => sum + calories, 0))),
    data: foods.map((food, place) => ({
      key: String(place),
      name: food.name,
      calories: food.calories,
      description: getDescription(food),
    })),
  }));

export type Source = keyof typeof texts.source;
export const isSource = (source: string | null | undefined): source is Source =>
  Boolean(source && source in texts.source);

/** Which source a client's choice of tracking means. */
const CHOSEN: Partial<Record<string, Source>> = {
  [connectApps.trackMFP]: 'mFP',
  [connectApps.trackFibit]: 'fitbit',
};

/** Stands for a day on which nothing was tracked: the goal, and where food would come from. */
export function prepNullNutritionData(
  goal: (NutritionTargets & { trackingType?: string | null }) | null,
  date: string,
  preference?: string,
): NutritionDay {
  const { caloricGoal, proteinGrams, fatGrams, carbsGrams } = goal ?? {};
  return {
    date,
    isNullData: true,
    source: CHOSEN[preference || (goal?.trackingType ?? '')] ?? '',
    calories: 0,
    proteinGrams: 0,
    fatGrams: 0,
    carbsGrams: 0,
    goal: { nutritionDeviation: 0, caloricGoal, proteinGrams, fatGrams, carbsGrams },
  };
}
