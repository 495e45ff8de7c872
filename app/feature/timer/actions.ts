import { createAction } from '@reduxjs/toolkit';

/** The last reading of a timer. */
export interface SavedTime {
  /** Milliseconds that have passed; of a countdown, those that are left. */
  elapsedTime: number;
  /** Of a countdown: its length in seconds. */
  interval?: number;
  /** Of a stopwatch: the clock's time, in milliseconds. */
  timestamp?: number;
}
export const saveTime = createAction<SavedTime & { timerName: string }>('SAVE_TIME');
/** Remembers a length that was chosen, in seconds. */
export const saveUsedTime = createAction<{ time: number; userId: number }>('SAVE_USED_TIME');
