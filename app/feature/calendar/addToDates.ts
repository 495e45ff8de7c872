import {
  concat,
  concatMap,
  defer,
  EMPTY,
  endWith,
  from,
  ignoreElements,
  mergeMap,
  of,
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

/** To catch a failed request with. */
export const tellNotAdded = () => of(showInfo('', dialogs.errorAdd));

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
    if (failures > 0) return concat(tellNotAdded(), of(refreshCalendar()));
    confirm?.();
    return of(refreshCalendar());
  });
  return whileCalendarLoads(userID, concat(added$, end$));
}
