export const readOlderItem = async (key: string): Promise<string | null> => localStorage.getItem(key);
