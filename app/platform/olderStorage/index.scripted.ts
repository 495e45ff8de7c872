import { storage } from '../storage/index.scripted';

export const readOlderItem = async (key: string): Promise<string | null> => storage.get(key);
