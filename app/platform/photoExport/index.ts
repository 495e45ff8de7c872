import { applicationName } from 'expo-application';
import { Directory, File } from 'expo-file-system';
import { os } from '../os';

/** Android's other apps read photos only where everybody may. The app's name keeps them apart from people's own. */
const FOLDER = `file:///storage/emulated/0/Download/${encodeURIComponent(`${applicationName ?? 'Quellorand'} photos`)}`;

const pathOf = ({ uri }: File) => decodeURIComponent(uri.replace('file://', ''));

/** Gives the path under which other apps, such as a mail program, can read a photo of this app. */
export async function exportPhoto(address: string): Promise<string> {
  const photo = new File(address);
  if (os !== 'android') return pathOf(photo);
  const folder = new Directory(FOLDER);
  folder.create({ intermediates: true, idempotent: true });
  const copy = new File(folder, photo.name);
  await photo.copy(copy, { overwrite: true });
  return pathOf(copy);
}

/** Deletes the copies of photos that were made for other apps. */
export function clearPhotoExports(): void {
  if (os !== 'android') return;
  const folder = new Directory(FOLDER);
  if (folder.exists) folder.delete();
}
