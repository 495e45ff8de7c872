import { defer, mergeMap, type Observable, type ObservableInput } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshCalendar } from '@/feature/calendar/actions';
import { toItemFailure } from '@/feature/calendar/itemFailure';
import { setNumberOfComments } from '@/feature/comments/actions';
import { showSummaryBodyStats } from '@/feature/summary/actions';
import type { ServiceRegistry } from '@/root/types';
import { bodyStat, storeBodyStatError } from './actions';
import type { BodyStatEntry, WeightGoal } from './model';

export const toStored = (entry: BodyStatEntry): Action[] => [
  bodyStat(entry),
  setNumberOfComments({ commentType: 'bodyStats', attachTo: entry.id, numberOfComments: entry.numberOfComments }),
];

/** Keeps an entry as the service has it. */
export const load = (
  { bodyStatsService }: Pick<ServiceRegistry, 'bodyStatsService'>,
  userID: number,
  id: number,
  instead: (error: unknown) => ObservableInput<Action> = (cause) =>
    toItemFailure(cause, (error) => storeBodyStatError(id, error)),
): Observable<Action> =>
  defer(() => bodyStatsService.getByID$(userID, id)).pipe(
    mergeMap(({ data: entry }) =>
      entry ? toStored(entry) : [storeBodyStatError(id, 'ENTRY_DELETED'), refreshCalendar()],
    ),
    orFail(instead),
  );

/** A weight that is the aim of a goal is celebrated. */
export const celebrate = (userID: number, goal: WeightGoal | null): Action[] =>
  goal?.achieved ? [showSummaryBodyStats({ ...goal, userID })] : [];
