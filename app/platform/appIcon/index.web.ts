import { os } from '../os';
import { tryToStore } from '../storage/index.web';
import type { AppIcon } from './types';

const KEY = 'appIcon';

const draw = (name: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect width="32" height="32" rx="7" fill="#007090"/>
    <text x="16" y="22" font-size="16" text-anchor="middle" fill="white">${encodeURIComponent(name)}</text></svg>`,
  )}`;

const findLink = () => document.querySelector<HTMLLinkElement>('link[rel~="icon"]');
const ownIcon = findLink()?.href ?? '';
const findPicture = (name: string | null) => (name === null ? ownIcon : draw(name));

/** The page's icon plays that of the app: a badge with the name of the icon. */
export const appIcon: AppIcon = {
  change(name, onChanged) {
    const link = findLink();
    if (os !== 'ios' || !link) return Promise.resolve(false);
    link.href = findPicture(name);
    tryToStore(KEY, name ?? '');
    onChanged?.();
    return Promise.resolve(true);
  },
  read: () => Promise.resolve(localStorage.getItem(KEY) || null),
  picture: (name) => ({ uri: findPicture(name) }),
};
