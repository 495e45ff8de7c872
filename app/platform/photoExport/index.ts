import { applicationName } from 'expo-application';
import { Directory } from 'expo-file-system';
import { os } from '../os';

/** Android's other apps read photos only where everybody may. The app's name keeps them apart from people's own. */
const FOLDER = `file:///storage/emulated/0/Download/${encodeURIComponent(`${applicationName ?? 'Quellorand'} photos`)}`;

/** Deletes the copies of photos that were made for other apps. */
export function clearPhotoExports(): void {
  if (os !== 'android') return;
  const folder = new Directory(FOLDER);
  if (folder.exists) folder.delete();
}
