import type { Macro, MacroFields, NutritionGoalType } from './model';
import { getCaloriesFromGrams, getGramsFromPercent, getPercentFromGrams, rounded } from './nutritionGoal';

/** Which macros a goal sets, in the order of the editors. */
export const MACROS_OF: Record<NutritionGoalType, Macro[]> = {
  calorieOnly: [],
  protein: ['protein'],
  fullMacros: ['protein', 'carbs', 'fat'],
};

type Fields = MacroFields & { caloricGoal: number | string };

/** The grams that the shares of the calories come to. */
function toGrams(fields: Fields, goalType: NutritionGoalType): Partial<MacroFields> {
  const gramsOf = (macro: Macro) =>
    getGramsFromPercent(Number(fields.caloricGoal), fields[`${macro}Percent`] ?? 0, macro);
  return Object.fromEntries(MACROS_OF[goalType].map((macro) => [`${macro}Grams`, gramsOf(macro)]));
}

/** Other calories: the shares stay, the grams follow. */
export const withCalories = (fields: Fields, goalType: NutritionGoalType, caloricGoal: string): Partial<Fields> => ({
  caloricGoal,
  ...toGrams({ ...fields, caloricGoal }, goalType),
});

/** Another share of the same calories. */
export function withPercent<Given extends Fields>(
  fields: Given,
  goalType: NutritionGoalType,
  macro: Macro,
  percent: number,
): Given {
  const changed = { ...fields, [`${macro}Percent`]: percent };
  return { ...changed, ...toGrams(changed, goalType) };
}

/** Other grams: calories and shares follow. */
export function withGrams<Given extends Fields>(
  fields: Given,
  goalType: NutritionGoalType,
  macro: Macro,
  grams: number,
): Given {
  const changed = { ...fields, [`${macro}Grams`]: grams };
  const macros = MACROS_OF[goalType];
  const gramsOf = (each: Macro) => changed[`${each}Grams`] ?? 0;
  const caloricGoal = rounded(macros.reduce((sum, each) => sum + getCaloriesFromGrams(gramsOf(each), each), 0));
  const percents = macros.map((each) => [`${each}Percent`, getPercentFromGrams(caloricGoal, gramsOf(each), each)]);
  return { ...changed, caloricGoal, ...Object.fromEntries(percents) };
}

export const sumPercents = ({ carbsPercent, proteinPercent, fatPercent }: MacroFields) =>
  rounded((carbsPercent ?? 0) + (proteinPercent ?? 0) + (fatPercent ?? 0));
