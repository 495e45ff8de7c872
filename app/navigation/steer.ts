import { defer, Observable } from 'rxjs';
import type { Action, StateReader } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import { NAVIGATION_PREFIX } from './actions';
import { watchTop } from './watchTop';

/**
 * For a request whose answer opens or closes screens: it does so only while the person is still where they asked. All
 * else that the answer brings is kept. `openers` are further actions that lead to a screen, by effects of their own.
 */
export const steer = (
  store: StateReader<Pick<RootState, 'nav'>>,
  work$: Observable<Action>,
  ...openers: { type: string }[]
): Observable<Action> =>
  defer(() => {
    let isStillThere = watchTop(store);
    const isSteering = ({ type }: Action) =>
      type.startsWith(NAVIGATION_PREFIX) || openers.some((opener) => opener.type === type);
    return new Observable<Action>((out) =>
      work$.subscribe({
        next(action) {
          if (!isSteering(action)) return out.next(action);
          if (!isStillThere()) return;
          out.next(action);
          // Its own steps may follow each other.
          isStillThere = watchTop(store);
        },
        error: (error) => out.error(error),
        complete: () => out.complete(),
      }),
    );
  });
