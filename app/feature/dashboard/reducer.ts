import { createReducer, original } from '@reduxjs/toolkit';
import { appLoggedIn, clearData, unitsChanged } from '@/core/actions';
import { appendPage } from '@/base/effects/appendPage';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { DailyNutrition, NutritionTargets } from '@/feature/nutrition/model';
import { saveSessionUser } from '@/base/session/actions';
import type { Achievement } from './achievements';
import * as actions from './actions';
import { keyOfMeasure, type MeasureKey, type MeasureKind, type PhotosTile, type Tile, type TileRecord } from './model';

export interface DashboardState {
  todo: {
    /** The days that the calendar holds. */
    nutrition: DailyNutrition[];
    /** Null without a nutrition goal; absent until the first answer. */
    goal?: NutritionTargets | null;
    inProgress: boolean;
  };
  progress: Record<MeasureKey, TileRecord> & { photos: PhotosTile };
  accomplishments: {
    data: Achievement[];
    inProgress: boolean;
    /** A further page is loading. */
    bottomInProgress: boolean;
    /** The last page has come. Absent until the first one has. */
    isComplete?: boolean;
  };
  configuration: {
    /** Null stands for the usual tiles. */
    tiles: Tile[] | null;
    /** False until the user's choice has arrived. */
    isKnown: boolean;
  };
}

const emptyTile = { inProgress: false };
const initialState: DashboardState = {
  todo: { nutrition: [], inProgress: false },
  progress: {
    steps: emptyTile,
    sleep: emptyTile,
    weight: emptyTile,
    bodyFat: emptyTile,
    photos: emptyTile,
    calories: emptyTile,
    heartRate: emptyTile,
    bloodPressure: emptyTile,
    fms: emptyTile,
    leanBodyMass: emptyTile,
  },
  accomplishments: { data: [], inProgress: false, bottomInProgress: false },
  configuration: { tiles: [], isKnown: false },
};

/** With the goal of the last run a start knows the place of the day's rows. */
export const storedDashboard = ({ todo: { goal } }: DashboardState): Partial<DashboardState> => ({
  todo: { ...initialState.todo, ...(goal !== undefined && { goal }) },
});

/** A series that came again as it was stays the same object: its chart is not drawn anew. */
function keepSeries(tile: TileRecord, old: TileRecord | undefined): TileRecord {
  const { graphData, graphDataAdditional } = tile;
  return {
    ...tile,
    ...(isDeepEqual(graphData, old?.graphData) && { graphData: old?.graphData }),
    ...(isDeepEqual(graphDataAdditional, old?.graphDataAdditional) && {
      graphDataAdditional: old?.graphDataAdditional,
    }),
  };
}

export const clientDashboardReducer = createReducer(initialState, (builder) => {
  builder
    // Nobody sees the figures of the person before: not after a sign-in, nor inside a client's account.
    .addCase(appLoggedIn, () => initialState)
    .addCase(saveSessionUser, () => initialState)
    .addCase(clearData, (state) => ({
      ...state,
      todo: initialState.todo,
      configuration: initialState.configuration,
    }))
    .addCase(actions.dashboardNutrition, (state, { payload }) => {
      state.todo.nutrition = payload.nutrition;
    })
    .addCase(actions.dashboardGoal, (state, { payload }) => {
      state.todo.goal = payload.goal;
    })
    .addCase(actions.dashboardNutritionInProgress, (state, { payload }) => {
      state.todo.inProgress = payload.inProgress;
    })
    .addCase(actions.dashboardProgressPhotos, (state, { payload }) => {
      state.progress.photos = payload;
    })
    .addCase(actions.dashboardPhotosProgress, (state, { payload }) => {
      state.progress.photos.inProgress = payload.inProgress;
    })
    .addCase(actions.dashboardClear, (state) => ({ ...state, progress: initialState.progress }))
    .addCase(unitsChanged, (state) => ({ ...state, progress: initialState.progress }))
    .addCase(actions.dashboardStoreTilesConfiguration, (state, { payload }) => {
      state.configuration = { tiles: payload.tiles, isKnown: true };
    })
    .addCase(actions.dashboardProgressAccomplishments, ({ accomplishments }, { payload }) => {
      accomplishments.data = appendPage(accomplishments.data, payload);
      accomplishments.isComplete = payload.length === 0;
    })
    .addCase(actions.dashboardProgressAccomplishmentsReplace, ({ accomplishments }, { payload }) => {
      accomplishments.data = payload;
      accomplishments.isComplete = false;
    })
    .addCase(actions.dashboardAccomplishmentsInProgress, ({ accomplishments }, { payload }) => {
      accomplishments.inProgress = payload.inProgress;
    })
    .addCase(actions.dashboardAccomplishmentsBottomInProgress, ({ accomplishments }, { payload }) => {
      accomplishments.bottomInProgress = payload.inProgress;
    });
  for (const kind of Object.keys(actions.measureActions) as MeasureKind[]) {
    const key = keyOfMeasure(kind);
    const { store, progress } = actions.measureActions[kind];
    builder
      .addCase(store, (state, { payload }) => {
        state.progress[key] = keepSeries(payload, original(state)?.progress[key]);
      })
      .addCase(progress, (state, { payload }) => {
        state.progress[key].inProgress = payload.inProgress;
      });
  }
});
