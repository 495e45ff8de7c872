import { concat, defer, of, type Observable } from 'rxjs';
import type { RootState } from '@/root/types';
import type { Action, StateReader } from './epic';
import { forShownUser } from './forShownUser';
import { orFail } from './orFail';

/**
 * Works for the open account, and says before and after it that this takes a while: the end comes however the work ends.
 * Once another account is open nothing more is told, not even the end. So a slice puts its flag out with
 * `saveSessionUser`, and what is told later belongs to the new account.
 */
export const whileBusy = (
  store: StateReader<RootState>,
  [begun, ended]: readonly [Action, Action],
  work: (userID: number) => Observable<Action>,
): Observable<Action> =>
  forShownUser(store, (userID) => concat(of(begun), defer(() => work(userID)).pipe(orFail()), of(ended)));
