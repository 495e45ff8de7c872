import { useState } from 'react';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { workoutBuilder as texts } from '@/ui/texts/workouts';

/**
 * Asks for the name of a workout. What was typed stands there the next time, as the service may have refused it, until the
 * phase has a workout of that name.
 */
export function useAskForName(planId: number) {
  const [typed, setTyped] = useState('');
  const isThere = useAppSelector(({ planWorkouts }) => planWorkouts[planId]?.some(({ name }) => name === typed));
  return (confirm: string, onConfirm: (name: string) => void) => {
    const onPress = (name = '') => {
      setTyped(name);
      onConfirm(name);
    };
    alertPrompt.prompt(
      texts.dialog.title,
      null,
      [
        { text: dialogs.cancel, style: 'cancel' },
        { text: confirm, disableAble: true, onPress },
      ],
      { defaultValue: isThere ? '' : typed },
    );
  };
}
