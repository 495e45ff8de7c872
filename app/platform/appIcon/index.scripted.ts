import type { AppIcon } from './types';

/** Whether the phone can, and the icon that it shows. */
export const icons = { canChange: true, shown: null as string | null };

export const appIcon: AppIcon = {
  change(name, onChanged) {
    if (!icons.canChange) return Promise.resolve(false);
    icons.shown = name;
    onChanged?.();
    return Promise.resolve(true);
  },
  read: () => Promise.resolve(icons.shown),
  picture: (name) => ({ uri: name ?? 'AppIcon' }),
};
