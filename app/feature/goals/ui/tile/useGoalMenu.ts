import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useClientID } from '@/navigation/useClientID';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useAppSelector } from '@/ui/store';
import { goals as texts } from '@/ui/texts/goals';
import { deleteGoal, openCustomGoal, openNutritionGoal, openWeightGoal } from '../../actions';
import { goalTypes } from '../../model';
import type { GoalTileData } from '../../tileData';
import { getGoalOptions, type GoalOption } from '../../tileOptions';

const EDITORS: Partial<Record<string, typeof openCustomGoal | typeof openWeightGoal | typeof openNutritionGoal>> = {
  [goalTypes.custom]: openCustomGoal,
  [goalTypes.weight]: openWeightGoal,
  [goalTypes.nutrition]: openNutritionGoal,
};

/** Opens the menu of a goal's tile. Null where there is nothing to choose. */
export function useGoalMenu(goal: GoalTileData, steps: { addWeight: () => void; update: () => void }) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const showSheet = useActionSheet();
  const isTrainer = !useAppSelector(User.isClient);
  const options = getGoalOptions(goal, isTrainer);
  if (options.length === 0) return null;

  const { id, type, achieved } = goal;
  const actions: Record<GoalOption, () => void> = {
    ...steps,
    edit: () => {
      const open = EDITORS[type];
      if (open) dispatch(open(userID, id));
    },
    delete: () =>
      commonAlerts.showDeleteAlert(
        () => dispatch(deleteGoal(id, userID, achieved !== null)),
        texts.confirmDelete.title,
        texts.confirmDelete.message,
      ),
  };
  return buildActionSheet(
    [
      ...options.map((option) => ({ option: texts.menu[option], action: actions[option] })),
      { option: texts.menu.cancel },
    ],
    showSheet,
  );
}
