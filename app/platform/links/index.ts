import { Linking } from 'react-native';
import { os } from '../os';

/** Whether an app on this phone answers to the link. */
export const canOpenLink = (link: string): Promise<boolean> => Linking.canOpenURL(link);
/** Leaves the app for the page or the app behind the link. */
export async function openLink(link: string): Promise<void> {
  try {
    await Linking.openURL(link);
  } catch (error) {
    // iPhones ask before they call somebody, and take a "Cancel" for a failure.
    if (os !== 'ios' || !link.startsWith('tel:')) throw error;
  }
}

/** The link that started the app; null without one. */
export const readLaunchLink = (): Promise<string | null> => Linking.getInitialURL();
/** Calls the listener with each link that opens the app later. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
