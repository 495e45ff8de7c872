import { onBackButton } from '../backButton';
import { os } from '../os';
import { toAnswers } from './answered';
import type { AlertButton, ShowAlert } from './types';

export { onceAnswered } from './answered';

const STYLE = `
.system-alert { box-sizing: border-box; width: 270px; padding: 0; border: 0; border-radius: 14px; overflow: hidden;
  color: #12252D; font-family: BrandonText-Regular, sans-serif; text-align: center; }
.system-alert[open] { display: flex; flex-direction: column; }
.system-alert::backdrop { background: rgba(18, 37, 45, 0.45); }
.system-alert h2 { margin: 20px 16px 0; font: 17px/22px BrandonText-Bold, sans-serif; white-space: pre-line; }
.system-alert p { min-height: 0; overflow-y: auto; margin: 20px 16px 0; font-size: 13px; line-height: 18px;
  white-space: pre-line; }
.system-alert h2 + p { margin-top: 4px; }
.system-alert div { flex: none; display: flex; margin-top: 20px; }
.system-alert button { flex: 1 1 0; min-height: 44px; padding: 8px; border: 0; border-top: 1px solid #DFE6E9;
  background: none; color: #007090; font: 17px BrandonText-Regular, sans-serif; cursor: pointer; }
.system-alert button:focus-visible { outline: 2px solid #007090; outline-offset: -2px; }
.system-alert button + button { border-left: 1px solid #DFE6E9; }
.system-alert .many { flex-direction: column; }
.system-alert .many button + button { border-left: 0; }
.system-alert .cancel { font-family: BrandonText-Bold, sans-serif; }
.system-alert .destructive { color: #C4243B; }
.system-alert.android { width: 300px; border-radius: 4px; text-align: left; }
.system-alert.android h2, .system-alert.android p { margin-left: 24px; margin-right: 24px; }
.system-alert.android p { font-size: 15px; line-height: 21px; }
.system-alert.android div { flex-flow: row wrap; justify-content: flex-end; padding: 0 8px 8px; }
.system-alert.android button { flex: none; min-width: 48px; min-height: 48px; border: 0; color: #007090;
  font: 15px BrandonText-Bold, sans-serif; }`;

function addStyle(): void {
  if (document.getElementById('system-alert-style')) return;
  const style = document.createElement('style');
  style.id = 'system-alert-style';
  style.textContent = STYLE;
  document.head.append(style);
}

const element = (tag: string, text: string) => Object.assign(document.createElement(tag), { textContent: text });

/** Plays the phone's own dialog, which stands above everything that the app draws. */
export const showAlert: ShowAlert = (title, message = '', buttons) => {
  addStyle();
  const { buttons: shown } = toAnswers(buttons);
  const dialog = document.createElement('dialog');
  dialog.className = `system-alert ${os}`;
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message);
  const leaveBackButton = onBackButton(() => true);
  const toButton = ({ text, style = 'default', onPress }: AlertButton) => {
    const button = element('button', text);
    button.className = style;
    button.onclick = () => {
      leaveBackButton();
      // Gives the focus back to where it was.
      dialog.close();
      dialog.remove();
      onPress?.();
    };
    return button;
  };
  const row = document.createElement('div');
  if (shown.length > 2) row.className = 'many';
  row.append(...shown.map(toButton));
  dialog.append(...(title ? [element('h2', title)] : []), ...(message ? [element('p', message)] : []), row);
  // The browser lets a dialog refuse its first Escape, but not the second one.
  dialog.onkeydown = (event) => {
    if (event.key === 'Escape') event.preventDefault();
  };
  dialog.oncancel = (event) => event.preventDefault();
  document.body.append(dialog);
  dialog.showModal();
};
