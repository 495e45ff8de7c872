import { File } from 'expo-file-system';
import { open } from 'react-native-file-viewer-turbo';
import { files } from '../files';
import { toPath } from '../files/address';
import { os } from '../os';

/** Opens a local file in the phone's own viewer, under a name. Fails when no viewer takes it. */
export async function openFile(path: string, displayName = ''): Promise<void> {
  // Android's other apps may read only what is lent to them.
  const address = await files.locate(path);
  await open(os === 'android' ? new File(address).contentUri : toPath(address), { displayName });
}
