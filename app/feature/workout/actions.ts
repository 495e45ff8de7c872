import { createAction } from '@reduxjs/toolkit';
import type {
  DailyExercise,
  DailyWorkout,
  ExerciseStat,
  LibraryExercise,
  SavedWorkouts,
  WorkoutStatus,
  WorkoutType,
} from '@/api/workoutRecord';
import type { EntryError } from '@/base/effects/entryErrors';
import { createFlatAction } from '@/core/flatAction';
import type { BrokenRecord } from '@/feature/summary/model';

// What a person asks for.

/** Where the user came from, for the usage events. */
export interface UsageInfo {
  from: string;
  /** Of the workout. */
  type?: string;
  /** A workout of the day. */
  wod?: boolean;
}
/** Opens a scheduled or tracked workout. */
export const openDailyWorkout = createAction<{
  id: number;
  /** Whose it is, when a trainer looks. */
  clientID?: number | undefined;
  /** The message that brought it. */
  messageID?: number | undefined;
  autoStart?: boolean | undefined;
  qdUsageInfo?: UsageInfo | undefined;
}>('OPEN_DAILY_WORKOUT');
/**
 * One that was loaded before says whose it is. Any other without a user is of the open account. A quiet load disturbs
 * nobody who is reading or tracking it.
 */
export const getDailyWorkout = createAction(
  'GET_DAILY_WORKOUT_DATA',
  (id: number, messageID?: number, userID?: number, isQuiet = false) => ({
    payload: { id, messageID, userID, isQuiet },
  }),
);
/** Opens it in place of the screen on top. */
export const replaceDailyWorkout = createAction(
  'REPLACE_DAILY_WORKOUT',
  ({ id, messageID, autoStart = true }: { id: number; messageID?: number | undefined; autoStart?: boolean }) => ({
    payload: { id, messageID, autoStart },
  }),
);
/** Loads a workout that was changed, and may have a new id. */
export const updateWorkout = createAction('UPDATE_DAILY_WORKOUT', (id: number, previousId: number) => ({
  payload: { id, previousId },
}));
/** Saves it, after a rating where one is due. */
export const saveDailyWorkoutWithRpe = createAction(
  'SAVE_DAILY_WORKOUT_WITH_RPE',
  (data: { dailyWorkouts: DailyWorkout[] }, status: WorkoutStatus, intervalProgress?: number | null) => ({
    payload: { data, status, intervalProgress },
  }),
);
/** Schedules a workout of the plan for today, and starts it. */
export const quickStartDailyWorkout = createAction<{
  messageID?: number | undefined;
  workoutID: number;
  closeForm?: boolean | undefined;
}>('QUICK_START_DAILY_WORKOUT');
export const quickResumeDailyWorkout = createAction<{ messageID: number; dailyID: number }>(
  'QUICK_RESUME_DAILY_WORKOUT',
);
export const discardDailyWorkoutFromWOD = createAction(
  'DISCARD_DAILY_WORKOUT_FROM_WOD',
  (workoutID: number, messageID: number | null | undefined, status: WorkoutStatus) => ({
    payload: { workoutID, messageID, status },
  }),
);
export const openWorkoutInterval = createAction<{ id: number; messageID?: number | null | undefined }>(
  'OPEN_WORKOUT_INTERVAL',
);
export const startWorkoutFromBeginning = createAction('START_WORKOUT_FROM_BEGINNING', (id: number) => ({
  payload: { id },
}));
export const openWorkoutVideo = createAction(
  'OPEN_WORKOUT_VIDEO',
  (id: number, viewOnly?: boolean, messageID?: number | null) => ({ payload: { id, viewOnly, messageID } }),
);
export const openLiveFeedList = createAction<{ messageID: number }>('OPEN_LIVE_FEED_LIST');
export const closeWorkoutSummary = createAction('CLOSE_WORKOUT_SUMMARY');
export const getWorkoutExerciseImage = createAction(
  'GET_WORKOUT_EXERCISE_IMAGE',
  (exercise: LibraryExercise, size: 'sd' | 'hd', workoutId: number) => ({ payload: { exercise, size, workoutId } }),
);

// Days.

/** Adds a workout of the client's program to a day, and opens it. */
export const addDailyWorkout = createAction(
  'ADD_DAILY_WORKOUT',
  (workoutID: number, date: string, closeForm?: boolean) => ({ payload: { workoutID, date, closeForm } }),
);
/** Adds it to each of these days, "YYYY-MM-DD". */
export const addDailyWorkouts = createAction('ADD_DAILY_WORKOUTS', (workoutID: number, dates: string[]) => ({
  payload: { workoutID, dates },
}));
export const moveDailyWorkout = createFlatAction<{
  id: number;
  userID: number;
  newDate: string;
  showInfoBlock?: boolean;
}>('MOVE_DAILY_WORKOUT');
export const deleteDailyWorkout = createFlatAction<{ id: number; userID: number }>('DELETE_DAILY_WORKOUT');
export const setStatusDailyWorkout = createAction('SET_STATUS_DAILY_WORKOUT', (id: number, status: WorkoutStatus) => ({
  payload: { id, status },
}));
export const deleteDailyWorkoutCalendar = createAction(
  'DELETE_DAILY_WORKOUT_CALENDAR',
  (id: number, userID: number) => ({ payload: { id, userID } }),
);

