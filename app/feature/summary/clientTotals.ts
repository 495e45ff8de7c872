import { defer, mergeMap, type Observable } from 'rxjs';
import { storeClientSummary } from '@/base/account/actions';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { units } from '@/base/settings/units';
import { noOp } from '@/core/actions';
import { clientSummary } from './clientTotalsActions';
import type { RootState, ServiceRegistry } from '@/root/types';

export const busyTotals = (clientID: number) => `totals ${clientID}`;

/** Loads the client's totals, then does what needs them; or what remains to do without them. */
export const getClientSummaryObservable = (
  state: RootState,
  { userService }: Pick<ServiceRegistry, 'userService'>,
  client: number,
  withTotals: Action[] = [],
  without: Action[] = [],
): Observable<Action> =>
  whileBusy(
    busyTotals(client),
    defer(() => userService.getClientSummary$(client, units(state).unitWeight)).pipe(
      mergeMap(({ data }) => [
        clientSummary(client, data),
        ...withTotals,
        User.isTrainer(state) ? noOp() : storeClientSummary(client, data),
      ]),
      orFail(() => without),
    ),
  );
