import { concatMap, defer, map, of, throwError, type Observable } from 'rxjs';
import type { DailyWorkout } from '@/api/workoutRecord';
import { toEntryError } from '@/base/effects/entryErrors';
import { orFail } from '@/base/effects/orFail';
import type { ServiceRegistry } from '@/root/types';

type Services = Pick<ServiceRegistry, 'dailyWorkoutService' | 'trainingPlanService'>;
type Asked = Pick<DailyWorkout, 'id'> & Partial<DailyWorkout>;

/** Undefined: it is gone. */
const load = ({ dailyWorkoutService }: Services, userID: number, id: number): Observable<DailyWorkout | undefined> =>
  defer(() => dailyWorkoutService.get(userID, [id])).pipe(
    map(({ dailyWorkouts: [now] }) => now),
    orFail((error) => (toEntryError(error) === 'ENTRY_DELETED' ? of(undefined) : throwError(() => error))),
  );

/** Once it is done, a workout of a master program can stand on its day under another id. */
const loadCopy = (
  services: Services,
  userID: number,
  { workoutID = 0, date, fromProgram = true }: Asked,
): Observable<DailyWorkout | undefined> =>
  fromProgram && workoutID > 0
    ? services.trainingPlanService.getDailyWorkoutList$(userID, workoutID).pipe(
        map(({ data }) => data.dailyWorkouts.find((other) => other.date === date)),
        // Its plan may be gone, too.
        orFail(() => of(undefined)),
        concatMap((copy) => (copy ? load(services, userID, copy.id) : of(undefined))),
      )
    : of(undefined);

/**
 * Asked before a workout is saved or deleted: since it was loaded it may have been done, or its results corrected, on
 * another device or by somebody else. Then this gives it as it is now.
 */
export const doneSince = (services: Services, userID: number, workout: Asked): Observable<DailyWorkout | undefined> =>
  load(services, userID, workout.id).pipe(
    concatMap((now) => (now ? of(now) : loadCopy(services, userID, workout))),
    map((now) => (now?.status === 'scheduled' ? undefined : now)),
  );
