import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import type { DailyWorkout } from '@/api/workoutRecord';
import { useOnChange, useScreenState } from '@/navigation/workflow/useScreenState';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { dialogs } from '@/ui/texts/dialogs';
import { moreMenu } from '@/ui/texts/moreMenu';
import { trackerStrings as texts } from '@/ui/texts/tracking';
import { deleteDailyWorkout, setStatusDailyWorkout } from '../../actions';
import { hasEnteredStats } from '../../groups';
import type { WorkoutPermissions } from '../../permissions';

interface Wanted {
  workout: DailyWorkout;
  isEdited: boolean;
  permissions: WorkoutPermissions;
  onEnterStats: () => void;
  onMove: () => void;
  onEdit: (inPlan: boolean) => void;
  onDelete: () => void;
}

/** What can be done with a workout beyond tracking it. Changes of its exercises ask once whom they are for. */
export function useWorkoutMenu({ workout, isEdited, permissions, onEnterStats, onMove, onEdit, onDelete }: Wanted) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const { edit, remove, move } = permissions;
  const { id, userID, status, type, workoutID } = workout;
  /** Also of the plan's workout, or only of this day. It is kept with what is tracked. */
  const { saved, save } = useScreenState<{ inPlan: boolean }>();
  const [inPlan, setInPlan] = useState(saved?.inPlan ?? null);
  useOnChange(isEdited ? inPlan : null, (kept) => save({ inPlan: kept ?? undefined }));

  const callWithEditCheck = (next: (inPlan: boolean) => void) => {
    if (edit.ENABLE || inPlan !== null || workoutID === -1) return next(inPlan ?? false);
    Keyboard.dismiss();
    const choose = (chosen: boolean) => () => {
      setInPlan(chosen);
      next(chosen);
    };
    buildActionSheet(
      [
        { option: texts.editTrainingPlan, action: choose(true), disable: !edit.TRAINING_PLAN_MODE },
        { option: texts.customizeThisDayOnly, action: choose(false), disable: !edit.CURRENT_DAY_MODE },
        { option: dialogs.cancel },
      ],
      showSheet,
      texts.wishToEdit,
    )();
  };

  const isScheduled = status === 'scheduled';
  const isVideo = type === 'workoutVideo';
  const mayEdit = Object.values(edit).some(Boolean);
  const { fromMaster, fromTrainer } = texts.actionSheetTitle;
  const show = buildActionSheet(
    [
      {
        option: hasEnteredStats(workout) ? moreMenu.editTrackedStats : moreMenu.enterStats,
        action: onEnterStats,
        hide: isScheduled || isEdited || isVideo,
      },
      { option: moreMenu.move, action: onMove, hide: isEdited, disable: !move },
      {
        option: moreMenu.editWorkout,
        action: () => callWithEditCheck(onEdit),
        hide: isVideo,
        disable: !mayEdit,
      },
      {
        option: moreMenu.revertToScheduled,
        action: () => dispatch(setStatusDailyWorkout(id, 'scheduled')),
        hide: isScheduled,
      },
      {
        option: 'Delete',
        action: () =>
          commonAlerts.showDeleteAlert(() => {
            onDelete();
            dispatch(deleteDailyWorkout({ id, userID }));
          }),
        disable: !remove,
      },
      { option: dialogs.cancel },
    ],
    showSheet,
    remove ? (mayEdit ? undefined : fromMaster) : fromTrainer,
  );
  return {
    inPlan: inPlan ?? false,
    callWithEditCheck,
    showMenu: () => {
      Keyboard.dismiss();
      show();
    },
  };
}
