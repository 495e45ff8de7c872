import { createReducer } from '@reduxjs/toolkit';
import { saveTime, saveUsedTime, type SavedTime } from './actions';

/** By the timer's name: one goes on where it was, also after a restart. */
export type TimerState = Record<string, SavedTime>;
export const timerReducer = createReducer({} as TimerState, (builder) =>
  builder.addCase(saveTime, (state, { payload: { timerName, ...reading } }) => {
    state[timerName] = reading;
  }),
);

const REMEMBERED = 3;
export interface GeneralTimerState {
  /** By user: the lengths chosen last, in seconds, the latest first. */
  recentlyUsedTimes: Record<number, number[]>;
}
export const generalTimerReducer = createReducer({ recentlyUsedTimes: {} } as GeneralTimerState, (builder) =>
  builder.addCase(saveUsedTime, ({ recentlyUsedTimes }, { payload: { time, userId } }) => {
    const times = new Set([time, ...(recentlyUsedTimes[userId] ?? [])]);
    recentlyUsedTimes[userId] = [...times].slice(0, REMEMBERED);
  }),
);
