import { Paths } from 'expo-file-system';
import { toPath } from '../files/address';

/** A path without scheme and without a slash at its end. */
const pathOf = ({ uri }: { uri: string }) => toPath(uri).replace(/\/$/, '');

export const documentsFolder = pathOf(Paths.document);
/** The system may empty it when room is short. */
export const cacheFolder = pathOf(Paths.cache);
