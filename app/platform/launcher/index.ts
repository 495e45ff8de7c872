import { openApplication } from 'expo-intent-launcher';

/** Opens an Android app by the id of its package. False: it is not there. */
export function launch(packageId: string): boolean {
  try {
    openApplication(packageId);
    return true;
  } catch {
    return false;
  }
}
