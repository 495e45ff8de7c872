import type { Account } from './accounts';
import { addDays, daysBetween, weeksOfProgress, type Clock } from './clock';
import { videoRecord, type Exercise } from './exercises';
import { createTable, type Table } from './table';
import {
  buildExercises,
  NO_TRACKING_STATS,
  WORKOUTS,
  type DailyWorkout,
  type ExerciseStat,
  type PlacedExercise,
  type Program,
  type TrainingPlan,
  type WorkoutDef,
} from './workouts';

export const nameOf = ({ id, profile }: Account) => ({ id, firstName: profile.firstName, lastName: profile.lastName });

/** Training phases, their workouts, and the workouts that stand on days. */
export function createTraining(clock: Clock, newID: () => number, exercises: Table<Exercise>) {
  const plans = createTable<TrainingPlan>('training phase', newID);
  const programs = createTable<Program>('program', newID);
  const workouts = createTable<WorkoutDef>('workout', newID);
  const dailyWorkouts = createTable<DailyWorkout>('daily workout', newID);
  const findExercise = (name: string) => exercises.rows.find((exercise) => exercise.name === name);

  /** Gives every exercise and set that is new its id. */
  const number = (placed: PlacedExercise[]) =>
    placed.map((entry) => ({
      ...entry,
      dailyExerciseID: entry.dailyExerciseID || newID(),
      stats: (entry.stats ?? []).map((stat) => ({ ...stat, id: stat.id || newID() })),
    }));

  const addWorkout = (name: string, author: Account, more: Partial<WorkoutDef>) => {
    const { lines = [], ...workout } = WORKOUTS[name] ?? { type: 'workoutVideo', rounds: 1, instructions: '' };
    return workouts.add({
      ...workout,
      name,
      userID: author.id,
      trainingPlanID: null,
      library: null,
      exercises: buildExercises(lines, workout.type, findExercise),
      trackingStats: NO_TRACKING_STATS,
      tags: [],
      createdBy: nameOf(author),
      media: workout.type === 'workoutVideo' ? { ...videoRecord('follow-along'), duration: 20 } : null,
      ...more,
    });
  };

  const schedule = (workout: WorkoutDef, userID: number, date: string, more: Partial<DailyWorkout> = {}) => {
    const { id: workoutID, trainingPlanID: _plan, library: _library, exercises: placed, ...rest } = workout;
    return dailyWorkouts.add({
      ...structuredClone(rest),
      workoutID,
      userID,
      date,
      status: 'scheduled',
      intervalProgress: null,
      messageID: null,
      fromProgram: false,
      rpe: null,
      exercises: number(structuredClone(placed)),
      ...more,
    });
  };

  /** Days that are still to come change with their workout, unless they were changed on their own. */
  const follow = (workout: WorkoutDef, changed: Partial<WorkoutDef>) => {
    const contentOf = ({ instructions, rounds, exercises: placed }: WorkoutDef | DailyWorkout) =>
      JSON.stringify([instructions, rounds, placed.map(({ def }) => def)]);
    for (const day of dailyWorkouts.rows) {
      if (day.workoutID !== workout.id || day.status !== 'scheduled') continue;
      if (contentOf(day) !== contentOf(workout)) continue;
      const { exercises: placed = [], ...rest } = structuredClone(changed);
      Object.assign(day, rest, { exercises: number(placed) });
    }
  };

  /** An exercise is in workouts as it is now; what was done stays as it was. */
  const renew = (exercise: Exercise) => {
    const toDo = dailyWorkouts.rows.filter(({ status }) => status === 'scheduled');
    for (const { def } of [...workouts.rows, ...toDo].flatMap(({ exercises: placed }) => placed))
      if (def.id === exercise.id) Object.assign(def, exercise);
  };

  return {
    plans,
    programs,
    workouts,
    dailyWorkouts,
    /** The master program that a client follows, by client. */
    followed: new Map<number, number>(),
    number,
    addWorkout,
    schedule,
    follow,
    renew,
  };
}
export type Training = ReturnType<typeof createTraining>;

