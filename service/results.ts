import type { Call } from './call';
import type { Data } from './data';
import { number, records, text, type Body } from './fields';
import { WEIGHT_FIGURE, type BestStats } from './data/bestStats';
import type { Exercise } from './data/exercises';
import type { ExerciseStat } from './data/workouts';
import { toUnitFor, type Units } from './units';

/** Results as the user's units say them (`toUnitFor`), or back as they are kept (`fromUnit`). */
export function convertStats(
  { unitWeight, unitDistance }: Units,
  stats: ExerciseStat[],
  convert: (value: number, unit: string) => number,
): ExerciseStat[] {
  const change = (value: ExerciseStat['weight'], unit: string) =>
    value === undefined || value === null || value === '' ? value : convert(Number(value), unit);
  return stats.map((stat) => ({
    ...stat,
    weight: change(stat.weight, unitWeight),
    distance: change(stat.distance, unitDistance),
    speed: change(stat.speed, unitDistance),
  }));
}

const DISTANCE_FIGURE = /^(maxDistance|maxSpeed)(Increase)?$/;

export function convertBest({ unitWeight, unitDistance }: Units, best: BestStats, exerciseID: number): BestStats {
  const unitOf = (name: string) =>
    WEIGHT_FIGURE.test(name) ? unitWeight : DISTANCE_FIGURE.test(name) ? unitDistance : '';
  const convert = toUnitFor(exerciseID);
  return Object.fromEntries(Object.entries(best).map(([name, figure]) => [name, convert(figure, unitOf(name))]));
}

/** Each figure that was beaten stands among the client's achievements. */
export function keepRecord(
  { community }: Data,
  { userID, itemDate }: { userID: number; itemDate: string },
  {
    exerciseID,
    name,
    recordType,
    bestStats,
  }: Pick<Exercise, 'name' | 'recordType'> & {
    exerciseID: number;
    bestStats: BestStats;
  },
) {
  for (const [gain, dataChange] of Object.entries(bestStats)) {
    const [, type = ''] = /^(\w+)(?:Increase|Decrease)$/.exec(gain) ?? [];
    // Nobody holds a run.
    if (type === '' || (recordType === 'cardio' && type === 'maxTime')) continue;
    const unit = WEIGHT_FIGURE.test(type)
      ? 'kg'
      : DISTANCE_FIGURE.test(type)
        ? 'km'
        : type.endsWith('Time')
          ? 'sec'
          : 'reps';
    community.accomplishments.add({
      userID,
      itemDate,
      type: 'brokenRecords',
      data: { exerciseName: name, exerciseID, brokenRecordType: type, data: bestStats[type], dataChange, unit },
    });
  }
}

/** Every occasion on which a user did an exercise, in a workout or alone, newest first. */
export function resultsOf({ training, cardio, exercises }: Data, userID: number, exerciseID: number) {
  const inWorkouts = training.dailyWorkouts.rows
    .filter((workout) => workout.userID === userID && workout.status !== 'scheduled')
    .flatMap((workout) =>
      workout.exercises
        .filter(({ def, stats }) => def.id === exerciseID && stats?.length)
        .map(({ dailyExerciseID, stats = [] }) => ({
          date: workout.date,
          dailyExerciseID,
          workoutName: workout.name,
          stats,
        })),
    );
  const alone = cardio.rows
    .filter((entry) => entry.userID === userID && entry.exerciseID === exerciseID && entry.status !== 'scheduled')
    .map(({ id, date, time, distance, speed, level, calories }) => ({
      date,
      dailyExerciseID: id,
      workoutName: exercises.find(exerciseID)?.name ?? '',
      stats: [{ id, setID: 1, time, distance, speed, level, calories }],
    }));
  return [...inWorkouts, ...alone].sort((first, second) => second.date.localeCompare(first.date));
}

/** Tells the trainers' timeline, and the client's achievements when a round number is reached. */
export function celebrate(
  { community, clock, newID }: Data,
  userID: number,
  type: 'activityWorkout' | 'activityCardio',
  details: { dailyWorkout: { id: number; date: string }; [field: string]: unknown },
  milestone: number | null,
) {
  const numberOfComments = community.countComments(details.dailyWorkout.id);
  const date = clock.stamp();
  community.activities.rows.unshift({ id: newID(), userID, type, date, data: { numberOfComments, ...details } });
  if (milestone === null) return;
  const { id, date: itemDate } = details.dailyWorkout;
  const isWorkout = type === 'activityWorkout';
  community.accomplishments.add({
    userID,
    itemDate,
    type: isWorkout ? 'firstDailyWorkout' : 'firstDailyCardio',
    data: { totalFinished: milestone, [isWorkout ? 'dailyWorkoutID' : 'dailyCardioID']: id },
  });
}

/**
 * What was said about a planned item comes with its first save. In later ones only a rating is new: the others stood there
 * already. Gives the rating.
 */
export function addComments({ data, user }: Call, attachTo: number, sent: Body, wasDone: boolean): number | null {
  let rating: number | null = null;
  for (const comment of records(sent, 'comments', null) ?? []) {
    const rpe = number(comment, 'rpe', null);
    if (rpe === null && wasDone) continue;
    rating = rpe ?? rating;
    const comments = text(comment, 'comment', '');
    data.community.addComment({ userID: user.id, type: 'dailyWorkout', attachTo, comments, rpe: rpe ?? 0 });
  }
  return rating;
}

/** Lists who started or finished the workout of a post, once each. Any other status takes them off the list. */
export function setPostStatus(
  { workoutStatus }: Data,
  status: string,
  place: { messageID: number; userID: number; dailyWorkoutID: number },
) {
  const old = workoutStatus.findIndex(
    ({ messageID, userID }) => messageID === place.messageID && userID === place.userID,
  );
  if (old >= 0) workoutStatus.splice(old, 1);
  if (status === 'started' || status === 'finished') workoutStatus.push({ ...place, status });
}
