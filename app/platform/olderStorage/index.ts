import AsyncStorage from '@react-native-async-storage/async-storage';

/** Reads the plain store in which an earlier version of the app kept its state on the phone. */
export const readOlderItem = (key: string): Promise<string | null> => AsyncStorage.getItem(key);
