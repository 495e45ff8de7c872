import type { AlertButton } from './types';

/** The newest dialog, until it is answered. Android closes an older one for it, without a word. */
let open: object | null = null;
let waiting: (() => void)[] = [];

/** The buttons for the system, which always wants one. */
export function toAnswers(buttons: AlertButton[] = []): AlertButton[] {
  const dialog = {};
  open = dialog;
  return (buttons.length > 0 ? buttons : [{ text: 'OK' }]).map((button) => ({
    ...button,
    onPress() {
      button.onPress?.();
      // The answer may have led to the next question.
      if (open !== dialog) return;
      open = null;
      const callbacks = waiting;
      waiting = [];
      for (const callback of callbacks) callback();
    },
  }));
}

/**
 * At once, or when the open dialog is answered. It stands above the whole app, so nothing can hide it with the page that
 * it speaks of: whoever takes the person elsewhere waits here.
 */
export function onceAnswered(callback: () => void): void {
  if (open) waiting.push(callback);
  else callback();
}
