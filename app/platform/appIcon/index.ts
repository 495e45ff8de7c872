import { requireOptionalNativeModule } from 'expo';
import { crashReporter } from '../crashReporter';
import type { AppIcon } from './types';

/** Answers for the icons that stand as alternate ones in the iOS project. It is absent on Android. */
const icons = requireOptionalNativeModule<{
  supportsAlternateIcons(): Promise<boolean>;
  setAlternateIcon(name: string | null): Promise<void>;
  getAlternateIconName(): Promise<string | null>;
}>('AppIcons');

export const appIcon: AppIcon = {
  async change(name, onChanged) {
    try {
      if (!icons || !(await icons.supportsAlternateIcons())) return false;
      await icons.setAlternateIcon(name);
    } catch (error) {
      crashReporter.recordError(error);
      return false;
    }
    onChanged?.();
    return true;
  },
  read: async () => (await icons?.getAlternateIconName()) ?? null,
  /** The build carries each icon as a picture as well. */
  picture: (name) => ({ uri: name ?? 'AppIcon' }),
};
