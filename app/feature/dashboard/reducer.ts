import { createReducer, original } from '@reduxjs/toolkit';
import { appLoggedIn, clearData, unitsChanged } from '@/core/actions';
import { appendPage } from '@/base/effects/appendPage';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { DailyNutrition, NutritionTargets } from '@/feature/nutrition/model';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { saveSessionUser } from '@/base/session/actions';
import type { Achievement } from './achievements';
import * as actions from './actions';
import { keyOfMeasure, type MeasureKey, type MeasureKind, type PhotosTile, type Tile, type TileRecord } from './model';

export interface DashboardState {
  todo: {
    /** The days that the calendar holds; absent until they have come. */
    nutrition?: DailyNutrition[];
    /** Null without a nutrition goal; absent until the first answer. */
    goal?: NutritionTargets | null;
  };
  progress: Record<MeasureKey, TileRecord> & { photos: PhotosTile };
  accomplishments: {
    data: Achievement[];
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

const initialState: DashboardState = {
  todo: {},
  progress: {
    steps: {},
    sleep: {},
    weight: {},
    bodyFat: {},
    photos: {},
    calories: {},
    heartRate: {},
    bloodPressure: {},
    fms: {},
    leanBodyMass: {},
  },
  accomplishments: { data: [] },
  configuration: { tiles: [], isKnown: false },
};

/** With the goal of the last run a start knows the place of the day's rows. */
export const storedDashboard = ({ todo: { goal } }: DashboardState): Partial<DashboardState> => ({
  todo: goal === undefined ? {} : { goal },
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
    .addCase(actions.dashboardProgressPhotos, (state, { payload }) => {
      state.progress.photos = payload;
    })
    .addCase(unitsChanged, ({ progress }, { payload }) => {
      // Their charts read the same in all units.
      for (const tile of [progress.weight, progress.leanBodyMass])
        Object.assign(tile, convertMeasures(tile, payload, { value: 'unitWeight' }), { unit: payload.now.unitWeight });
    })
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
    });
  for (const kind of Object.keys(actions.measureActions) as MeasureKind[]) {
    const key = keyOfMeasure(kind);
    builder.addCase(actions.measureActions[kind], (state, { payload }) => {
      state.progress[key] = keepSeries(payload, original(state)?.progress[key]);
    });
  }
});
