export const documentsFolder = '/documents';
