/** A browser has no folders: these only keep the paths unique. */
export const documentsFolder = '/documents';
export const cacheFolder = '/cache';
