import { createReducer } from '@reduxjs/toolkit';
import { mainScreenNav, resetScreenNav } from './actions';

/** The three main screens: a client's, a trainer's inside a client's account, and a trainer's own. */
export type ScreenType = 'client' | 'clientSession' | 'trainer';

export interface TabState {
  index: number;
  /** Absent before the main screen was shown. */
  routes?: { key: string; routeName: string }[];
}

export type MainScreenNavState = Partial<Record<ScreenType, TabState>>;

export const mainScreenNavReducer = createReducer<MainScreenNavState>({}, (builder) =>
  builder
    .addCase(mainScreenNav, (state, { payload: { navState, screenType } }) => {
      state[screenType] = navState;
    })
    .addCase(resetScreenNav, (state, { payload }) => {
      delete state[payload.screenType];
    }),
);
