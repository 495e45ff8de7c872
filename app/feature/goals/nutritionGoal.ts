import type { NutritionTargets } from '@/feature/nutrition/model';
import { toShortText } from '@/ui/format/numbers';
import type { Goal, Macro, MacroFields, MacroPercents, NutritionGoalData, NutritionGoalType } from './model';

const CALORIES_PER_GRAM: Record<Macro, number> = { carbs: 4, protein: 4, fat: 9 };

const NO_MACROS: MacroFields = {
  carbsGrams: null,
  carbsPercent: null,
  proteinGrams: null,
  proteinPercent: null,
  fatGrams: null,
  fatPercent: null,
};

/** What each kind of goal begins with, for a day of 2400 calories. */
export const MACRO_PRESETS: Record<NutritionGoalType, MacroFields> = {
  calorieOnly: NO_MACROS,
  protein: { ...NO_MACROS, proteinGrams: 180, proteinPercent: 30 },
  fullMacros: {
    carbsGrams: 240,
    carbsPercent: 40,
    proteinGrams: 180,
    proteinPercent: 30,
    fatGrams: 80,
    fatPercent: 30,
  },
};

export const newNutritionGoal: NutritionGoalData = {
  id: null,
  goalType: 'calorieOnly',
  trackingType: 'noTracking',
  caloricGoal: 2400,
  ...NO_MACROS,
};

export function getNutritionGoalType({
  carbsPercent,
  proteinPercent,
  fatPercent,
}: MacroPercents = {}): NutritionGoalType {
  if (carbsPercent && fatPercent) return 'fullMacros';
  return proteinPercent ? 'protein' : 'calorieOnly';
}

export const toEditedGoal = (goal: Goal): NutritionGoalData => ({
  id: goal.id,
  goalType: getNutritionGoalType(goal),
  trackingType: goal.trackingType ?? newNutritionGoal.trackingType,
  caloricGoal: goal.caloricGoal ?? '',
  carbsGrams: goal.carbsGrams ?? null,
  carbsPercent: goal.carbsPercent ?? null,
  proteinGrams: goal.proteinGrams ?? null,
  proteinPercent: goal.proteinPercent ?? null,
  fatGrams: goal.fatGrams ?? null,
  fatPercent: goal.fatPercent ?? null,
});

/** Sums of such numbers come out whole, too. */
export const rounded = (value: number) => Number(toShortText(value));

export const getGramsFromPercent = (calories: number, percent: number, macro: Macro) =>
  rounded((calories * percent) / 100 / CALORIES_PER_GRAM[macro]);
/** Nothing is no part of nothing. */
export const getPercentFromGrams = (calories: number, grams: number, macro: Macro) =>
  calories === 0 ? 0 : rounded(((grams * CALORIES_PER_GRAM[macro]) / calories) * 100);
export const getCaloriesFromGrams = (grams: number, macro: Macro) => rounded(grams * CALORIES_PER_GRAM[macro]);

/** The goal in one short line. */
export function formatNutritionGoalText(goal: NutritionTargets & MacroPercents): string {
  const { caloricGoal, proteinGrams } = goal;
  return {
    calorieOnly: `Eat ${caloricGoal} calories`,
    protein: `Eat ${caloricGoal} cals + ${proteinGrams ?? 0}g protein`,
    fullMacros: `Eat ${caloricGoal} cals + full macros`,
  }[getNutritionGoalType(goal)];
}
