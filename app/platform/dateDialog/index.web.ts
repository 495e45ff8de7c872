import { onBackButton } from '../backButton';
import type { OpenDateDialog } from './types';

const STYLE = `
.system-date { width: 280px; padding: 20px 8px 8px; border: 0; border-radius: 16px; color: #12252D; }
.system-date::backdrop { background: rgba(18, 37, 45, 0.45); }
.system-date label { display: block; margin: 0 16px; font: 14px BrandonText-Regular, sans-serif; }
.system-date input { box-sizing: border-box; width: 100%; height: 48px; margin-top: 8px; padding: 0 12px;
  border: 1px solid #7C8E97; border-radius: 8px; font: 17px BrandonText-Regular, sans-serif; }
.system-date div { display: flex; justify-content: flex-end; margin-top: 16px; }
.system-date button { min-width: 64px; height: 44px; border: 0; background: none; color: #007090;
  font: 15px BrandonText-Bold, sans-serif; cursor: pointer; }`;

const two = (count: number) => String(count).padStart(2, '0');
const dateText = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
const timeText = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

const append = (parent: Element, tag: string, text: string): HTMLElement => {
  const child = document.createElement(tag);
  child.textContent = text;
  parent.append(child);
  return child;
};

/** Plays the phone's dialog with the browser's own field for dates or times. */
export const openDateDialog: OpenDateDialog = (mode, value) =>
  new Promise((resolve) => {
    const isDate = mode === 'date';
    const dialog = document.createElement('dialog');
    const close = (choice: Date | null) => {
      leaveBackButton();
      // Gives the focus back to where it was.
      dialog.close();
      dialog.remove();
      resolve(choice);
    };
    /** Escape, too, is meant for the dialog and not for the screen below. */
    const leaveBackButton = onBackButton(() => {
      close(null);
      return true;
    });
    dialog.className = 'system-date';
    dialog.oncancel = () => close(null);
    append(dialog, 'style', STYLE);
    const input = document.createElement('input');
    input.type = mode;
    input.value = isDate ? dateText(value) : timeText(value);
    append(dialog, 'label', isDate ? 'Date' : 'Time').append(input);
    const buttons = append(dialog, 'div', '');
    append(buttons, 'button', 'Cancel').onclick = () => close(null);
    append(buttons, 'button', 'OK').onclick = () => {
      if (input.value) close(new Date(isDate ? `${input.value}T00:00` : `${dateText(value)}T${input.value}`));
    };
    document.body.append(dialog);
    dialog.showModal();
  });
