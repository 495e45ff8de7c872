import type { Call, Operations } from '../call';
import { bestOf, brokenRecord, countBests, milestoneOf } from '../data/bestStats';
import { NO_RESULTS, type CardioEntry } from '../data/cardio';
import { nameOf } from '../data/training';
import { day, number, record, workoutStatus } from '../fields';
import { addComments, celebrate, convertBest, keepRecord, resultsOf } from '../results';
import { fromUnit, toUnitFor } from '../units';

function cardioRow({ data, units }: Call, { distance, speed, ...entry }: CardioEntry) {
  const convert = toUnitFor(entry.exerciseID);
  const inUnit = (value: number | null) => (value === null ? null : convert(value, units.unitDistance));
  return {
    ...entry,
    name: data.exercises.find(entry.exerciseID)?.name ?? '',
    distance: inUnit(distance),
    speed: inUnit(speed),
    unitDistance: units.unitDistance,
    numberOfComments: data.community.countComments(entry.id),
  };
}

/** What a save names; an emptied result is sent as null or as no text. */
function readChanges({ body, units }: Call): Partial<CardioEntry> {
  const changes: Partial<CardioEntry> = {};
  for (const name of ['time', 'distance', 'speed', 'level', 'calories'] as const) {
    if (body[name] === undefined) continue;
    const value = body[name] === '' ? null : number(body, name, null);
    const isDistance = name === 'distance' || name === 'speed';
    changes[name] = value !== null && isDistance ? fromUnit(value, units.unitDistance) : value;
  }
  if (body.status !== undefined) changes.status = workoutStatus(body, 'status');
  if (body.targetDetail !== undefined) changes.targetDetail = record(body, 'targetDetail', null);
  if (body.date !== undefined) changes.date = day(body, 'date');
  return changes;
}

export const dailyCardioOperations: Operations = {
  'dailyCardio/add': (call) => {
    const { data, body, user } = call;
    const { id } = data.cardio.add({
      userID: number(body, 'userID'),
      exerciseID: data.exercises.get(number(body, 'exerciseID')).id,
      date: day(body, 'date'),
      status: 'scheduled',
      targetDetail: record(body, 'targetDetail', null),
      fromProgram: false,
      createdBy: nameOf(user),
      ...NO_RESULTS,
    });
    return { id };
  },
  'dailyCardio/get': (call) => cardioRow(call, call.data.cardio.get(number(call.body, 'id'))),
  'dailyCardio/delete': ({ data, body }) => {
    data.cardio.remove(number(body, 'id'));
    return { code: 0 };
  },
  'dailyCardio/set': (call) => {
    const { data, body, units } = call;
    const entry = data.cardio.get(number(body, 'id'));
    const { userID, exerciseID } = entry;
    const recordType = data.exercises.get(exerciseID).recordType;
    const best = () =>
      bestOf(
        resultsOf(data, userID, exerciseID).map(({ stats }) => stats),
        recordType,
      );

    const before = best();
    const wasDone = entry.status !== 'scheduled';
    Object.assign(entry, readChanges(call));
    if (entry.status === 'scheduled') return { code: 0, id: entry.id };

    addComments(call, entry.id, body, wasDone);
    const { id, date, time, distance } = entry;
    const name = data.exercises.get(exerciseID).name;
    const broken = Object.keys(before).length > 0 ? brokenRecord(before, best()) : null;
    const done = data.cardio.rows.filter((row) => row.userID === userID && row.status !== 'scheduled').length;
    const milestoneCardio = wasDone ? null : milestoneOf(done);
    if (!wasDone) {
      const details = {
        dailyWorkout: { id, name, date },
        personalBests: countBests(broken),
        distance,
        time,
        exerciseID,
      };
      celebrate(data, userID, 'activityCardio', details, milestoneCardio);
    }
    const newRecord = broken && {
      dailyExerciseID: id,
      exerciseID,
      name,
      recordType,
      bestStats: broken,
    };
    if (!newRecord) return { code: 0, id, milestoneCardio };
    keepRecord(data, { userID, itemDate: date }, newRecord);
    return {
      code: 0,
      id,
      milestoneCardio,
      brokenRecord: { ...newRecord, bestStats: convertBest(units, broken, exerciseID) },
    };
  },
};
