import { answersOf } from './answers';
import { flag, listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';
import { workoutDefinition, type WorkoutDefinition } from './workoutRecord';

interface Definitions {
  workoutDef: WorkoutDefinition[];
}
const definitions = record<Definitions>({ workoutDef: listOf(workoutDefinition) });

const existence = record<{ isExist: boolean }>({ isExist: or(flag, false) });
interface Template {
  id: number;
  name: string;
  /** Empty when it has none. */
  type: string;
}
const templates = record<{ workouts: Template[]; total: number }>({
  workouts: listOf(record<Template>({ id: number, name: text, type: or<string>(text, '') })),
  total: or(number, 0),
});

/** Workouts as they were designed, and the business's templates. */
export function createWorkoutDefService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    get: (userId: number, ids: number[]) => data('/workoutDef/get', { userId, ids }, definitions),
    get$: (userId: number, ids: number[]) => answer$('/workoutDef/get', { userId, ids }, definitions),
    set$: (workoutDef: object) => answer$('/workoutDef/set', { workoutDef }),
    delete$: (workoutid: number) => answer$('/workoutDef/delete', { workoutid }),
    /** Refused with code 20 when the name exists, unless `forceType` says what to do then. */
    copy$: (
      workoutID: number | string,
      trainingPlanID: number | null,
      userID: number | null,
      name: string | null,
      tags: unknown[] = [],
      forceType: 'rename' | 'replace' | null = null,
      type = 'trainingPlan',
    ) => answer$('/workoutDef/copy', { workoutID, trainingPlanID, userID, name, tags, forceType, type }),
    isExist$: (name: string, trainingPlanID: number | null, userID: number | null, type = 'trainingPlan') =>
      answer$('/workoutDef/isWorkoutExist', { type, userID, trainingPlanID, name }, existence),
    getWorkoutList$: ({
      view,
      userID,
      start = 0,
      count = 50,
    }: {
      view: string;
      userID: number;
      start?: number;
      count?: number;
    }) => answer$('/workoutTemplate/getList', { view, userID, start, count }, templates),
  };
}
