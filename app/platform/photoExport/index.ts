import { applicationName } from 'expo-application';
import { Directory, File } from 'expo-file-system';
import { toAddress, toPath } from '../files/address';
import { os } from '../os';
import { permissions } from '../permissions';

/** Android's other apps read photos only where everybody may. The app's name keeps them apart from people's own. */
const FOLDER = toAddress(`/storage/emulated/0/Download/${applicationName ?? 'Quellorand'} photos`);

/** Gives the path under which other apps, such as a mail program, can read a photo of this app. */
export async function exportPhoto(address: string): Promise<string> {
  const photo = new File(address);
  if (os !== 'android') return toPath(photo.uri);
  // Whatever the answer: what may not be written fails below.
  await permissions.ask('storage');
  const folder = new Directory(FOLDER);
  folder.create({ intermediates: true, idempotent: true });
  const copy = new File(folder, photo.name);
  await photo.copy(copy, { overwrite: true });
  return toPath(copy.uri);
}

/** Deletes the copies of photos that were made for other apps. */
export function clearPhotoExports(): void {
  if (os !== 'android') return;
  const folder = new Directory(FOLDER);
  if (folder.exists) folder.delete();
}
