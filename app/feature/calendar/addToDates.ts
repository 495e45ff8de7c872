import {
  concat,
  concatMap,
  defer,
  EMPTY,
  endWith,
  from,
  ignoreElements,
  mergeMap,
  type Observable,
  type ObservableInput,
} from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { orFail } from '@/base/effects/orFail';
import type { Action } from '@/base/effects/epic';
import { dialogs } from '@/ui/texts/dialogs';
import { showInfo } from '@/base/alerts/actions';
import { refreshCalendar } from './actions';
import { busyCalendar } from './model';

/** The calendar of this account shows that it is busy. */
export const whileCalendarLoads = (userID: number, work$: Observable<Action>) => whileBusy(busyCalendar(userID), work$);

/** To catch a failed request with. What was added although the answer got lost shows, and is not added twice. */
export const tellNotAdded = () => [showInfo('', dialogs.errorAdd), refreshCalendar()];

/** Adds to one day after the other. A day that fails is left out, and the user is told. */
export function addToDates(
  userID: number,
  dates: readonly string[],
  add: (date: string) => ObservableInput<unknown>,
  confirm?: () => void,
  /** What follows for a day that was added to. */
  added: (date: string) => Observable<Action> = () => EMPTY,
): Observable<Action> {
  let failures = 0;
  const added$ = from(dates).pipe(
    concatMap((date) =>
      defer(() => add(date)).pipe(
        ignoreElements(),
        endWith(date),
        mergeMap(added),
        orFail(() => {
          failures += 1;
          return EMPTY;
        }),
      ),
    ),
  );
  const end$ = defer(() => {
    if (failures > 0) return tellNotAdded();
    confirm?.();
    return [refreshCalendar()];
  });
  return whileCalendarLoads(userID, concat(added$, end$));
}
