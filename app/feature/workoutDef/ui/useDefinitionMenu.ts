import { useDispatch } from 'react-redux';
import type { WorkoutDefinition } from '@/api/workoutRecord';
import { editWorkoutDef } from '@/feature/workoutBuilder/actions';
import { useAskForText } from '@/navigation/workflow/useAskForText';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { dialogs } from '@/ui/texts/dialogs';
import { workoutBuilder as texts } from '@/ui/texts/workouts';
import { deleteWorkoutDef, duplicateWorkoutDef, renameWorkoutDef } from '../actions';

/** What a trainer can do with a workout of a phase. The exercises of a video workout are not built here. */
export function useDefinitionMenu(
  { id, type }: Pick<WorkoutDefinition, 'id' | 'type'>,
  planId: number,
  qdUsageInfo: object,
) {
  const dispatch = useDispatch();
  const hide = type === 'workoutVideo';
  const renaming = useAskForText(texts.dialog.title, '', 'newName');
  const copying = useAskForText(texts.dialog.title, '', 'nameOfCopy');
  return buildActionSheet(
    [
      {
        option: 'Edit workout',
        action: () => dispatch(editWorkoutDef({ workoutId: id, trainingPlanID: planId, qdUsageInfo })),
        hide,
      },
      {
        option: 'Rename',
        action: () => renaming.ask('Rename', (name) => renameWorkoutDef(id, planId, name)),
        hide,
      },
      {
        option: 'Duplicate',
        action: () => copying.ask('Duplicate', (name) => duplicateWorkoutDef(id, planId, name)),
        hide,
      },
      { option: 'Delete', action: () => commonAlerts.showDeleteAlert(() => dispatch(deleteWorkoutDef(id))) },
      { option: dialogs.cancel },
    ],
    useActionSheet(),
  );
}
