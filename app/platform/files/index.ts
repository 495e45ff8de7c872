import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { toAddress, toPath } from './address';
import { FileGoneError } from './gone';
import type { Files } from './types';

const open = (path: string) => new File(toAddress(path));
const toFileName = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA1, text);

/**
 * Pickers and cameras put files where the system may clear them away, and an iPhone gives the app another place with each
 * update. The copy's name tells where a file was first.
 */
const copies = new Directory(Paths.document, 'picked');
const nameCopy = async (address: string) => `${await toFileName(toPath(address))}${open(address).extension}`;

async function keepCopy(original: File, name: string): Promise<void> {
  const copy = new File(copies, name);
  if (copy.exists) return;
  // The app may end meanwhile, and half a file must not pass for the whole.
  const part = new File(copies, `${name}.part`);
  await original.copy(part, { overwrite: true });
  await part.move(copy);
}

export const files: Files = {
  exists: async (path) => open(path).exists,
  async locate(address) {
    const file = [open(address), new File(copies, await nameCopy(address))].find(({ exists }) => exists);
    if (!file) throw new FileGoneError();
    return file.uri;
  },
  async keepPicked(addresses) {
    copies.create({ intermediates: true, idempotent: true });
    const wanted = new Map(
      await Promise.all(addresses.map(async (address) => [await nameCopy(address), open(address)] as const)),
    );
    for (const file of copies.list()) if (!wanted.has(file.name)) file.delete();
    // One that cannot be read holds up no other.
    await Promise.allSettled([...wanted].map(([name, original]) => keepCopy(original, name)));
  },
  delete: async (path) => open(path).delete(),
  async keepNewest(folder, bytes) {
    const directory = new Directory(toAddress(folder));
    if (!directory.exists) return;
    const newestFirst = directory
      .list()
      .flatMap((file) => (file instanceof File ? [{ file, ...file.info() }] : []))
      .sort((a, b) => (b.modificationTime ?? 0) - (a.modificationTime ?? 0));
    let total = 0;
    for (const { file, size = 0 } of newestFirst) {
      total += size;
      if (total > bytes) file.delete();
    }
  },
  async deleteFolder(path) {
    const folder = new Directory(toAddress(path));
    if (folder.exists) folder.delete();
  },
  toFileName,
};
