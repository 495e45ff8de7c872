import type { Files } from './types';

/** The paths of the files that there are. */
export const stored = new Set<string>();

export const files: Files = {
  exists: (path) => Promise.resolve(stored.has(path)),
  locate: (address) => Promise.resolve(address.replace('file://', '')),
  delete: (path) => Promise.resolve(void stored.delete(path)),
  keepNewest: () => Promise.resolve(),
  async deleteFolder(path) {
    for (const file of stored) if (file.startsWith(`${path}/`)) stored.delete(file);
  },
  toFileName: (text) => Promise.resolve(encodeURIComponent(text)),
};
