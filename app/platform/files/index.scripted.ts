import { FileGoneError } from './gone';
import type { Files } from './types';

/** The paths of the files that there are. */
export const stored = new Set<string>();

/** The addresses of the picked files that are kept, and of those that are gone all the same. */
export const picked = { kept: [] as readonly string[], gone: new Set<string>() };

export const files: Files = {
  exists: (path) => Promise.resolve(stored.has(path)),
  locate: (address) => (picked.gone.has(address) ? Promise.reject(new FileGoneError()) : Promise.resolve(address)),
  keepPicked: (addresses) => Promise.resolve(void (picked.kept = addresses)),
  delete: (path) => Promise.resolve(void stored.delete(path)),
  keepNewest: () => Promise.resolve(),
  async deleteFolder(path) {
    for (const file of stored) if (file.startsWith(`${path}/`)) stored.delete(file);
  },
  toFileName: (text) => Promise.resolve(text.replaceAll(/\W+/g, '-')),
};
