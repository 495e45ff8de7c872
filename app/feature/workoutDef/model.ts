/** Of the screen that shows a workout of the plan: all of it, only to look, or only to start. */
export const MODES = { NORMAL: 'NORMAL', DISPLAY_ONLY: 'DISPLAY_ONLY', START_ONLY: 'START_ONLY' } as const;
export type WorkoutDefMode = keyof typeof MODES;
