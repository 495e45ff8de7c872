import type dayjs from 'dayjs';
import { readWindow } from '@/platform/device';
import { BackgroundTimeoutSeconds, ShortBackgroundTimeoutSeconds } from './config';
import { shouldRefresh } from './time';

const ACTIONS = {
  FULL_REFRESH: 'FULL_REFRESH',
  RESUME: 'RESUME',
  SHORT_RESUME: 'SHORT_RESUME',
  CLOSE: 'CLOSE',
} as const;

const isActive = (state: string | null | undefined) => state === 'active';
const comeFromBackground = (current = '', next = '') => current.includes('background') && isActive(next);
const comeToForeground = (current = '', next = '') => /inactive|background/.test(current) && isActive(next);

/** What a change of the app's state asks for: how much to load, to close down, or nothing. */
function systemActions(
  current: string | undefined,
  next: string,
  backgroundTime?: dayjs.ConfigType,
): keyof typeof ACTIONS | null {
  if (comeFromBackground(current, next)) {
    if (shouldRefresh(backgroundTime, BackgroundTimeoutSeconds)) return ACTIONS.FULL_REFRESH;
    return shouldRefresh(backgroundTime, ShortBackgroundTimeoutSeconds) ? ACTIONS.RESUME : ACTIONS.SHORT_RESUME;
  }
  // "inactive" as well: iOS passes through it on the way to the background.
  return current?.includes('active') && next === 'background' ? ACTIONS.CLOSE : null;
}

export const AppState = { ACTIONS, shouldRefresh, comeToForeground, comeFromBackground, isActive, systemActions };

/** By the window's pixels. The dense screens of phones never count. */
export function isTablet(): boolean {
  const { width, height, scale } = readWindow();
  const longest = Math.max(width, height) * scale;
  return (scale < 2 && longest >= 1000) || (scale === 2 && longest >= 1920);
}