// Earlier results.

/** Of these exercises of a workout that is being tracked. */
export const getPastStats = createAction('GET_PAST_STATS', (workoutId: number, exerciseIDs: readonly number[]) => ({
  payload: { workoutId, exerciseIDs },
}));
export const retryPastStats = createAction('RETRY_PAST_STATS', (workoutId: number) => ({ payload: { workoutId } }));

// The rating of how hard it was.

export interface RatedSave {
  data: { dailyWorkouts: DailyWorkout[] };
  status: WorkoutStatus;
  intervalProgress?: number | null | undefined;
  commentType: 'dailyWorkout';
}
interface Rating {
  /** The daily workout's id. */
  attachTo: number;
  /** 1 to 10. */
  value: number;
  comment: string;
  data: RatedSave;
}
export const rpeOpen = createAction<Pick<Rating, 'attachTo' | 'data'>>('RPE_OPEN');
export const rpeDone = createAction<Rating>('RPE_DONE');
export const rpeIsSaved = createAction<Rating>('RPE_IS_SAVED');
export const rpeCancel = createAction('RPE_CANCEL');
/** Keeps what was said so far until the workout is saved with it. */
export const saveRpe = createAction<Omit<Rating, 'data'>>('SAVE_RPE');
/** Lets the next save ask, though it is no first completion. */
export const forceRpe = createAction('FORCE_RPE', (attachTo: number, forceToShow: boolean) => ({
  payload: { attachTo, forceToShow },
}));

// What the effects store.

export const fetchDailyWorkoutDataSuccess = createAction(
  'FETCH_DAILY_WORKOUT_DATA_SUCCESS',
  (data: { dailyWorkouts: DailyWorkout[] }, id: number) => ({ payload: { data, id } }),
);
export const storeDailyWorkoutError = createAction('STORE_DAILY_WORKOUT_ERROR', (error: EntryError, id: number) => ({
  payload: { error, id },
}));
export const dailyWorkoutRemoved = createAction('DAILY_WORKOUT_REMOVED', (id: number) => ({ payload: { id } }));
export const dailyWorkoutMoved = createAction('DAILY_WORKOUT_MOVED', (id: number, date: string) => ({
  payload: { id, date },
}));
export const workoutBrokenRecords = createAction<BrokenRecord[]>('WORKOUT_BROKEN_RECORDS');
export const removeBrokenRecords = createAction('REMOVE_BROKEN_RECORDS');
export const workoutMilestone = createAction(
  'WORKOUT_MILESTONE',
  (milestone: SavedWorkouts['milestoneWorkout'] = null) => ({ payload: { milestone } }),
);
export const removeMilestone = createAction('REMOVE_WORKOUT_MILESTONE');

/** What the client did in an exercise the last time. Without an earlier result, or after a failure, only who and how. */
export interface PastStatEntry {
  exerciseID: number;
  done: true;
  failed: boolean;
  date?: string;
  workoutName?: string;
  dailyExerciseID?: number;
  stats?: ExerciseStat[];
}
export const savePastStats = createAction('SAVE_PAST_STATS', (stats: PastStatEntry[], id: number) => ({
  payload: { id, stats },
}));
export const removePastStats = createAction('REMOVE_PAST_STATS', (id: number) => ({ payload: { id } }));
export const updateImageState = createAction(
  'UPDATE_IMAGE_STATE',
  (data: { workoutId: number; exerciseId: number; path: string }) => ({ payload: { data } }),
);

// Changes of the copy that is being tracked. `id` is the workout's.

export const workoutStartEdit = createAction('WORKOUT_START_EDIT', (id: number, workoutData: DailyWorkout[]) => ({
  payload: { id, workoutData },
}));
export const workoutEndEdit = createAction('WORKOUT_END_EDIT', (id: number) => ({ payload: { id } }));
export const insertExerciseAction = createAction<{ id: number; selectedExercises: LibraryExercise[] }>(
  'INSERT_EXERCISE',
);
export const substituteExerciseAction = createAction<{
  id: number;
  exercise: DailyExercise;
  selectedExercise: LibraryExercise;
}>('SUBSTITUTE_EXERCISE');
export const assignWorkoutStatsAction = createAction<{ id: number; workoutType: WorkoutType; stats: DailyExercise[] }>(
  'ASSIGN_WORKOUT_STATS',
);
export const assignFormData = createAction<{ id: number; exercises: DailyExercise[] }>('ASSIGN_FORM_DATA');
export const updateFromBuilderAction = createAction<{
  id: number;
  localStateWorkout: Pick<DailyWorkout, 'exercises' | 'instructions' | 'rounds'>;
}>('UPDATE_FROM_BUILDER');
export const addNewSetAction = createAction<{ id: number; exercise: DailyExercise; sets: number }>('ADD_NEW_SET');
export const addNewSuperSetAction = createAction<{ id: number; superSetID: number; sets: number }>('ADD_NEW_SUPERSET');
