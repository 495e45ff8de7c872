import { filter, map, merge, mergeMap } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic, RootState } from '@/root/types';
import * as User from '@/base/account/selectors';
import {
  finishWorkflow,
  updateWorkflowRoute,
  updateWorkflowState,
  workflowClear,
  workflowRoute,
  workflowState,
} from './actions';
import { Workflow } from './selectors';

/** Work on a screen below the one on top goes on: whoever closes the one on top does not end it. */
function isCovered(state: RootState): boolean {
  const own = Workflow.routeState(state)?.routes.at(-1)?.key;
  return state.nav.routes.slice(0, -1).some(({ key }) => key === own);
}

export const workflowEpic: AppEpic = (action$, store) => {
  const ownId = () => User.signedInId(store.getState());
  return merge(
    action$.pipe(
      ofAction(updateWorkflowState),
      map(({ payload: { state, key = ownId() } }) => workflowState(key, state)),
    ),
    action$.pipe(
      ofAction(updateWorkflowRoute),
      mergeMap(({ payload: { upTo } }) => {
        const { nav } = store.getState();
        if (upTo === null) return [workflowRoute(ownId(), nav)];
        const index = nav.routes.findIndex(({ key }) => key === upTo);
        return index === -1 ? [] : [workflowRoute(ownId(), { ...nav, index, routes: nav.routes.slice(0, index + 1) })];
      }),
    ),
    action$.pipe(
      ofAction(finishWorkflow),
      filter(() => !isCovered(store.getState())),
      mergeMap(({ payload: { key = ownId() } }) => [workflowClear(key), workflowClear(ownId())]),
    ),
  );
};
