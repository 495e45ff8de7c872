import { reloadAsync } from 'expo-updates';

/** Starts the app's logic anew. */
export const restart = (): Promise<void> => reloadAsync();
