import { createAction } from '@reduxjs/toolkit';

/** Opens a day of food: by its entry, or by user and date. */
export const openNutrition = createAction(
  'OPEN_NUTRITION',
  ({ openVertical = false, ...day }: { date?: string; id?: number; userID?: number; openVertical?: boolean }) => ({
    payload: { ...day, openVertical },
  }),
);
/** Opens a day on which nothing was tracked. */
export const openNullNutrition = createAction<{ date: string; openVertical?: boolean }>('OPEN_NULL_NUTRITION');
/** Without dates it shows the current ones. */
export const openNutritionGraphScreen = createAction(
  'OPEN_NUTRITION_GRAPH_SCREEN',
  (startDate?: string, endDate?: string) => ({ payload: { startDate, endDate } }),
);
/** The outside food diary could not be read. */
export const storeMfpSyncError = createAction('STORE_MFP_SYNC_ERROR');
