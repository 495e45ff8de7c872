import { toPath } from '../files/address';

export const exportPhoto = (address: string) => Promise.resolve(toPath(address));
export const clearPhotoExports = (): void => undefined;
