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
