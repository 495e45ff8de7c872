/** A browser hands photos over without copies. */
export const exportPhoto = (address: string) => Promise.resolve(address);
export const clearPhotoExports = (): void => undefined;
