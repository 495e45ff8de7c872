import { defer, takeWhile, type Observable } from 'rxjs';
import type { StateReader } from './epic';
import type { RootState } from '@/root/types';
import * as User from '@/base/account/selectors';

/**
 * Asks for data of the user whose account is shown. Once it is another one's, an answer counts no more: it would show
 * under the wrong name.
 */
export const forShownUser = <Result>(
  store: StateReader<RootState>,
  ask: (userID: number) => Observable<Result>,
): Observable<Result> =>
  defer(() => {
    const shown = User.openAccountId(store.getState());
    return ask(shown).pipe(takeWhile(() => User.openAccountId(store.getState()) === shown));
  });
