import { Observable, Subject } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { showBusy } from './actions';

/** Work that is given up, as when somebody asks anew, can no longer say so in its own stream. */
const givenUp$ = new Subject<Action>();
export const busyEpic: AppEpic = () => givenUp$;
export const tellGivenUp = (action: Action): void => givenUp$.next(action);

let count = 0;

/**
 * Says that something is being waited for until the work ends, fails or is given up. `what` names the thing itself, with
 * its id and its owner's where there are several, such as "habit 12": the end of one puts out no other's indicator.
 * Screens ask `useIsBusy`.
 */
export const whileBusy = (what: string, work$: Observable<Action>): Observable<Action> =>
  new Observable((out) => {
    const work = ++count;
    let isUnderWay = true;
    const end = (tell: (action: Action) => void) => {
      if (isUnderWay) tell(showBusy(what, work, false));
      isUnderWay = false;
    };
    out.next(showBusy(what, work, true));
    out.add(() => end(tellGivenUp));
    out.add(
      work$.subscribe({
        next: (action) => out.next(action),
        error(error) {
          end((action) => out.next(action));
          out.error(error);
        },
        complete() {
          end((action) => out.next(action));
          out.complete();
        },
      }),
    );
  });
