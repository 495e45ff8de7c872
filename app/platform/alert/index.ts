import { Alert } from 'react-native';
import type { ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons) =>
  // Android shows an empty list as it is, and such a dialog could never be closed.
  Alert.alert(title, message, buttons?.length ? buttons : undefined, { cancelable: false });
