import { os } from '../os';
import type { ChangeAppIcon } from './types';

const draw = (name: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect width="32" height="32" rx="7" fill="#007090"/>
    <text x="16" y="22" font-size="16" text-anchor="middle" fill="white">${encodeURIComponent(name)}</text></svg>`,
  )}`;

let ownIcon: string | undefined;

/** The page's icon plays that of the app: a badge with the name of the icon. */
export const changeAppIcon: ChangeAppIcon = (name, onChanged) => {
  const link = document.querySelector<HTMLLinkElement>('link[rel~="icon"]');
  if (os !== 'ios' || !link) return Promise.resolve(false);
  ownIcon ??= link.href;
  link.href = name === null ? ownIcon : draw(name);
  onChanged?.();
  return Promise.resolve(true);
};
