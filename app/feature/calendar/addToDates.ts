import { concat, concatMap, defer, EMPTY, from, ignoreElements, of, type Observable, type ObservableInput } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import type { Action } from '@/base/effects/epic';
import { dialogs } from '@/ui/texts/dialogs';
import { showInfo } from '@/base/alerts/actions';
import { refreshCalendar, toggleIndicator } from './actions';

/** The calendar shows that it is busy. What is given here must end its own failures. */
export const whileCalendarLoads = startWithEndWith(
  toggleIndicator({ isLoading: true }),
  toggleIndicator({ isLoading: false }),
);

/** To catch a failed request with. */
export const tellNotAdded = () => of(showInfo('', dialogs.errorAdd));

/** Adds to one day after the other. A day that fails is left out, and the user is told. */
export function addToDates(
  dates: readonly string[],
  add: (date: string) => ObservableInput<unknown>,
  confirm?: () => void,
): Observable<Action> {
  let failures = 0;
  const added$ = from(dates).pipe(
    concatMap((date) =>
      defer(() => add(date)).pipe(
        ignoreElements(),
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
  return whileCalendarLoads(concat(added$, end$));
}
