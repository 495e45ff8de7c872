import { loadAsync } from 'expo-font';
import type { FontFiles } from './types';

export const registerFonts = (files: FontFiles): Promise<void> => loadAsync(files);
