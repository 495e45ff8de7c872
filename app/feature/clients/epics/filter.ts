import { merge, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { ofAction } from '@/base/effects/epic';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { initClientFilter, openClientFilter, refreshClientFilter } from '../actions';
import {
  applyFilter,
  copyAppliedFilterToTempFilter,
  resetAppliedSearchAndFilter,
  updateFilterByType,
} from '../listActions';

/** Opens the filter, and sets it anew for who has signed in or come back. */
export const clientFilterEpic: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(openClientFilter),
      mergeMap(() => [copyAppliedFilterToTempFilter(), navigateTo('ClientFilter')]),
    ),
    action$.pipe(
      ofAction(refreshClientFilter),
      mergeMap(() => [
        resetAppliedSearchAndFilter(),
        ...(User.isTrainer(store.getState()) ? [initClientFilter()] : []),
      ]),
    ),
    action$.pipe(
      ofAction(initClientFilter),
      // Also inside a client's account this is about the trainer.
      mergeMap(() =>
        User.own.hasPrivilegeSharedTrainer(store.getState())
          ? [updateFilterByType('trainer', User.signedInId(store.getState())), applyFilter()]
          : [],
      ),
    ),
  );
