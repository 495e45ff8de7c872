import type { Exercise } from './exercises';
import { REST_EXERCISE } from './exercises';

export interface Person {
  id: number;
  firstName: string;
  lastName: string;
}

/** An exercise as it stands in a workout: the library's fields and those of its place. */
export interface ExerciseDef {
  id: number;
  name: string;
  recordType: string;
  sets: number | null;
  target: string | null;
  targetDetail: object | null;
  superSetID: number;
  supersetType: string;
  /** Seconds. */
  intervalTime: number | null;
  restTime: number | null;
  [field: string]: unknown;
}

/** One set or round; weights in kg, distances in km. */
export interface ExerciseStat {
  id: number;
  setID: number;
  reps?: number | string | null;
  weight?: number | string | null;
  distance?: number | string | null;
  time?: number | string | null;
  calories?: number | string | null;
  level?: number | string | null;
  speed?: number | string | null;
}

export interface PlacedExercise {
  dailyExerciseID?: number;
  def: ExerciseDef;
  stats?: ExerciseStat[];
}

interface WorkoutBase {
  id: number;
  name: string;
  type: string;
  instructions: string;
  rounds: number;
  exercises: PlacedExercise[];
  trackingStats: Record<string, unknown>;
  tags: unknown[];
  createdBy: Person;
  media: object | null;
}

/** A workout of a training phase, or one to take over: the trainer's own or one shared with all. */
export interface WorkoutDef extends WorkoutBase {
  userID: number;
  trainingPlanID: number | null;
  library: 'mine' | 'shared' | null;
}

/** A workout on a day. */
export interface DailyWorkout extends WorkoutBase {
  workoutID: number;
  userID: number;
  date: string;
  status: 'scheduled' | 'tracked' | 'checkedIn';
  intervalProgress: number | null;
  messageID: number | null;
  fromProgram: boolean;
  rpe: number | null;
}

export interface TrainingPlan {
  id: number;
  /** A client's phase, or that of a master program. */
  userID: number | null;
  programID: number | null;
  name: string;
  instruction: string;
  startDate: string | null;
  endDate: string | null;
  duration: number | null;
  durationType: string;
  planType: number;
}

export interface Program {
  id: number;
  name: string;
  library: 'mine' | 'shared';
}

export const NO_TRACKING_STATS = {
  def: {
    effortInterval: false,
    restInterval: false,
    minHeartRate: false,
    maxHeartRate: false,
    avgHeartRate: false,
    zone: false,
  },
};

export const place = (exercise: Exercise, more: Partial<ExerciseDef> = {}): PlacedExercise => ({
  def: {
    ...exercise,
    sets: 3,
    target: null,
    targetDetail: null,
    superSetID: 0,
    supersetType: 'none',
    intervalTime: null,
    restTime: 90,
    ...more,
  },
});

export const rest = (seconds: number): PlacedExercise => ({
  def: {
    ...REST_EXERCISE,
    sets: null,
    target: null,
    targetDetail: null,
    superSetID: 0,
    supersetType: 'none',
    intervalTime: seconds,
    restTime: null,
  },
});

/** Workouts by name: type, rounds, and lines of "exercise: sets x target". A line that begins with "+" joins the one before it in a superset. */
export const WORKOUTS: Record<string, { type: string; rounds: number; instructions: string; lines: string[] }> = {
  'Lower Body Strength': {
    type: 'workoutRegular',
    rounds: 1,
    instructions: 'Leave two good repetitions in the tank on every set.',
    lines: [
      'Back Squat: 5 x 5 reps',
      'Romanian Deadlift: 4 x 8 reps',
      'Split Squat: 3 x 10 reps',
      '+Calf Raise: 3 x 15 reps',
      'Plank: 3 x 45 s',
    ],
  },
  'Upper Body Strength': {
    type: 'workoutRegular',
    rounds: 1,
    instructions: '',
    lines: [
      'Bench Press: 5 x 5 reps',
      'Bent-Over Row: 4 x 8 reps',
      'Overhead Press: 3 x 8 reps',
      '+Face Pull: 3 x 15 reps',
      'Biceps Curl: 3 x 12 reps',
    ],
  },
  'Engine Circuit': {
    type: 'workoutCircuit',
    rounds: 4,
    instructions: 'Move well first, then fast.',
    lines: [
      'Push-Up: 4 x 12 reps',
      'Kettlebell Swing: 4 x 15 reps',
      'Box Jump: 4 x 10 reps',
      'Mountain Climber: 4 x 30 reps',
    ],
  },
  'Twenty Minute Intervals': {
    type: 'workoutInterval',
    rounds: 1,
    instructions: '',
    lines: ['Jump Rope: 1 x 40 s', 'Rest: 20', 'Push-Up: 1 x 40 s', 'Rest: 20', 'Plank: 1 x 60 s', 'Rest: 30'],
  },
  'Mobility Reset': {
    type: 'workoutRegular',
    rounds: 1,
    instructions: 'Slow and easy. Breathe through the nose.',
    lines: ['Cat-Cow: 2 x 8 breaths', 'Thoracic Rotation: 2 x 8 each side', 'Hip Flexor Stretch: 2 x 60 s'],
  },
};

export function buildExercises(lines: string[], type: string, findExercise: (name: string) => Exercise | undefined) {
  let superSetID = 0;
  const found: PlacedExercise[] = [];
  for (const line of lines) {
    const [name = '', plan = ''] = line.replace(/^\+/, '').split(': ');
    const exercise = findExercise(name);
    if (name === 'Rest') found.push(rest(Number(plan)));
    if (!exercise || name === 'Rest') continue;
    const [sets = '', target = ''] = plan.split(' x ');
    const seconds = target.endsWith(' s') ? Number.parseInt(target, 10) : null;
    const placed = place(exercise, {
      sets: Number(sets),
      target,
      intervalTime: type === 'workoutInterval' ? seconds : null,
    });
    const before = found.at(-1);
    if (line.startsWith('+') && before) {
      superSetID++;
      for (const { def } of [before, placed]) Object.assign(def, { superSetID, supersetType: 'superset' });
    }
    found.push(placed);
  }
  return found;
}
