import type { Call, Operations } from '../call';
import type { Data } from '../data';
import { bestOf, brokenRecord, countBests, milestoneOf, type BestStats } from '../data/bestStats';
import { NO_TRACKING_STATS, type DailyWorkout, type PlacedExercise } from '../data/workouts';
import { nameOf } from '../data/training';
import { day, number, numbers, records, text, workoutStatus, type Body } from '../fields';
import { addComments, celebrate, convertBest, convertStats, keepRecord, resultsOf, setPostStatus } from '../results';
import { fromUnit, toUnitFor } from '../units';

const workoutRow = ({ data, units }: Call, workout: DailyWorkout) => ({
  ...workout,
  numberOfComments: data.community.countComments(workout.id),
  exercises: workout.exercises.map((placed) => ({
    ...placed,
    stats: convertStats(units, placed.stats ?? [], toUnitFor(placed.def.id)),
  })),
});

const TAKEN_OVER = ['name', 'type', 'instructions', 'rounds', 'intervalProgress', 'tags', 'media', 'style'];

/** What a request changes; a move or a plan names little more than the day. */
function readChanges({ data, units }: Call, sent: Body): Partial<DailyWorkout> {
  const exercises = records(sent, 'exercises', null) as unknown as PlacedExercise[] | null;
  return {
    ...Object.fromEntries(TAKEN_OVER.filter((name) => sent[name] !== undefined).map((name) => [name, sent[name]])),
    ...(sent.status !== undefined && { status: workoutStatus(sent, 'status') }),
    ...(sent.date !== undefined && { date: day(sent, 'date') }),
    ...(exercises && {
      exercises: data.training.number(
        exercises.map((placed) => ({ ...placed, stats: convertStats(units, placed.stats ?? [], fromUnit) })),
      ),
    }),
  };
}

/** A new daily workout, from a workout of the plan or built on the device. */
function create({ data, user }: Call, sent: Body, userID: number): DailyWorkout {
  const { training, clock } = data;
  const createdBy = nameOf(user);
  const freestyle = {
    // Of no plan.
    id: -1,
    userID,
    trainingPlanID: null,
    library: null,
    name: 'Freestyle workout',
    type: 'workoutRegular',
    instructions: '',
    rounds: 1,
    exercises: [],
    trackingStats: NO_TRACKING_STATS,
    tags: [],
    media: null,
    createdBy,
  };
  const workout = training.workouts.find(number(sent, 'workoutID', 0)) ?? freestyle;
  return training.schedule(workout, userID, clock.day(), { createdBy, messageID: number(sent, 'messageID', null) });
}

/** A post lists who has its workout. */
function tellPost(data: Data, { id, userID, messageID, status }: DailyWorkout) {
  if (messageID === null) return;
  setPostStatus(data, status === 'scheduled' ? 'started' : 'finished', { messageID, userID, dailyWorkoutID: id });
}

function save(call: Call, sent: Body) {
  const { data, user, units } = call;
  const { dailyWorkouts } = data.training;
  const id = number(sent, 'id', 0);
  const userID = number(sent, 'userID', user.id);
  const best = ({ def }: PlacedExercise) =>
    bestOf(
      resultsOf(data, userID, def.id).map(({ stats }) => stats),
      def.recordType,
    );

  const changes = readChanges(call, sent);
  const bestBefore = new Map<PlacedExercise, BestStats>(changes.exercises?.map((placed) => [placed, best(placed)]));
  const workout = id > 0 ? dailyWorkouts.get(id) : create(call, sent, userID);
  const wasDone = workout.status !== 'scheduled';
  Object.assign(workout, changes);
  const isDone = workout.status !== 'scheduled';
  // A client's results of a master program's workout stand in a copy, so that the app meets a new id.
  if (workout.fromProgram && isDone && !wasDone) workout.id = data.newID();
  tellPost(data, workout);
  workout.rpe = addComments(call, workout.id, sent, wasDone) ?? workout.rpe;
  if (!isDone) return { id: workout.id, brokenRecords: [], milestoneWorkout: null };

  const brokenRecords = [...bestBefore].flatMap(([placed, before]) => {
    const { id: exerciseID, name, recordType } = placed.def;
    const broken = Object.keys(before).length > 0 ? brokenRecord(before, best(placed)) : null;
    const { dailyExerciseID } = placed;
    if (!broken) return [];
    const record = { dailyExerciseID, exerciseID, name, recordType, bestStats: broken };
    keepRecord(data, { userID, itemDate: workout.date }, record);
    return [{ ...record, bestStats: convertBest(units, broken, exerciseID) }];
  });
  if (wasDone) return { id: workout.id, brokenRecords, milestoneWorkout: null };

  const done = dailyWorkouts.rows.filter((row) => row.userID === userID && row.status !== 'scheduled').length;
  const milestoneWorkout = milestoneOf(done);
  const { name, date, rpe } = workout;
  const personalBests = brokenRecords.reduce((sum, { bestStats }) => sum + countBests(bestStats), 0);
  const details = { dailyWorkout: { id: workout.id, name, date, rpe }, personalBests };
  celebrate(data, userID, 'activityWorkout', { ...details, milestoneWorkout }, milestoneWorkout);
  return { id: workout.id, brokenRecords, milestoneWorkout };
}

export const dailyWorkoutOperations: Operations = {
  'dailyWorkout/get': (call) => ({
    dailyWorkouts: numbers(call.body, 'ids').map((id) => workoutRow(call, call.data.training.dailyWorkouts.get(id))),
  }),
  'dailyWorkout/set': (call) => {
    const saved = records(call.body, 'dailyWorkouts').map((workout) => save(call, workout));
    return {
      dailyWorkoutIDs: saved.map(({ id }) => id),
      brokenRecords: saved.flatMap(({ brokenRecords }) => brokenRecords),
      milestoneWorkout: saved[0]?.milestoneWorkout ?? null,
    };
  },
  'dailyWorkout/setStatus': ({ data, body }) => {
    const workout = data.training.dailyWorkouts.get(number(body, 'id'));
    workout.status = workoutStatus(body, 'status');
    if (workout.status === 'scheduled') {
      workout.intervalProgress = null;
      for (const placed of workout.exercises) placed.stats = [];
    }
    tellPost(data, workout);
    return { id: workout.id };
  },
  'dailyWorkout/delete': ({ data, body }) => {
    const ids = numbers(body, 'ids');
    for (const id of ids) data.training.dailyWorkouts.remove(id);
    data.workoutStatus = data.workoutStatus.filter(({ dailyWorkoutID }) => !ids.includes(dailyWorkoutID));
  },
  'dailyWorkout/getNote': ({ data, body }) => {
    const note = data.office.notes.rows.find(({ attachTo }) => attachTo === number(body, 'id'));
    return { note: note?.content ?? '' };
  },
  'dailyWorkout/saveNote': ({ data, body, user }) => {
    const workout = data.training.dailyWorkouts.get(number(body, 'id'));
    const content = text(body, 'note');
    const old = data.office.notes.rows.find(({ attachTo }) => attachTo === workout.id);
    if (old) old.content = content;
    else
      data.office.addNote({
        userID: workout.userID,
        authorID: user.id,
        content,
        type: 'workout',
        attachTo: workout.id,
      });
  },
};
