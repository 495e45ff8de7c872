import type { ItemStore } from '@/core/persistence';
import { storage } from '../storage';

const toName = (key: string) => `credentials:${key}`;

/** A browser has no keychain for pages. For development only. */
export const credentials: ItemStore = {
  get: (key) => storage.get(toName(key)),
  set: (key, value) => storage.set(toName(key), value),
  remove: (key) => storage.remove(toName(key)),
};
