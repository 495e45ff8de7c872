import type { Action } from '@/base/effects/epic';
import { useSave } from '@/base/saving/useSave';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { dialogs } from '@/ui/texts/dialogs';
import { useKept } from './useKept';

/**
 * Asks for a text in a dialog, and dispatches the action that is made of it. Its effect answers with `saveAtService`: until it
 * has succeeded, or somebody cancels, the text stands in the dialog again. The component must stay meanwhile. The name tells
 * the text from those that the screen asks for otherwise.
 */
export function useAskForText(title: string, placeholder = '', name = 'unsaved') {
  const [unsaved, setUnsaved] = useKept(name, '');
  // What was named may have opened above, where the phone can end the app.
  const { save, isSaving } = useSave(() => setUnsaved(''), true);
  const ask = (confirm: string, toAction: (text: string) => Action) => {
    const onPress = (text = '') => save(toAction(text));
    const buttons = [
      { text: dialogs.cancel, style: 'cancel' as const, onPress: () => setUnsaved('') },
      { text: confirm, disableAble: true, onPress },
    ];
    alertPrompt.prompt(title, null, buttons, { placeholder, defaultValue: unsaved, onType: setUnsaved });
  };
  return { ask, isSaving };
}
