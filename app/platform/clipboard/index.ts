import { setStringAsync } from 'expo-clipboard';
import { crashReporter } from '../crashReporter';

export const setClipboard = (text: string): void =>
  void setStringAsync(text).catch((error: unknown) => crashReporter.recordError(error));
