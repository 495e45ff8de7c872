import type { NutritionTargets } from '@/feature/nutrition/model';

/** As `usePages` knows the goals of a user. */
export const busyGoals = (userID: number) => `goals ${userID}`;

/** The kinds of goals. Two of them only stand in the menu: they lead to goals of other kinds, or to habits. */
export const goalTypes = {
  weight: 'weightGoal',
  fitness: 'fitnessGoal',
  habit: 'habitGoal',
  nutrition: 'nutritionGoal',
  custom: 'textGoal',
} as const;

/** What can be added, in the order of the menu. */
export const addNewGoalMenu = [goalTypes.fitness, goalTypes.habit, goalTypes.nutrition] as const;

/** What a client works towards. Fields that a kind does not use are absent or null. */
export interface Goal extends NutritionTargets, MacroPercents {
  id: number;
  /** "weightGoal", "nutritionGoal" or "textGoal". */
  type: string;
  /** "YYYY-MM-DD HH:mm:ss"; empty while the goal is current. */
  achieved?: string | null;
  /** Percent. */
  progress?: number | null;
  text?: string | null;
  /** In the unit that was asked for, as `currentWeight`. */
  weightGoal?: number | null;
  currentWeight?: number | null;
  trackingType?: string | null;
}

/** Of the day's calories. */
export interface MacroPercents {
  carbsPercent?: number | null;
  proteinPercent?: number | null;
  fatPercent?: number | null;
}

export const nutritionGoalTypes = { calorieOnly: 'calorieOnly', protein: 'protein', fullMacros: 'fullMacros' } as const;
export type NutritionGoalType = keyof typeof nutritionGoalTypes;

export const mealTrackingTypes = { none: 'noTracking', mfp: 'trackWithMFP', fitbit: 'trackWithFitbit' } as const;
export type MealTrackingType = (typeof mealTrackingTypes)[keyof typeof mealTrackingTypes];

export type Macro = 'carbs' | 'protein' | 'fat';

export type MacroFields = Record<`${Macro}${'Grams' | 'Percent'}`, number | null>;

/** The nutrition goal that is edited, and the client's own as the app knows it. */
export interface NutritionGoalData extends MacroFields {
  /** Null for a new one. */
  id: number | null;
  goalType: NutritionGoalType;
  trackingType: string;
  /** A text once somebody has typed it. */
  caloricGoal: number | string;
}
