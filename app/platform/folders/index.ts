import { Paths } from 'expo-file-system';

/** A path without scheme and without a slash at its end. */
const pathOf = ({ uri }: { uri: string }) => decodeURI(uri.replace(/^file:\/\//, '').replace(/\/$/, ''));

export const documentsFolder = pathOf(Paths.document);
/** The system may empty it when room is short. */
export const cacheFolder = pathOf(Paths.cache);
