import { Alert } from 'react-native';
import { onAppStateChange, readAppState } from '../appState';
import { os } from '../os';
import { toAnswers } from './answered';
import type { ShowAlert } from './types';

export { onceAnswered } from './answered';

/** Android drops a dialog that it is to show while another app, or a question of its own, is in front. */
function onceInFront(show: () => void): void {
  if (os !== 'android' || readAppState() === 'active') return show();
  const stopWaiting = onAppStateChange((state) => {
    if (state !== 'active') return;
    stopWaiting();
    show();
  });
}

export const showAlert: ShowAlert = (title, message, given) => {
  // Android shows one dialog at a time, and closes it when it ends the activity.
  const { buttons, onDismiss } = toAnswers(given, os === 'android');
  onceInFront(() => Alert.alert(title, message, buttons, { cancelable: false, onDismiss }));
};
