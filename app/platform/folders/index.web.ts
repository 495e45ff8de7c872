/** A browser has no folders: this only keeps the paths unique. */
export const documentsFolder = '/documents';
