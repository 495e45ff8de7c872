export const documentsFolder = '/documents';
export const cacheFolder = '/cache';
