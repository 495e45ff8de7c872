import { keepPicked, locate } from './copies';
import type { Files } from './types';

/** A browser has no files, and keeps what it fetched by itself. */
export const files: Files = {
  exists: () => Promise.resolve(false),
  locate,
  keepPicked,
  delete: () => Promise.resolve(),
  keepNewest: () => Promise.resolve(),
  deleteFolder: () => Promise.resolve(),
  toFileName: (text) => Promise.resolve(encodeURIComponent(text)),
};
