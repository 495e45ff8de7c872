import { concat, defer, mergeMap, of, type Observable } from 'rxjs';
import { storeClientSummary } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { units } from '@/base/settings/units';
import { noOp } from '@/core/actions';
import { clientSummary, setClientSummaryProgress } from './clientTotalsActions';
import type { RootState, ServiceRegistry } from '@/root/types';

/** Loads the client's totals, then does what needs them; or what remains to do without them. */
export const getClientSummaryObservable = (
  state: RootState,
  { userService }: Pick<ServiceRegistry, 'userService'>,
  withTotals: Action[] = [],
  without: Action[] = [],
): Observable<Action> => {
  const client = User.getClientContext(state);
  return concat(
    of(setClientSummaryProgress(true)),
    defer(() => userService.getClientSummary$(client, units(state).unitWeight)).pipe(
      mergeMap(({ data }) => [
        clientSummary(data),
        ...withTotals,
        User.isTrainer(state) ? noOp() : storeClientSummary(client, data),
      ]),
      orFail(() => without),
    ),
    of(setClientSummaryProgress(false)),
  );
};
