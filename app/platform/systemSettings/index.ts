import { Linking } from 'react-native';

/** The phone's own page of settings for this app. */
export const openAppSettings = (): void => void Linking.openSettings();
