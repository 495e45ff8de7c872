import { setStringAsync } from 'expo-clipboard';

export const setClipboard = (text: string): void => void setStringAsync(text);
