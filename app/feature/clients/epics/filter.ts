import { filter, merge, mergeMap, scan, startWith, withLatestFrom } from 'rxjs';
import * as User from '@/base/account/selectors';
import { ofAction } from '@/base/effects/epic';
import { appStateChanged } from '@/lifecycle/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import {
  applyClientTypeToClientList,
  applyFilterToClientList,
  initClientFilter,
  openClientFilter,
  refreshClientFilter,
  searchClientByName,
} from '../actions';
import {
  applyFilter,
  clearFilter,
  copyAppliedFilterToTempFilter,
  resetAppliedSearchAndFilter,
  updateFilterByType,
} from '../listActions';

/** What the trainer has done to the list since the app was opened. */
const UNTOUCHED = { hasTyped: false, hasChosen: false };

/** Opens the filter, and sets it anew for who has signed in or come back. */
export const clientFilterEpic: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(openClientFilter),
      mergeMap(() => [copyAppliedFilterToTempFilter(), navigateTo('ClientFilter')]),
    ),
    action$.pipe(
      ofAction(refreshClientFilter),
      // Whoever was choosing filters when the app ended, or was left, goes on.
      filter(() => !store.getState().nav.routes.some(({ routeName }) => routeName === 'ClientFilter')),
      withLatestFrom(
        action$.pipe(
          ofAction(appStateChanged, searchClientByName, applyFilterToClientList, applyClientTypeToClientList),
          scan((done, action) => {
            if (appStateChanged.match(action)) return UNTOUCHED;
            if (searchClientByName.match(action)) return { ...done, hasTyped: action.payload.name !== '' };
            return { ...done, hasChosen: true };
          }, UNTOUCHED),
          startWith(UNTOUCHED),
        ),
      ),
      // The refresh waits for the service. A filter or a search of the meantime stays.
      filter(([, { hasChosen }]) => !hasChosen),
      mergeMap(([, { hasTyped }]) => [
        ...(hasTyped ? [clearFilter(), applyFilter()] : [resetAppliedSearchAndFilter()]),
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
