import type { OpenDateDialog } from './types';

interface Opened {
  mode: 'date' | 'time';
  value: Date;
  /** Ends the dialog: with a choice, dismissed, or with a failure. */
  answer: (choice: Date | null | Error) => void;
}

export const dateDialogs: Opened[] = [];

export const openDateDialog: OpenDateDialog = (mode, value) =>
  new Promise((resolve, reject) => {
    const answer: Opened['answer'] = (choice) => (choice instanceof Error ? reject(choice) : resolve(choice));
    dateDialogs.push({ mode, value, answer });
  });
