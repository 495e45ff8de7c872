import { requireOptionalNativeModule } from 'expo';
import * as SecureStore from 'expo-secure-store';
import { os } from '../os';
import type { Preferences } from './types';

/**
 * Reads the plain suites that an older app left on the phone: Android's shared preferences of that name, iOS's user
 * defaults ("" is the default suite). Without the module the phone counts as one that never had that app.
 */
const olderSuites = requireOptionalNativeModule<Pick<Preferences, 'getString' | 'getInt'>>('PreferenceSuites');

/** The suites that begin so belong to the app and its own extensions. They hold tokens, so the keychain keeps them. */
const isShared = (suite: string) => suite.startsWith('group.');

const optionsOf = (suite: string): SecureStore.SecureStoreOptions => ({
  keychainService: suite,
  // Extensions also run while the phone is locked.
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  ...(os === 'ios' && { accessGroup: suite }),
});

export const preferences: Preferences = {
  getString: async (suite, key) =>
    isShared(suite)
      ? SecureStore.getItemAsync(key, optionsOf(suite))
      : ((await olderSuites?.getString(suite, key)) ?? null),
  async setString(suite, key, text) {
    if (!isShared(suite)) throw new Error(`The suite ${suite} is only read`);
    await SecureStore.setItemAsync(key, text, optionsOf(suite));
  },
  getInt: async (suite, key) => (await olderSuites?.getInt(suite, key)) ?? null,
};
