import { toAnswers } from './answered';
import type { AlertButton, ShowAlert } from './types';

export { onceAnswered } from './answered';

interface Shown {
  title: string;
  message: string | undefined;
  buttons: AlertButton[];
}

/** The dialogs that stand open, the newest last. */
export const alerts: Shown[] = [];

export const showAlert: ShowAlert = (title, message, buttons) =>
  void alerts.push({ title, message, buttons: toAnswers(buttons).buttons });

/** Presses a button of the newest dialog, which closes it. */
export function pressAlertButton(text: string): void {
  const button = alerts.at(-1)?.buttons.find((candidate) => candidate.text === text);
  if (!button) throw new Error(`No open dialog has a button "${text}"`);
  alerts.pop();
  button.onPress?.();
}
