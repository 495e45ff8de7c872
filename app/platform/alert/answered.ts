import type { AlertButton } from './types';

/** The dialogs that nobody has answered yet. */
const open = new Set<object>();
let waiting: (() => void)[] = [];

interface Answers {
  /** For the system, which always wants one. */
  buttons: AlertButton[];
  /** To be called when the system closes the dialog without an answer. */
  onDismiss: () => void;
}

/** A dialog opens: beside the others, or in their place. */
export function toAnswers(buttons: AlertButton[] = [], isAlone = false): Answers {
  const dialog = {};
  if (isAlone) open.clear();
  open.add(dialog);
  const onDismiss = () => {
    if (!open.delete(dialog) || open.size > 0) return;
    const callbacks = waiting;
    waiting = [];
    for (const callback of callbacks) callback();
  };
  return {
    buttons: (buttons.length > 0 ? buttons : [{ text: 'OK' }]).map((button) => ({
      ...button,
      onPress() {
        // The answer may lead to the next question.
        button.onPress?.();
        onDismiss();
      },
    })),
    onDismiss,
  };
}

/**
 * At once, or when all open dialogs are answered. They stand above the whole app, so nothing can hide them with the page
 * that they speak of: whoever takes the person elsewhere waits here.
 */
export function onceAnswered(callback: () => void): void {
  if (open.size > 0) waiting.push(callback);
  else callback();
}
