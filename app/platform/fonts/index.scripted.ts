import type { FontFiles } from './types';

export const registerFonts = (_files: FontFiles): Promise<void> => Promise.resolve();
