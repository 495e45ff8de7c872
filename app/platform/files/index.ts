import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { File } from 'expo-file-system';
import type { Files } from './types';

const open = (path: string) => new File(`file://${path.split('/').map(encodeURIComponent).join('/')}`);

export const files: Files = {
  exists: async (path) => open(path).exists,
  delete: async (path) => open(path).delete(),
  toFileName: (text) => digestStringAsync(CryptoDigestAlgorithm.SHA1, text),
};
