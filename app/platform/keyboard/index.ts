/*
 * Passes the keyboard's coming and going to optional callbacks. The function it returns removes
 * both subscriptions.
 */
import { Keyboard } from 'react-native';
import { os } from '../os';
import type { KeyboardListeners } from './types';

/**
 * React Native sends the "will" events on iOS but not on Android, which therefore gets the later
 * pair.
 */
const [SHOW, HIDE] =
  os === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

export function onKeyboard({ onShow, onHide }: KeyboardListeners): () => void {
  const subscriptions = [
    Keyboard.addListener(SHOW, ({ endCoordinates }) => onShow?.({ height: endCoordinates.height })),
    Keyboard.addListener(HIDE, () => onHide?.()),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
