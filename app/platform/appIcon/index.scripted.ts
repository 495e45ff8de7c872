import type { ChangeAppIcon } from './types';

/** Whether the phone can, and the icon that it shows. */
export const icons = { canChange: true, shown: null as string | null };

export const changeAppIcon: ChangeAppIcon = (name, onChanged) => {
  if (!icons.canChange) return Promise.resolve(false);
  icons.shown = name;
  onChanged?.();
  return Promise.resolve(true);
};
