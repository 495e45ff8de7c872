import type { ItemStore } from './persistence';

type Item = Record<string, unknown>;
const isRecord = (value: unknown): value is Item => typeof value === 'object' && value !== null;

/** Keeps one field of all records of an item elsewhere: a credential in the phone's keychain. */
export function keepApart(items: ItemStore, credentials: ItemStore, field: string): ItemStore {
  const nameOf = (key: string) => `${key}.${field}`;
  /** A keychain that cannot be read must not cost the rest of the item. */
  const read = (name: string) => {
    try {
      return credentials.get(name);
    } catch {
      return null;
    }
  };
  const store = (name: string, found: Item) => {
    const text = Object.keys(found).length > 0 ? JSON.stringify(found) : null;
    // The keychain is slow, and the field seldom changes.
    if (text === read(name)) return;
    if (text === null) credentials.remove(name);
    else credentials.set(name, text);
  };
  return {
    get(key) {
      const text = items.get(key);
      const apart = read(nameOf(key));
      if (text === null || apart === null) return text;
      const item = JSON.parse(text) as Item;
      for (const [name, value] of Object.entries(JSON.parse(apart) as Item)) {
        const record = item[name];
        if (isRecord(record)) record[field] = value;
      }
      return JSON.stringify(item);
    },
    set(key, text) {
      const item = JSON.parse(text) as Item;
      const found: Item = {};
      for (const [name, record] of Object.entries(item)) {
        if (!isRecord(record) || !(field in record)) continue;
        const { [field]: value, ...rest } = record;
        found[name] = value;
        item[name] = rest;
      }
      items.set(key, JSON.stringify(item));
      store(nameOf(key), found);
    },
    remove(key) {
      items.remove(key);
      credentials.remove(nameOf(key));
    },
  };
}
