import { defer, map, of, throwError, type Observable } from 'rxjs';
import type { DailyWorkout } from '@/api/workoutRecord';
import { toEntryError } from '@/base/effects/entryErrors';
import { orFail } from '@/base/effects/orFail';
import type { ServiceRegistry } from '@/root/types';

/**
 * Asked before a workout is saved or deleted: one that is still to do here may have been done since, on another device or
 * by somebody else. Then this gives it as it is now. Of one that was done before, the results were seen.
 */
export const doneSince = (
  { dailyWorkoutService }: Pick<ServiceRegistry, 'dailyWorkoutService'>,
  userID: number,
  { id, status }: Pick<DailyWorkout, 'id' | 'status'>,
): Observable<DailyWorkout | undefined> =>
  status === 'scheduled'
    ? defer(() => dailyWorkoutService.get(userID, [id])).pipe(
        map(({ dailyWorkouts: [now] }) => (now?.status === 'scheduled' ? undefined : now)),
        orFail((error) => (toEntryError(error) === 'ENTRY_DELETED' ? of(undefined) : throwError(() => error))),
      )
    : of(undefined);
