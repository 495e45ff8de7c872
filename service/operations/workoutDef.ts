import type { Operations } from '../call';
import { NO_TRACKING_STATS, type PlacedExercise, type WorkoutDef } from '../data/workouts';
import { number, numbers, page, record, records, Refusal, text, texts, type Body } from '../fields';

/** A workout as the builder sends it; a partial one keeps what it doesn't name. */
export function readWorkout(sent: Body, old?: WorkoutDef) {
  return {
    name: text(sent, 'name', old?.name),
    type: text(sent, 'type', old?.type ?? 'workoutRegular'),
    instructions: text(sent, 'instructions', old?.instructions ?? ''),
    rounds: number(sent, 'rounds', old?.rounds ?? 1),
    exercises: (records(sent, 'exercises', null) as unknown as PlacedExercise[] | null) ?? old?.exercises ?? [],
    trackingStats: record(sent, 'trackingStats', old?.trackingStats ?? NO_TRACKING_STATS),
    tags: old?.tags ?? [],
  };
}

const sameName = (workouts: WorkoutDef[], name: string, planID: number | null) =>
  workouts.find(
    (workout) => workout.trainingPlanID === planID && workout.name.toLowerCase() === name.trim().toLowerCase(),
  );

export const workoutDefOperations: Operations = {
  'workoutDef/get': ({ data, body }) => ({
    workoutDef: numbers(body, 'ids').map((id) => data.training.workouts.get(id)),
  }),
  'workoutDef/set': ({ data, body }) => {
    const sent = record(body, 'workoutDef');
    const { workouts } = data.training;
    const workout = workouts.get(number(sent, 'id'));
    const changed = readWorkout(sent, workout);
    const twin = sameName(workouts.rows, changed.name, workout.trainingPlanID);
    if (twin && twin.id !== workout.id) throw new Refusal(409, 'A workout of this name exists already', 20);
    data.training.follow(workout, changed);
    Object.assign(workout, changed);
    return { id: workout.id };
  },
  'workoutDef/delete': ({ data, body }) => data.training.workouts.remove(number(body, 'workoutid')),

  /** A taken name is code 20; the app then sends "replace" or "rename". Video workouts (1221) are never replaced. */
  'workoutDef/copy': ({ data, body }) => {
    const { workouts } = data.training;
    const source = workouts.get(number(body, 'workoutID'));
    const trainingPlanID = number(body, 'trainingPlanID', null);
    let name = text(body, 'name', null) ?? source.name;
    const forceType = text(body, 'forceType', null);
    const twin = sameName(workouts.rows, name, trainingPlanID);
    if (twin?.type === 'workoutVideo' && forceType !== 'rename')
      throw new Refusal(409, 'A video workout of this name exists already', 1221);
    if (twin && forceType === null) throw new Refusal(409, 'A workout of this name exists already', 20);
    if (twin && forceType === 'replace') {
      data.training.follow(twin, { ...readWorkout({ name }, source), media: source.media });
      workouts.remove(twin.id);
    }
    if (forceType === 'rename')
      for (let copy = 2; sameName(workouts.rows, name, trainingPlanID); copy++) name = `${source.name} (${copy})`;
    texts(body, 'tags', []);
    const userID = number(body, 'userID', source.userID);
    // What takes the place of another workout takes over its days.
    const id = forceType === 'replace' ? twin?.id : 0;
    const added = workouts.add({
      ...structuredClone(source),
      id: id ?? 0,
      name,
      trainingPlanID,
      userID,
      library: null,
    });
    return { id: added.id };
  },
  'workoutDef/isWorkoutExist': ({ data, body }) => ({
    isExist:
      sameName(data.training.workouts.rows, text(body, 'name'), number(body, 'trainingPlanID', null)) !== undefined,
  }),

  'workoutTemplate/getList': ({ data, body }) => {
    const view = text(body, 'view');
    const found = data.training.workouts.rows.filter(({ library }) => library === view);
    return { workouts: page(found, body), total: found.length };
  },
};
