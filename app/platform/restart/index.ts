import { reloadAppAsync } from 'expo';
import { reloadAsync } from 'expo-updates';

/** Starts the app's logic anew, in its newest version. Development builds have no other version to take. */
export const restart = (): Promise<void> => (__DEV__ ? reloadAppAsync() : reloadAsync());
