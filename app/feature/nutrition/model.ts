/** Targets of a day. What has no target is absent or null. */
export interface NutritionTargets {
  caloricGoal?: number | null;
  proteinGrams?: number | null;
  fatGrams?: number | null;
  carbsGrams?: number | null;
}

export interface NutritionFood {
  name: string;
  /** May be empty. */
  brand: string;
  amount?: number | null;
  unit: string;
  calories: number;
}
export interface NutritionMeal {
  /** A meal's key, such as "breakfast", or any other text. */
  name: string;
  foods: NutritionFood[];
}

/** A day of food. */
export interface DailyNutrition {
  /** Told of a day that is opened, once something was tracked. */
  id?: number;
  /** "YYYY-MM-DD" */
  date: string;
  /** The outside service that it came from: "mFP" or "fitbit". */
  source?: string | null;
  calories?: number | null;
  proteinGrams?: number | null;
  fatGrams?: number | null;
  carbsGrams?: number | null;
  /** Shares of the day, from 0 to 1. */
  proteinPercent?: number | null;
  fatPercent?: number | null;
  carbsPercent?: number | null;
  fiberGrams?: number | null;
  sugarGrams?: number | null;
  /** Milligrams, whatever the name says. */
  sodiumGrams?: number | null;
  numberOfComments?: number;
  meals?: NutritionMeal[] | undefined;
  /** Those that hold for the day, and by how many percent they may be missed. */
  goal?: (NutritionTargets & { nutritionDeviation?: number | null }) | null;
}

/** A day as its page shows it, with or without food. */
export interface NutritionDay extends DailyNutrition {
  /** Made up here from the goal: nothing was tracked. */
  isNullData?: true;
}

/** Some days of a client. */
export interface NutritionGraph {
  startDate: string;
  endDate: string;
  /** Null: they did not come. */
  nutrition: DailyNutrition[] | null;
}

/** What is waited for, as `useIsBusy` knows it. */
export const busyFood = (userID: number, { date, id }: { date?: string | undefined; id?: number | undefined }) =>
  `food ${userID} ${date ?? id}`;
export const busyFoodGraph = (userID: number) => `food graph ${userID}`;

export interface MacroGoal {
  goal: number;
  /** The eaten part of the target. Of what was exceeded: by which part. More than 1 is a full ring. */
  progress: number;
  type: 'below' | 'match' | 'over';
}
export interface DailyNutritionGoalRecord {
  hitDailyGoal: boolean;
  /** Null without a target. */
  calories: MacroGoal | null;
  protein: MacroGoal | null;
  fat: MacroGoal | null;
  carbs: MacroGoal | null;
}

/** The bounds within which a target counts as met. */
export const getLowerValueDeviation = (value: number, percent: number) => Math.floor((value * (100 - percent)) / 100);
export const getUpperValueDeviation = (value: number, percent: number) => Math.ceil((value * (100 + percent)) / 100);

function toMacroGoal(goal: number | null | undefined, eaten: number, percent: number): MacroGoal | null {
  if (goal === null || goal === undefined) return null;
  if (goal === 0) return { goal, progress: eaten, type: eaten > 0 ? 'over' : 'match' };
  if (eaten >= getLowerValueDeviation(goal, percent) && eaten <= getUpperValueDeviation(goal, percent))
    return { goal, progress: 1, type: 'match' };
  if (eaten > goal) return { goal, progress: Math.min((eaten - goal) / goal, 1), type: 'over' };
  return { goal, progress: eaten / goal, type: 'below' };
}

/** How much of the targets a day has reached. Without a day nothing was eaten. */
export function buildDailyNutritionGoal(
  goal: NutritionTargets | null,
  day: Partial<DailyNutrition> = {},
): DailyNutritionGoalRecord {
  const percent = day.goal?.nutritionDeviation ?? 0;
  const macros = {
    calories: toMacroGoal(goal?.caloricGoal, day.calories ?? 0, percent),
    protein: toMacroGoal(goal?.proteinGrams, day.proteinGrams ?? 0, percent),
    fat: toMacroGoal(goal?.fatGrams, day.fatGrams ?? 0, percent),
    carbs: toMacroGoal(goal?.carbsGrams, day.carbsGrams ?? 0, percent),
  };
  const set = Object.values(macros).filter((macro) => macro !== null);
  return { ...macros, hitDailyGoal: set.length > 0 && set.every(({ type }) => type === 'match') };
}

/** Whether anything was eaten towards a target. */
export const isMealIsSet = ({ calories, protein, fat, carbs }: DailyNutritionGoalRecord) =>
  [calories, protein, fat, carbs].some((macro) => macro !== null && macro.progress > 0);
