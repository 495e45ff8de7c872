import { requireOptionalNativeModule } from 'expo';
import { crashReporter } from '../crashReporter';
import type { ChangeAppIcon } from './types';

/** Answers for the icons that stand as alternate ones in the iOS project. It is absent on Android. */
const icons = requireOptionalNativeModule<{
  supportsAlternateIcons(): Promise<boolean>;
  setAlternateIcon(name: string | null): Promise<void>;
}>('AppIcons');

export const changeAppIcon: ChangeAppIcon = async (name, onChanged) => {
  try {
    if (!icons || !(await icons.supportsAlternateIcons())) return false;
    await icons.setAlternateIcon(name);
  } catch (error) {
    crashReporter.recordError(error);
    return false;
  }
  onChanged?.();
  return true;
};
