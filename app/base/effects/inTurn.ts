import { concatMap, EMPTY, map, type Observable, type OperatorFunction } from 'rxjs';
import * as User from '@/base/account/selectors';
import type { RootState } from '@/root/types';
import type { StateReader } from './epic';

/**
 * One after the other, so that each change starts from what the one before has saved. What still waits when the user
 * leaves is not done in the next one's name.
 */
export const inTurn =
  <Value, Result>(
    store: StateReader<RootState>,
    work: (value: Value) => Observable<Result>,
  ): OperatorFunction<Value, Result> =>
  (value$) =>
    value$.pipe(
      map((value) => ({ value, userId: User.signedInId(store.getState()) })),
      concatMap(({ value, userId }) => (User.signedInId(store.getState()) === userId ? work(value) : EMPTY)),
    );
