import { Alert } from 'react-native';
import { os } from '../os';
import { toAnswers } from './answered';
import type { ShowAlert } from './types';

export { onceAnswered } from './answered';

export const showAlert: ShowAlert = (title, message, given) => {
  // Android shows one dialog at a time, and closes it when it ends the activity.
  const { buttons, onDismiss } = toAnswers(given, os === 'android');
  Alert.alert(title, message, buttons, { cancelable: false, onDismiss });
};
