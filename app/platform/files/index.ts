import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { Directory, File } from 'expo-file-system';
import { toAddress, toPath } from './address';
import type { Files } from './types';

const open = (path: string) => new File(toAddress(path));

export const files: Files = {
  exists: async (path) => open(path).exists,
  async locate(address) {
    const file = new File(address);
    if (!file.exists) throw new Error('There is no such file');
    return toPath(file.uri);
  },
  /** Pickers and cameras give files that outlive the app. */
  keepForSending: () => Promise.resolve(),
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
  toFileName: (text) => digestStringAsync(CryptoDigestAlgorithm.SHA1, text),
};
