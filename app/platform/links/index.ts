import { Linking } from 'react-native';

/** Whether an app on this phone answers to the link. */
export const canOpenLink = (link: string): Promise<boolean> => Linking.canOpenURL(link);
/** Leaves the app for the page or the app behind the link. */
export async function openLink(link: string): Promise<void> {
  await Linking.openURL(link);
}
