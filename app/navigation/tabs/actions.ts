import { createAction } from '@reduxjs/toolkit';
import type { ScreenType, TabState } from './reducer';

/** A main screen shows another tab. */
export const mainScreenNav = createAction('MAIN_SCREEN_STATE', (navState: TabState, screenType: ScreenType) => ({
  payload: { navState, screenType },
}));
/** That main screen begins on its first tab again. */
export const resetScreenNav = createAction('RESET_SCREEN_STATE', (screenType: ScreenType) => ({
  payload: { screenType },
}));
/**
 * Shows this tab of a client's main screen, if it has one. With `closePopups` the pages above it close, unless something
 * may be unfinished there: then the tab waits below.
 */
export const openTab = createAction('OPEN_TAB', (tabName: string, closePopups = false) => ({
  payload: { tabName, closePopups },
}));
