import type { NutritionTargets } from '@/feature/nutrition/model';

/** What a client works towards. Fields that a kind does not use are absent or null. */
export interface Goal extends NutritionTargets {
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
  carbsPercent?: number | null;
  proteinPercent?: number | null;
  fatPercent?: number | null;
  trackingType?: string | null;
}
