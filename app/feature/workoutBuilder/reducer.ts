import { createReducer } from '@reduxjs/toolkit';
import type { DailyWorkout, LibraryExercise, WorkoutDefinition, WorkoutType } from '@/api/workoutRecord';
import { toggle } from '@/core/toggle';
import { clearSearchData, selectSearchExercise } from '@/feature/exercises/chooserActions';
import { selectChosenExercises } from '@/feature/exercises/chooserSelectors';
import { updateExercise } from '@/feature/exercises/searchActions';
import * as actions from './actions';
import { changeItem, createExercise, createRest, groupItems, isSet, ungroup, type BuilderItem } from './model';

interface OfDay {
  /** The workout of the plan from which it came: phones have stored it under this name. */
  trainingPlanID: number;
  originalData: DailyWorkout;
}
/** What saving does with the workout, and what it needs for that. */
type Purpose =
  | { mode: null }
  /** Of this phase. */
  | { mode: 'newWorkoutDef'; trainingPlanID: number }
  /** "YYYY-MM-DD" */
  | { mode: 'newFreestyle'; dates: string[]; style: 'freeStyle' }
  /** `originalData` is the workout as it was loaded. */
  | { mode: 'saveWorkoutDef'; trainingPlanID: number; originalData: WorkoutDefinition }
  | ({ mode: 'saveDailyWorkout' } & OfDay)
  | ({ mode: 'saveDailyAndDef' } & OfDay)
  /** Back to the tracker, whose unsaved workout it is. */
  | { mode: 'localStateWorkout' };
export type SavingMode = NonNullable<Purpose['mode']>;

interface BuilderContent {
  data: BuilderItem[];
  /** Ids of selected rows, in the order of their selection. Members of a group are selected with it alone. */
  selected: string[];
  type: WorkoutType | null;
  /** Of a workout for days, their title. */
  name: string;
  /** Seconds that the next exercise and the next rest row begin with: those that were chosen last. */
  inlineRestTime: number | null;
  restRowTime: number;
  /** Of a circuit workout. */
  rounds?: number | null;
  instructions?: string | null;
}
/** What the builder opens with. */
export type OpenedWorkout = Partial<BuilderContent> & Purpose;
export type BuiltWorkout = BuilderContent & Purpose;
export type BuiltFor<Mode extends SavingMode> = BuilderContent & Extract<Purpose, { mode: Mode }>;

export interface BuilderSearch {
  /** The exercises that were found, by their id. Null until something was loaded. */
  data: number[] | null;
  phrase: string;
  /** Exercises in the order in which they were chosen. */
  selected: number[];
  total?: number;
}

/** What the tracker takes over. */
export type HandedBack = Pick<DailyWorkout, 'exercises' | 'instructions' | 'rounds'>;

export interface WorkoutBuilderState {
  workout: BuiltWorkout;
  search: BuilderSearch;
  /** Every exercise that a search has found, so that the shown and the chosen ones are at hand. */
  exerciseCache: Record<number, LibraryExercise>;
  localState: HandedBack | null;
  /** The route of the builder whose workout this is. */
  key: string | null;
  /** By route: what waits in the builders below that one. */
  covered: Record<string, Pick<WorkoutBuilderState, 'workout' | 'search'>>;
}

const REST = 90;
const workout: BuiltWorkout = {
  data: [],
  selected: [],
  type: null,
  name: '',
  mode: null,
  inlineRestTime: REST,
  restRowTime: REST,
};
const search: BuilderSearch = { data: null, phrase: '', selected: [] };
const initialState: WorkoutBuilderState = {
  workout,
  search,
  exerciseCache: {},
  localState: null,
  key: null,
  covered: {},
};

/** No request survives a restart, and of what was found only the chosen exercises do. */
export const storedBuilder = (state: WorkoutBuilderState): WorkoutBuilderState => ({
  ...state,
  search: { phrase: state.search.phrase, selected: state.search.selected, data: null },
  exerciseCache: Object.fromEntries(selectChosenExercises(state).map((exercise) => [exercise.id, exercise])),
});

