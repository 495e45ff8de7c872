import { Paths } from 'expo-file-system';

/** A path without scheme and without a slash at its end. */
export const documentsFolder = decodeURI(Paths.document.uri.replace(/^file:\/\//, '').replace(/\/$/, ''));
