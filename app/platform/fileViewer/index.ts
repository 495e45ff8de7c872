import { File } from 'expo-file-system';
import { open } from 'react-native-file-viewer-turbo';
import { os } from '../os';

/** Opens a local file in the phone's own viewer, under a name. Fails when no viewer takes it. */
export async function openFile(path: string, displayName = ''): Promise<void> {
  const uri = `file://${path.split('/').map(encodeURIComponent).join('/')}`;
  // Android's other apps may read only what is lent to them.
  await open(os === 'android' ? new File(uri).contentUri : path, { displayName });
}
