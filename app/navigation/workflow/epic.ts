import { map, merge, mergeMap } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import {
  finishWorkflow,
  updateWorkflowRoute,
  updateWorkflowState,
  workflowClear,
  workflowRoute,
  workflowState,
} from './actions';

export const workflowEpic: AppEpic = (action$, store) => {
  const ownId = () => User.signedInId(store.getState());
  return merge(
    action$.pipe(
      ofAction(updateWorkflowState),
      map(({ payload: { state, key = ownId() } }) => workflowState(key, state)),
    ),
    action$.pipe(
      ofAction(updateWorkflowRoute),
      map(() => workflowRoute(ownId(), store.getState().nav)),
    ),
    action$.pipe(
      ofAction(finishWorkflow),
      mergeMap(({ payload: { key = ownId() } }) => [workflowClear(key), workflowClear(ownId())]),
    ),
  );
};
