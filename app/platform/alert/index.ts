import { Alert } from 'react-native';
import { toAnswers } from './answered';
import type { ShowAlert } from './types';

export { onceAnswered } from './answered';

export const showAlert: ShowAlert = (title, message, buttons) =>
  Alert.alert(title, message, toAnswers(buttons), { cancelable: false });
