import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { manageExercise as texts } from '@/ui/texts/workouts';

interface Keeping {
  onCancel?: () => void;
  onType?: (name: string) => void;
}

export const askExerciseName = (
  onSave: (name: string) => void,
  defaultValue: string,
  { onCancel, onType }: Keeping = {},
) =>
  alertPrompt.prompt(
    texts.nameDialogTitle,
    null,
    [
      { text: texts.cancelDialog, style: 'cancel', onPress: onCancel },
      { text: texts.submitDialog, disableAble: true, onPress: (name = '') => onSave(name) },
    ],
    { defaultValue, onType },
  );
