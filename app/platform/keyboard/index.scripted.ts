import type { KeyboardListeners } from './types';

const listeners = new Set<KeyboardListeners>();

export function onKeyboard(listener: KeyboardListeners): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Shows the keyboard with this height, or hides it with 0. */
export const setKeyboardHeight = (height: number) =>
  listeners.forEach(({ onShow, onHide }) => (height > 0 ? onShow?.({ height }) : onHide?.()));
