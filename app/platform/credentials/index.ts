import * as SecureStore from 'expo-secure-store';
import type { ItemStore } from '@/core/persistence';

const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
const toName = (key: string) => key.replaceAll(/[^\w.-]/g, '.');

/** The phone's own keychain. It is made for short texts. */
export const credentials: ItemStore = {
  get: (key) => SecureStore.getItem(toName(key), OPTIONS),
  set: (key, value) => SecureStore.setItem(toName(key), value, OPTIONS),
  remove: (key) => void SecureStore.deleteItemAsync(toName(key), OPTIONS),
};
