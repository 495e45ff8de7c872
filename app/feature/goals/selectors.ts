import type { RootState } from '@/root/types';
import { goalTypes, type Goal } from './model';
import { newNutritionGoal } from './nutritionGoal';

const NONE: Goal[] = [];
type State = Pick<RootState, 'goals'>;

/** The user's goals as far as they are loaded: those still ahead, or the achieved ones. */
export const getGoalsFromState = ({ goals: { list } }: State, userID: number, achieved = false): Goal[] =>
  (achieved ? list.achievedById : list.byId)[userID] ?? NONE;

/** How many goals the user has achieved, also those that are not loaded. */
export const countAchieved = ({ goals }: State, userID: number): number => goals.achievedTotals[userID] ?? 0;

/** As far as its editor has got. */
export const editedNutritionGoal = ({ goals }: State, userID: number) => goals.edited[userID] ?? newNutritionGoal;

const isOf =
  (kind: string) =>
  ({ type }: Goal) =>
    type === kind;

export const findWeightGoal = (state: State, userID: number) =>
  getGoalsFromState(state, userID).find(isOf(goalTypes.weight));
export const findNutritionGoal = (state: State, userID: number) =>
  getGoalsFromState(state, userID).find(isOf(goalTypes.nutrition));
export const findCustomGoals = (state: State, userID: number) =>
  getGoalsFromState(state, userID).filter(isOf(goalTypes.custom));
