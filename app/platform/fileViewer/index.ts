import { File } from 'expo-file-system';
import { open } from 'react-native-file-viewer-turbo';
import { toAddress } from '../files/address';
import { os } from '../os';

/** Opens a local file in the phone's own viewer, under a name. Fails when no viewer takes it. */
export async function openFile(path: string, displayName = ''): Promise<void> {
  // Android's other apps may read only what is lent to them.
  await open(os === 'android' ? new File(toAddress(path)).contentUri : path, { displayName });
}
