export const exportPhoto = (address: string) => Promise.resolve(address.replace('file://', ''));
export const clearPhotoExports = (): void => undefined;
