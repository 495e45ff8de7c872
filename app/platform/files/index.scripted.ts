import { toPath } from './address';
import type { Files } from './types';

/** The paths of the files that there are. */
export const stored = new Set<string>();

/** The addresses of the files that wait to be sent. */
export const outbox = { addresses: [] as readonly string[] };

export const files: Files = {
  exists: (path) => Promise.resolve(stored.has(path)),
  locate: (address) => Promise.resolve(toPath(address)),
  keepForSending: (addresses) => Promise.resolve(void (outbox.addresses = addresses)),
  delete: (path) => Promise.resolve(void stored.delete(path)),
  keepNewest: () => Promise.resolve(),
  async deleteFolder(path) {
    for (const file of stored) if (file.startsWith(`${path}/`)) stored.delete(file);
  },
  toFileName: (text) => Promise.resolve(text.replaceAll(/\W+/g, '-')),
};
