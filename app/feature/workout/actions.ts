import { createAction } from '@reduxjs/toolkit';

/** Opens a scheduled or tracked workout. */
export const openDailyWorkout = createAction<{
  id: number;
  /** Whose it is, when a trainer looks. */
  clientID?: number;
  /** The message that brought it. */
  messageID?: number;
  autoStart?: boolean;
  /** Where the user came from, for the usage events. */
  qdUsageInfo?: { from: string };
}>('OPEN_DAILY_WORKOUT');
