import type { ItemStore } from '@/core/persistence';

export const kept = new Map<string, string>();

export const credentials: ItemStore = {
  get: (key) => kept.get(key) ?? null,
  set: (key, value) => void kept.set(key, value),
  remove: (key) => void kept.delete(key),
};
