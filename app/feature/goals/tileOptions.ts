import { goalTypes } from './model';
import type { GoalTileData } from './tileData';

export type GoalOption = 'edit' | 'addWeight' | 'update' | 'delete';

const EDITABLE: string[] = [goalTypes.weight, goalTypes.nutrition, goalTypes.custom];
/** How a client comes nearer to the goal. */
const STEPS: Partial<Record<string, GoalOption>> = { [goalTypes.weight]: 'addWeight', [goalTypes.custom]: 'update' };

/** What the menu of a goal's tile offers. Only trainers change goals themselves. */
export function getGoalOptions({ type, achieved }: GoalTileData, isTrainer: boolean): GoalOption[] {
  const step = achieved ? undefined : STEPS[type];
  return [
    ...(isTrainer && !achieved && EDITABLE.includes(type) ? (['edit'] as const) : []),
    ...(step ? [step] : []),
    ...(isTrainer ? (['delete'] as const) : []),
  ];
}
