import { answersOf } from './answers';
import type { BestStatsRecord } from '@/feature/summary/model';
import { listOf, number, or, orNull, record, text, withId } from './forms';
import type { RequestService } from './requestService';
import { libraryExercise, type ExerciseStat, type LibraryExercise } from './workoutRecord';

interface StatsQuery {
  userID: number;
  exerciseID: number;
  unitWeight?: string;
  unitDistance?: string;
}
/** What was done in an exercise on one day. */
export interface PastResult {
  date: string;
  workoutName?: string;
  /** One for each set or round; of a cardio exercise one alone. */
  stats: ExerciseStat[];
}
interface PastStats {
  pastStats: PastResult[];
}
const result = record<PastResult>({
  date: text,
  stats: or(listOf(record<ExerciseStat>({ id: or(number, 0), setID: or(number, 0) })), []),
});
const past = record<PastStats>({ pastStats: listOf(result) });

const best = record<{ bestStats: BestStatsRecord | null }>({
  bestStats: or(orNull(record<BestStatsRecord>({})), null),
});
const found = record<{ exercises: LibraryExercise[]; total: number }>({
  exercises: listOf(libraryExercise),
  total: or(number, 0),
});

/** The exercise library. Its lists count from 1. */
export function createExerciseService(request: RequestService) {
  const { answer$, data, data$ } = answersOf(request);
  const ownUnits = () => {
    const { unitWeight, unitDistance } = request.units();
    return { unitWeight, unitDistance };
  };
  return {
    getBestStats: ({ userID, exerciseID, unitWeight, unitDistance }: StatsQuery) =>
      data('/exercise/getBestStats', { userID, exerciseID, unitWeight, unitDistance }, best),
    getBestStats$: (userID: number, exerciseID: number) =>
      answer$('/exercise/getBestStats', { userID, exerciseID, ...ownUnits() }, best),
    getPastStats: ({
      userID,
      exerciseID,
      start = 1,
      count = 30,
      unitWeight,
      unitDistance,
    }: StatsQuery & { start?: number; count?: number }) =>
      data('/exercise/getPastStats', { userID, exerciseID, start, count, unitWeight, unitDistance }, past),
    getPastStats$: (userID: number, exerciseID: number, start = 1, count = 30) =>
      answer$('/exercise/getPastStats', { userID, exerciseID, start, count, ...ownUnits() }, past),
    get$: (id: number) => answer$('/exercise/get', { id }, libraryExercise),
    search$: ({
      phrase = '',
      filters = {},
      sortBy = '',
      start = 1,
      count = 50,
    }: {
      phrase?: string;
      filters?: object;
      sortBy?: string;
      start?: number;
      count?: number;
    }) => answer$('/exercise/search', { phrase, filters, start, count, sortBy }, found),
    add$: ({
      name,
      description,
      recordType,
      tags,
    }: {
      name: string;
      description?: string;
      recordType: string;
      tags?: unknown[];
    }) => data$('/exercise/add', { name, description, recordType, tags }, withId),
    set$: (exercise: object) => data$('/exercise/set', exercise),
    delete$: (id: number) => data$('/exercise/delete', { id }),
  };
}
