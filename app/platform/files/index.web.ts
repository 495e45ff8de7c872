import { keepForSending } from './copies';
import type { Files } from './types';

/** A browser has no files, and keeps what it fetched by itself. */
export const files: Files = {
  exists: () => Promise.resolve(false),
  locate: (address) => Promise.resolve(address),
  keepForSending,
  delete: () => Promise.resolve(),
  keepNewest: () => Promise.resolve(),
  deleteFolder: () => Promise.resolve(),
  toFileName: (text) => Promise.resolve(encodeURIComponent(text)),
};
