import { isTablet } from '@/core/appState';
import { os } from '@/platform/os';

export const APPBAR_HEIGHT = os === 'ios' ? 44 : 56;
export const STATUSBAR_HEIGHT = os === 'ios' ? 20 : 0;
export const HEADER_HEIGHT = APPBAR_HEIGHT + STATUSBAR_HEIGHT;
export const TITLE_OFFSET_LEFT = 70;
export const TITLE_OFFSET_RIGHT = os === 'ios' ? 70 : 56;

/** Phones held sideways have little room for a bar. */
export const getAppBarHeight = (isCompact: boolean) => (os === 'ios' && isCompact && !isTablet() ? 32 : APPBAR_HEIGHT);
