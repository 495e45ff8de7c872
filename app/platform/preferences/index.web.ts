import type { Preferences } from './types';

const nameOf = (suite: string, key: string) => `${suite}/${key}`;

/** For development only: readable by anyone who uses this browser. */
export const preferences: Preferences = {
  getString: async (suite, key) => localStorage.getItem(nameOf(suite, key)),
  setString: async (suite, key, text) => localStorage.setItem(nameOf(suite, key), text),
  async getInt(suite, key) {
    const text = localStorage.getItem(nameOf(suite, key));
    return text === null ? null : Number.parseInt(text, 10);
  },
};
