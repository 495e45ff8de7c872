export const clearPhotoExports = (): void => undefined;
