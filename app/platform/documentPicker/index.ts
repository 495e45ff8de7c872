import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import type { PickDocument } from './types';

export const pickDocument: PickDocument = async (types) => {
  const { assets } = await getDocumentAsync({ type: [...types] });
  const [document] = assets ?? [];
  if (!document) return null;
  const { uri, name, mimeType = '', size = new File(uri).size } = document;
  return { uri, name, type: mimeType, size };
};
