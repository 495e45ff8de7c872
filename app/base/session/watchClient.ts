import { distinctUntilChanged, filter, map, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import type { Action, StateReader } from '@/base/effects/epic';
import { appRehydrateFinished } from '@/core/actions';
import { NAVIGATION_PREFIX } from '@/navigation/actions';
import type { RootState } from '@/root/types';

/** Tells for which client a trainer opened what is on the screen, whenever that changes. */
export const watchClient = (action$: Observable<Action>, store: StateReader<RootState>): Observable<number | null> =>
  action$.pipe(
    filter((action) => action.type.startsWith(NAVIGATION_PREFIX) || appRehydrateFinished.match(action)),
    map(() => User.clientInView(store.getState())),
    distinctUntilChanged(),
  );
