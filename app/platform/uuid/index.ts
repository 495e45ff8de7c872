import { randomUUID } from 'expo-crypto';

/** An id that nobody else will choose. */
export const generateUUID = (): string => randomUUID();
