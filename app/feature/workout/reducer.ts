import { createReducer } from '@reduxjs/toolkit';
import type { DailyWorkout } from '@/api/workoutRecord';
import { userDocument } from '@/base/account/actions';
import type { EntryError } from '@/base/effects/entryErrors';
import { clearData, unitsChanged } from '@/core/actions';
import { convertStats } from '@/feature/cardio/stats';
import type { BrokenRecord } from '@/feature/summary/model';
import * as actions from './actions';
import type { PastStatEntry } from './actions';
import {
  addNewSet,
  addNewSuperSet,
  assignWorkoutStats,
  convertWorkout,
  insertExercises,
  startTracking,
  substituteExercise,
  updateFromLocalState,
} from './editing';

/** The workouts that were opened, by their id. Each stands in a list, as the service gives it. */
export interface WorkoutState {
  data: Record<number, DailyWorkout[]>;
  /** The copies that are being tracked: they alone say that a workout is. */
  edit: Record<number, DailyWorkout[]>;
  /** By user: what was being tracked when they were signed out. */
  waiting: Record<number, WorkoutState['edit']>;
  pastStats: Record<number, PastStatEntry[]>;
  error: Record<number, EntryError>;
  /** The picture that was downloaded last. */
  imageStatus: Record<number, { exerciseId: number; path: string }>;
  /** What the last save achieved. */
  brokenRecords: BrokenRecord[];
  milestone: number | null;
}

const initialState: WorkoutState = {
  data: {},
  edit: {},
  waiting: {},
  pastStats: {},
  error: {},
  imageStatus: {},
  brokenRecords: [],
  milestone: null,
};

/** So many opened workouts come back after a restart, those of the latest days; and all that are tracked or open. */
const KEPT = 50;

export function storedWorkouts(
  { data, edit, ...state }: WorkoutState,
  open: ReadonlySet<string>,
): Partial<WorkoutState> {
  const dateOf = ([, [workout]]: [string, DailyWorkout[]]) => workout?.date ?? '';
  const latest = Object.entries(data)
    .sort((a, b) => dateOf(b).localeCompare(dateOf(a)))
    .filter(([id], index) => index < KEPT || id in edit || open.has(id));
  return { ...state, edit, data: Object.fromEntries(latest) };
}

/** Changes the tracked copy, as long as there is one. */
function editWorkout(state: WorkoutState, id: number, change: (workout: DailyWorkout) => DailyWorkout): void {
  const [workout, ...others] = state.edit[id] ?? [];
  if (workout) state.edit[id] = [change(workout), ...others];
}

export const workoutReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.fetchDailyWorkoutDataSuccess, (state, { payload: { data, id } }) => {
      state.data[id] = data.dailyWorkouts;
      delete state.error[id];
    })
    .addCase(clearData, ({ edit, waiting }, { payload: user }) => ({
      ...initialState,
      waiting: user ? { ...waiting, [user]: edit } : waiting,
    }))
    .addCase(userDocument, (state, { payload: { userid = 0 } }) => {
      Object.assign(state.edit, state.waiting[userid]);
      delete state.waiting[userid];
    })
    // Not forgotten: one that is tracked has weights that nobody else has, and others may be on screen.
    .addCase(unitsChanged, (state, { payload }) => {
      for (const workouts of [...Object.values(state.data), ...Object.values(state.edit)])
        workouts.forEach((workout, i) => (workouts[i] = convertWorkout(workout, payload)));
      for (const entry of Object.values(state.pastStats).flat())
        if (entry.stats) entry.stats = entry.stats.map((stat) => convertStats(stat, payload, entry.exerciseID));
    })
    .addCase(actions.dailyWorkoutRemoved, (state, { payload: { id } }) => {
      delete state.data[id];
    })
    .addCase(actions.dailyWorkoutMoved, (state, { payload: { id, date } }) => {
      for (const workout of state.data[id] ?? []) workout.date = date;
    })
    .addCase(actions.workoutStartEdit, (state, { payload: { id, workoutData } }) => {
      state.edit[id] = workoutData.map(startTracking);
    })
    .addCase(actions.workoutEndEdit, (state, { payload: { id } }) => {
      delete state.edit[id];
      delete state.pastStats[id];
    })
    .addCase(actions.insertExerciseAction, (state, { payload: { id, selectedExercises } }) =>
      editWorkout(state, id, (workout) => insertExercises(workout, selectedExercises)),
    )
    .addCase(actions.substituteExerciseAction, (state, { payload: { id, exercise, selectedExercise } }) =>
      editWorkout(state, id, (workout) => substituteExercise(workout, exercise, selectedExercise)),
    )
    .addCase(actions.assignWorkoutStatsAction, (state, { payload: { id, workoutType, stats } }) =>
      editWorkout(state, id, (workout) => ({
        ...workout,
        exercises: assignWorkoutStats(workoutType, workout.exercises, stats),
      })),
    )
    .addCase(actions.assignFormData, (state, { payload: { id, exercises } }) =>
      editWorkout(state, id, (workout) => ({ ...workout, exercises })),
    )
    .addCase(actions.updateFromBuilderAction, (state, { payload: { id, localStateWorkout } }) =>
      editWorkout(state, id, (workout) => updateFromLocalState(workout, localStateWorkout)),
    )
    .addCase(actions.addNewSetAction, (state, { payload: { id, exercise, sets } }) =>
      editWorkout(state, id, (workout) => addNewSet(workout, exercise, sets)),
    )
    .addCase(actions.addNewSuperSetAction, (state, { payload: { id, superSetID, sets } }) =>
      editWorkout(state, id, (workout) => addNewSuperSet(workout, superSetID, sets)),
    )
    .addCase(actions.savePastStats, (state, { payload: { id, stats } }) => {
      state.pastStats[id] = stats;
    })
    .addCase(actions.removePastStats, (state, { payload: { id } }) => {
      delete state.pastStats[id];
    })
    .addCase(actions.storeDailyWorkoutError, (state, { payload: { id, error } }) => {
      state.error[id] = error;
    })
    .addCase(actions.updateImageState, (state, { payload }) => {
      const { workoutId, ...image } = payload.data;
      state.imageStatus[workoutId] = image;
    })
    .addCase(actions.workoutBrokenRecords, (state, { payload }) => {
      state.brokenRecords = payload;
    })
    .addCase(actions.removeBrokenRecords, (state) => {
      state.brokenRecords = [];
    })
    .addCase(actions.workoutMilestone, (state, { payload }) => {
      state.milestone = payload.milestone;
    })
    .addCase(actions.removeMilestone, (state) => {
      state.milestone = null;
    }),
);
