import { chooseFile } from '../mediaPicker/chooseFile';
import type { PickDocument } from './types';

export const pickDocument: PickDocument = async (types) => {
  const file = await chooseFile(types.join(','));
  return file && { uri: URL.createObjectURL(file), name: file.name, type: file.type, size: file.size };
};
