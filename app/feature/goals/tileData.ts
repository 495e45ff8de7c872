import { colors } from '@/ui/theme/colors';
import { goalTypes, type Goal, type Macro } from './model';
import { MACROS_OF } from './macros';
import { getNutritionGoalType } from './nutritionGoal';

/** A part of a tile's bar. With a value or a label it has a caption below. */
export interface GoalProgressSegment {
  /** Its width in percent of the bar. */
  progress?: number | null | undefined;
  /** The theme's own when absent. */
  color?: string;
  progressValue?: string;
  label?: string;
}

/** What the tile of a goal shows. */
export interface GoalTileData {
  id: number;
  type: string;
  achieved: string | null;
  title?: string;
  currentProgress?: { value: number; unit: string } | null;
  progressBar?: GoalProgressSegment[] | null;
}

export const MACRO_LABELS: Record<Macro, string> = { protein: 'Protein', carbs: 'Carbs', fat: 'Fat' };

const toSegment = (goal: Goal, macro: Macro): GoalProgressSegment => ({
  progress: goal[`${macro}Percent`],
  color: colors.macroColors[macro],
  progressValue: `${goal[`${macro}Grams`] ?? 0}g`,
  label: MACRO_LABELS[macro],
});

function toNutritionTile(goal: Goal) {
  const kind = getNutritionGoalType(goal);
  const addition = {
    calorieOnly: '',
    protein: `, with at least ${goal.proteinGrams ?? 0}g of protein`,
    fullMacros: ', with the following macro split',
  }[kind];
  return {
    title: `Eat ${goal.caloricGoal} calories per day${addition}`,
    currentProgress: null,
    progressBar: kind === 'calorieOnly' ? null : MACROS_OF[kind].map((macro) => toSegment(goal, macro)),
  };
}

function describe(goal: Goal, unit: string): Partial<GoalTileData> {
  const { type, text, weightGoal, currentWeight, progress } = goal;
  const progressBar = [{ progress }];
  if (type === goalTypes.weight)
    return {
      title: `Goal weight of ${weightGoal}${unit}`,
      currentProgress: { value: currentWeight ?? 0, unit },
      progressBar,
    };
  if (type === goalTypes.nutrition) return toNutritionTile(goal);
  if (type === goalTypes.custom)
    return { title: text ?? '', currentProgress: { value: progress ?? 0, unit: '%' }, progressBar };
  return {};
}

export const getTileData = (goals: Goal[], unitWeight: string): GoalTileData[] =>
  goals.map((goal) => ({
    id: goal.id,
    type: goal.type,
    achieved: goal.achieved || null,
    ...describe(goal, unitWeight),
  }));
