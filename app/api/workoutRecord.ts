import type { CardioTargetDetail } from '@/feature/cardio/model';
import type { BrokenRecord } from '@/feature/summary/model';
import type { MediaRecord } from '@/ui/media/videoQuality';
import { listOf, number, or, record, text } from './forms';

export const workoutTypes = {
  workoutRegular: 'workoutRegular',
  workoutCircuit: 'workoutCircuit',
  workoutInterval: 'workoutInterval',
  workoutVideo: 'workoutVideo',
} as const;
export type WorkoutType = keyof typeof workoutTypes;

/** "tracked" and "checkedIn" are both done, and shown alike. */
export const workoutStatus = { scheduled: 'scheduled', tracked: 'tracked', checkedIn: 'checkedIn' } as const;
export type WorkoutStatus = keyof typeof workoutStatus;

/** A circuit is done round by round, with the rests of its members. */
export const supersetTypes = { superset: 'superset', circuit: 'circuit', none: 'none' } as const;
export type SupersetType = keyof typeof supersetTypes;

/** What of an exercise is recorded. */
export type RecordType =
  | 'general'
  | 'endurance'
  | 'strength'
  | 'timedFasterBetter'
  | 'timedLongerBetter'
  | 'timedStrength'
  | 'cardio';

/** An exercise of the library. */
export interface LibraryExercise {
  id: number;
  name: string;
  recordType: RecordType;
  description?: string | null;
  /** Only those of the business can be edited. */
  type?: 'custom' | 'system';
  tags?: ExerciseTag[];
  media?: MediaRecord | null;
  /** "none" without a video. */
  videoType?: string;
  /** "YYYY-MM-DD HH:mm:ss": a thumbnail of another version is out of date. */
  version?: string;
}
/** What an exercise belongs to: a muscle, a piece of equipment and so on. */
export interface ExerciseTag {
  type: string;
  name: string;
}

/** An exercise as it stands in a workout: the library's fields and those of its place. */
export interface ExerciseDef extends Omit<LibraryExercise, 'recordType'> {
  recordType: RecordType | 'rest';
  /** In a group those of the group, in a circuit workout its rounds. */
  sets?: number | null;
  target?: string | null;
  targetDetail?: CardioTargetDetail | null;
  /** Above 0 for the members of a group, which share it. */
  superSetID?: number | null;
  supersetType?: SupersetType;
  /** Seconds of work in an interval workout; the length of a rest row. */
  intervalTime?: number | null;
  /** Seconds of rest after the exercise. */
  restTime?: number | null;
  /** Tells exercises apart that the service does not know yet. */
  listTrackingId?: string;
}

/** Figures as they were entered: a number, or its text. */
type Entered = number | string | null;
/** One set or round. */
export interface ExerciseStat {
  id: number;
  setID: number;
  reps?: Entered;
  weight?: Entered;
  distance?: Entered;
  /** Seconds. */
  time?: Entered;
  calories?: Entered;
  level?: Entered;
  speed?: Entered;
}

export interface DailyExercise {
  /** 0 or absent until it is saved. */
  dailyExerciseID?: number;
  def: ExerciseDef;
  stats?: ExerciseStat[] | null;
}

interface Person {
  id: number;
  firstName?: string;
  lastName?: string;
}

/** What a workout is made of, in the plan and on a day. */
interface WorkoutBase {
  id: number;
  name: string;
  type: WorkoutType;
  instructions?: string | null;
  /** Of a circuit. */
  rounds?: number | null;
  exercises: DailyExercise[];
  /** Of a video workout; `duration` in seconds. */
  media?: (MediaRecord & { duration?: number }) | null;
  createdBy?: Person | null;
  trackingStats?: object;
  tags?: unknown[];
}

/** A workout as it was built. One that is posted to a group may belong to nobody. */
export interface WorkoutDefinition extends WorkoutBase {
  trainingPlanID?: number | null;
}

/** A workout on a day. */
export interface DailyWorkout extends WorkoutBase {
  userID: number;
  /** What it was scheduled from; -1 without one. */
  workoutID: number;
  /** "YYYY-MM-DD" */
  date: string;
  status: WorkoutStatus;
  /** Seconds that were done of an interval workout. */
  intervalProgress?: number | null;
  markAsComplete?: boolean;
  /** Of a copy in which results are entered: as it was before. Never sent. */
  original?: DailyWorkout;
  /** Of the post that it was started from. */
  messageID?: number | null | undefined;
  /** From a program of the trainer's: absent counts as true. */
  fromProgram?: boolean;
  numberOfComments?: number;
  /** Sent with a rating: the comments it had, and the new one. */
  comments?: { comment?: string; rpe?: number }[];
  /** Built on the phone, for the day alone. */
  style?: 'freeStyle';
  hasOverride?: boolean;
}

export const libraryExercise = record<LibraryExercise>({ id: number, name: text, recordType: text });
const placed = record<DailyExercise>({ def: record<ExerciseDef>({ id: number, name: text, recordType: text }) });
const workout = {
  id: number,
  name: text,
  // A master workout may have none.
  type: or<WorkoutType>(text, 'workoutRegular'),
  exercises: or(listOf(placed), []),
};
export const workoutDefinition = record<WorkoutDefinition>(workout);
export const dailyWorkout = record<DailyWorkout>({
  ...workout,
  userID: number,
  workoutID: or(number, -1),
  date: text,
  status: text,
});

export interface SavedWorkouts {
  /** The id under which a workout lives from now on comes first; it can be a new one. */
  dailyWorkoutIDs: number[];
  brokenRecords?: BrokenRecord[] | null;
  /** So many workouts are done now, where that is worth a celebration. */
  milestoneWorkout?: number | null;
}
