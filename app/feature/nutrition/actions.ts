import { createAction } from '@reduxjs/toolkit';
import type { MfpStatus } from '@/api/mfp';
import type { NutritionDay, NutritionGraph } from './model';

interface DayToOpen {
  date?: string | undefined;
  id?: number | undefined;
  /** The client; by default the open account's. */
  userID?: number | undefined;
  openVertical?: boolean;
}
/** Opens a day of food: by its entry, or by user and date. */
export const openNutrition = createAction('OPEN_NUTRITION', ({ openVertical = false, ...day }: DayToOpen) => ({
  payload: { ...day, openVertical },
}));
/** Opens a day on which nothing was tracked. */
export const openNullNutrition = createAction<{ date: string; openVertical?: boolean }>('OPEN_NULL_NUTRITION');
export const openNutritionGraphScreen = createAction('OPEN_NUTRITION_GRAPH_SCREEN');
/** Loads these days for a client's graph. */
export const getNutritionGraphData = createAction(
  'GET_NUTRITION_GRAPH_DATA',
  (userID: number, startDate: string, endDate: string) => ({ payload: { userID, startDate, endDate } }),
);

// What the effects store.

export const fetchDailyNutritionDataSuccess = createAction(
  'FETCH_DAILY_NUTRITION_DATA_SUCCESS',
  (userID: number, nutrition: NutritionDay) => ({ payload: { userID, nutrition } }),
);
/** What a client's graph shows. */
export const updateNutritionList = createAction('UPDATE_NUTRITION_LIST', (userID: number, graph: NutritionGraph) => ({
  payload: { userID, graph },
}));

// The link to the outside food diary.

/** What is not given stays as it was. */
export const storeMfpStatus = createAction<Partial<MfpStatus>>('STORE_MFP_STATUS');
/** The diary could not be read. */
export const storeMfpSyncError = createAction('STORE_MFP_SYNC_ERROR');