/** Kilograms at the start, and what every week adds. */
const LIFTS: Record<string, [number, number]> = {
  'Back Squat': [45, 1.5],
  'Romanian Deadlift': [40, 1.25],
  'Split Squat': [10, 0.5],
  'Bench Press': [30, 0.75],
  'Bent-Over Row': [32.5, 0.75],
  'Overhead Press': [20, 0.5],
  'Face Pull': [15, 0.5],
  'Biceps Curl': [7, 0.5],
  'Kettlebell Swing': [12, 0.5],
};

function track(placed: PlacedExercise, week: number): ExerciseStat[] {
  const { name, recordType, sets, target } = placed.def;
  const count = Number.parseInt(target ?? '', 10) || 8;
  const [start = 10, step = 0.5] = LIFTS[name] ?? [];
  const more = recordType === 'endurance' ? Math.floor(week / 5) : 0;
  return Array.from({ length: sets ?? 0 }, (_, index) => ({
    id: 0,
    setID: index + 1,
    ...(recordType.startsWith('timed') ? { time: count + week } : { reps: count - (index === 4 ? 1 : 0) + more }),
    ...(recordType === 'strength' && { weight: Math.round((start + step * week) * 2) / 2 }),
  }));
}

/** Three phases with their workouts, and the days of the last weeks and the next two. */
export function seedTraining(training: Training, clock: Clock, client: Account, trainer: Account, weeks: number) {
  const phase = (name: string, start: number, length: number, instruction = '') =>
    training.plans.add({
      userID: client.id,
      programID: null,
      name,
      instruction,
      startDate: clock.day(start),
      endDate: clock.day(start + length * 7 - 1),
      duration: length,
      durationType: 'week',
      planType: 1,
    });
  const today = clock.now().day();
  const monday = -((today + 6) % 7);
  if (weeks > 4) phase('Foundations', monday - 84, 8, 'Learn the lifts, build the habit.');
  const current = phase('Strength Block', monday - 21, 6, 'Three lifting days a week. Sleep is part of the plan.');
  if (weeks > 4) phase('Race Preparation', monday + 28, 4);

  const names = Object.keys(WORKOUTS);
  const workouts = [...names, 'Follow-Along Core'].map((name) =>
    training.addWorkout(name, trainer, { userID: client.id, trainingPlanID: current.id }),
  );
  const plan = [0, null, 1, null, 2, null, 4];
  for (let day = monday - 7 * (weeks - 1); day < monday + 14; day++) {
    const date = clock.day(day);
    // There is always something to train today.
    const workout = workouts[plan[(day - monday + 7 * weeks) % 7] ?? (day === 0 ? 2 : -1)];
    if (!workout) continue;
    const week = Math.floor(daysBetween(addDays(clock.day(monday), -7 * weeks), date) / 7);
    const daily = training.schedule(workout, client.id, date);
    // One missed day in the past keeps the calendar honest.
    if (day >= 0 || day === monday - 10) continue;
    daily.status = 'tracked';
    daily.rpe = 5 + (week % 4);
    daily.exercises = training.number(
      daily.exercises.map((placed) => ({ ...placed, stats: track(placed, weeksOfProgress(week, weeks)) })),
    );
  }
}

/** What trainers take workouts from: their own ones, shared ones, and two programs with phases. */
export function seedLibrary(training: Training, trainer: Account) {
  for (const [index, name] of Object.keys(WORKOUTS).entries())
    training.addWorkout(name, trainer, { library: index % 2 === 0 ? 'mine' : 'shared' });
  training.addWorkout('Follow-Along Core', trainer, { library: 'shared' });
  for (const week of [1, 2, 3, 4, 5])
    for (const name of Object.keys(WORKOUTS))
      training.addWorkout(name, trainer, { name: `${name}, Week ${week}`, library: 'shared' });
  for (const [name, library] of [
    ['Strong Start', 'mine'],
    ['Half Marathon in Twelve Weeks', 'shared'],
  ] as const) {
    const program = training.programs.add({ name, library });
    for (const phase of ['Weeks 1 to 4', 'Weeks 5 to 8', 'Weeks 9 to 12']) {
      const plan = training.plans.add({
        userID: null,
        programID: program.id,
        name: phase,
        instruction: '',
        startDate: null,
        endDate: null,
        duration: 4,
        durationType: 'week',
        planType: 1,
      });
      for (const workout of ['Lower Body Strength', 'Upper Body Strength', 'Engine Circuit'])
        training.addWorkout(workout, trainer, { trainingPlanID: plan.id });
    }
  }
}
