import type { Preferences } from './types';

/** By suite and key: "group.com.example/config_json". */
export const values = new Map<string, string | number>();

const read = (suite: string, key: string) => values.get(`${suite}/${key}`) ?? null;

export const preferences: Preferences = {
  async getString(suite, key) {
    const value = read(suite, key);
    return value === null ? null : String(value);
  },
  setString: async (suite, key, text) => void values.set(`${suite}/${key}`, text),
  async getInt(suite, key) {
    const value = read(suite, key);
    return typeof value === 'number' ? value : null;
  },
};
