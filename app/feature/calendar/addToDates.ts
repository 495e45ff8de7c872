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
import { orFail } from '@/base/effects/orFail';
import type { Action, StateReader } from '@/base/effects/epic';
import { whileBusy } from '@/base/effects/whileBusy';
import type { RootState } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { showInfo } from '@/base/alerts/actions';
import { refreshCalendar, toggleIndicator } from './actions';

const LOADING = [toggleIndicator({ isLoading: true }), toggleIndicator({ isLoading: false })] as const;

/** The calendar of the open account shows that it is busy. What is given here tells its own failures. */
export const whileCalendarLoads = (store: StateReader<RootState>, work$: Observable<Action>) =>
  whileBusy(store, LOADING, () => work$);

/** To catch a failed request with. */
export const tellNotAdded = () => of(showInfo('', dialogs.errorAdd));

/** Adds to one day after the other. A day that fails is left out, and the user is told. */
export function addToDates(
  store: StateReader<RootState>,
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
  return whileCalendarLoads(store, concat(added$, end$));
}