export const workoutBuilderReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.workoutBuilderData, (state, { payload }) => {
      Object.assign(state.workout, payload.workout);
      Object.assign(state.search, payload.search);
      Object.assign(state.exerciseCache, payload.exerciseCache);
    })
    .addCase(actions.workoutBuilderClear, (state) => {
      state.workout = workout;
      state.search = search;
    })
    .addCase(actions.buildersOpen, (state, { payload: keys }) => {
      const key = keys.at(-1) ?? null;
      if (state.key !== null && state.key !== key) {
        const left = { workout: state.workout, search: state.search };
        const all = { ...state.covered, [state.key]: left };
        Object.assign(state, { workout, search }, all[key ?? '']);
        state.covered = Object.fromEntries(
          Object.entries(all).filter(([other]) => other !== key && keys.includes(other)),
        );
      }
      state.key = key;
    })
    .addCase(actions.workoutBuilderLocalData, (state, { payload }) => {
      state.localState = payload.workout;
    })
    .addCase(actions.workoutBuilderLocalClear, (state) => {
      state.localState = null;
    })

    .addCase(actions.selectBuilderExercise, ({ workout: built }, { payload: { id } }) => {
      built.selected = toggle(built.selected, id);
    })
    .addCase(actions.deleteSelectedExercises, ({ workout: built }) => {
      built.data = built.data.filter(({ listTrackingId }) => !built.selected.includes(listTrackingId));
      built.selected = [];
    })
    .addCase(actions.groupSelectedExercises, ({ workout: built }, { payload: { supersetType } }) => {
      const { data, selected, type } = built;
      if (selected.length > 0) built.data = groupItems(data, selected, type, supersetType);
      built.selected = [];
    })
    .addCase(actions.ungroupSuperset, ({ workout: built }, { payload: { id } }) => {
      const isMeant = (item: BuilderItem) => isSet(item) && item.listTrackingId === id;
      if (!built.data.some(isMeant)) return;
      built.data = built.data.flatMap((item) => (isMeant(item) ? ungroup([item]) : item));
      built.selected = built.selected.filter((other) => other !== id);
    })
    .addCase(actions.moveBuilderExercise, ({ workout: { data } }, { payload: { from, to } }) => {
      data.splice(to, 0, ...data.splice(from, 1));
    })
    .addCase(actions.addRest, ({ workout: { data } }, { payload: { restRowTime } }) => {
      data.push(createRest(restRowTime));
    })
    .addCase(actions.workoutBuilderUpdateItem, ({ workout: built }, { payload: { values, item } }) => {
      const { listTrackingId: id } = item;
      built.data = changeItem(built.data, id, values);
      const isRest = ungroup(built.data).some((row) => row.listTrackingId === id && row.type === 'rest');
      if (isRest && values.intervalTime) built.restRowTime = values.intervalTime;
      if (!isRest && values.restTime !== undefined) built.inlineRestTime = values.restTime;
    })
    .addCase(actions.workoutBuilderCircuitRounds, ({ workout: built }, { payload: { rounds } }) => {
      if (built.type !== 'workoutCircuit') return;
      built.rounds = rounds;
      for (const { exercise } of ungroup(built.data)) exercise.sets = rounds;
    })
    .addCase(actions.updateWorkoutBuilderInstructions, ({ workout: built }, { payload: { instructions } }) => {
      built.instructions = instructions;
    })

    .addCase(selectSearchExercise, ({ search: found }, { payload: { id, singleChoice } }) => {
      found.selected = singleChoice ? [id] : toggle(found.selected, id);
    })
    .addCase(actions.insertSearchData, (state) => {
      const { data, inlineRestTime, type } = state.workout;
      data.push(...selectChosenExercises(state).map((exercise) => createExercise(exercise, inlineRestTime, type)));
    })
    // What is chosen then may not be among what the search finds anew.
    .addCase(updateExercise, ({ exerciseCache, workout: built }, { payload: { id, data } }) => {
      Object.assign(exerciseCache[id] ?? {}, data);
      // A new video is only being prepared: the saved workout would say so for ever.
      const { media: _media, ...entered } = data;
      for (const { exercise } of ungroup(built.data)) if (exercise.id === id) Object.assign(exercise, entered);
    })
    .addCase(clearSearchData, ({ search: found }) => {
      found.selected = [];
      found.phrase = '';
    }),
);
