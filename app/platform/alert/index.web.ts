import type { AlertButton, ShowAlert } from './types';

const STYLE = `
.system-alert { width: 270px; padding: 0; border: 0; border-radius: 14px; overflow: hidden; color: #12252D;
  font-family: BrandonText-Regular, sans-serif; text-align: center; }
.system-alert::backdrop { background: rgba(18, 37, 45, 0.45); }
.system-alert h2 { margin: 20px 16px 0; font: 17px/22px BrandonText-Bold, sans-serif; }
.system-alert p { margin: 4px 16px 0; font-size: 13px; line-height: 18px; white-space: pre-line; }
.system-alert div { display: flex; flex-wrap: wrap; margin-top: 20px; }
.system-alert button { flex: 1 1 auto; min-width: 50%; min-height: 44px; padding: 0 8px; border: 0; background: none;
  border-top: 1px solid #DFE6E9; color: #007090; font: 17px BrandonText-Regular, sans-serif; cursor: pointer; }
.system-alert button:focus-visible { outline: 2px solid #007090; outline-offset: -2px; }
.system-alert button + button { border-left: 1px solid #DFE6E9; }
.system-alert .cancel { font-family: BrandonText-Bold, sans-serif; }
.system-alert .destructive { color: #C4243B; }`;

function addStyle(): void {
  if (document.getElementById('system-alert-style')) return;
  const style = document.createElement('style');
  style.id = 'system-alert-style';
  style.textContent = STYLE;
  document.head.append(style);
}

const element = (tag: string, text: string) => Object.assign(document.createElement(tag), { textContent: text });

/** Plays the phone's own dialog, which stands above everything that the app draws. */
export const showAlert: ShowAlert = (title, message = '', buttons = [{ text: 'OK' }]) => {
  addStyle();
  const dialog = document.createElement('dialog');
  dialog.className = 'system-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  const toButton = ({ text, style = 'default', onPress }: AlertButton) => {
    const button = element('button', text);
    button.className = style;
    button.onclick = () => {
      dialog.remove();
      onPress?.();
    };
    return button;
  };
  const row = document.createElement('div');
  row.append(...buttons.map(toButton));
  dialog.append(element('h2', title), ...(message ? [element('p', message)] : []), row);
  dialog.oncancel = (event) => event.preventDefault();
  document.body.append(dialog);
  dialog.showModal();
};
