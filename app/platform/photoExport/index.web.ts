/** A browser hands photos over without copies. */
export const clearPhotoExports = (): void => undefined;
