import { applicationId } from 'expo-application';

/** Which edition of the app this build is. */
export const editionType: string = process.env.EXPO_PUBLIC_WHITELABEL_APP_TYPE ?? 'NORMAL';
export const appCode: string = applicationId ?? '';
