import { createAction } from '@reduxjs/toolkit';
import type { DailyNutrition, NutritionTargets } from '@/feature/nutrition/model';
import type { Achievement } from './achievements';
import type { MeasureKind, PhotoLinks, Tile, TileRecord } from './model';

// Things to do

export const dashboardNutrition = createAction('DASHBOARD_NUTRITION', (nutrition: DailyNutrition[]) => ({
  payload: { nutrition },
}));
/** Null: the client has no nutrition goal. */
export const dashboardGoal = createAction('DASHBOARD_GOAL', (goal: NutritionTargets | null) => ({ payload: { goal } }));

// Tiles. What a load has brought takes the place of all that the tile held.

export const dashboardProgressWeight = createAction<TileRecord>('DASHBOARD_PROGRESS_BODYWEIGHT');
export const dashboardProgressBodyFat = createAction<TileRecord>('DASHBOARD_PROGRESS_BODY_FAT');
export const dashboardProgressLeanBodyMass = createAction<TileRecord>('DASHBOARD_PROGRESS_LEAN_BODY_MASS');
export const dashboardProgressHeartRate = createAction<TileRecord>('DASHBOARD_PROGRESS_HEART_RATE');
export const dashboardProgressCalories = createAction<TileRecord>('DASHBOARD_PROGRESS_CALORIES');
export const dashboardProgressFMS = createAction<TileRecord>('DASHBOARD_PROGRESS_FMS');
export const dashboardProgressSteps = createAction<TileRecord>('DASHBOARD_PROGRESS_STEPS');
export const dashboardProgressSleep = createAction<TileRecord>('DASHBOARD_PROGRESS_SLEEP');
export const dashboardProgressBloodPressure = createAction<TileRecord>('DASHBOARD_PROGRESS_BLOOD_PRESSURE');
export const dashboardProgressPhotos = createAction('DASHBOARD_PROGRESS_PHOTOS', (links: PhotoLinks) => ({
  payload: { links },
}));

export const measureActions = {
  steps: dashboardProgressSteps,
  sleep: dashboardProgressSleep,
  bodyWeight: dashboardProgressWeight,
  bodyFat: dashboardProgressBodyFat,
  caloricIntake: dashboardProgressCalories,
  restingHeartRate: dashboardProgressHeartRate,
  bloodPressure: dashboardProgressBloodPressure,
  fmsScore: dashboardProgressFMS,
  leanBodyMass: dashboardProgressLeanBodyMass,
} satisfies Record<MeasureKind, object>;

/** Null stands for the usual tiles. */
export const dashboardStoreTilesConfiguration = createAction(
  'DASHBOARD_STORE_TILES_CONFIGURATION',
  (tiles: Tile[] | null = []) => ({ payload: { tiles } }),
);

// Achievements

export const dashboardProgressAccomplishments = createAction<Achievement[]>('DASHBOARD_PROGRESS_ACCOMPLISHMENTS');
export const dashboardProgressAccomplishmentsReplace = createAction<Achievement[]>(
  'DASHBOARD_PROGRESS_ACCOMPLISHMENTS_REPLACE',
);

// Requests, which effects answer

const withCalendar = (updateCalendar = false) => ({ payload: { updateCalendar } });
/** Loads the dashboard anew, but once for many requests within a second. */
export const refreshDashboard = createAction('REFRESH_CLIENT_DASHBOARD', withCalendar);
export const fetchClientDashData = createAction('FETCH_CLIENT_DASHBOARD_DATA', withCalendar);

/** The nutrition goal, and the food of the days that the calendar holds. */
export const getDailyNutritionData = createAction('GET_DAILY_NUTRITION_DATA');
/** The food alone, with another week before or after them. */
export const refreshDailyNutritionUp = createAction('REFRESH_DAILY_NUTRITION_UP');
export const refreshDailyNutritionDown = createAction('REFRESH_DAILY_NUTRITION_DOWN');

/** The type text and name are misspelt since ever. */
export const getDashConfigration = createAction('DASH_GET_CONFIGURATION');
export const setDashConfigration = createAction('DASH_SET_CONFIGURATION', (tiles: Tile[]) => ({ payload: { tiles } }));
export const fetchSelectedTiles = createAction('DASH_FETCH_SELECTED_TILES', (tiles: Tile[] | null) => ({
  payload: { tiles },
}));
/** Something new was measured. */
export const fetchHealthDataTiles = createAction('DASH_FETCH_HEALTH_DATA_TILES');
export const updatePhotosTile = createAction('DASH_UPDATE_PHOTOS_TILE');

export const getMyAccomplishments = createAction('GET_ACCOMPLISHMENTS');
export const getNextAccomplishments = createAction('GET_NEXT_ACCOMPLISHMENTS');
