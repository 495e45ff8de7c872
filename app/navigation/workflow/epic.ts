import { filter, map, merge, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { ofAction, type Action } from '@/base/effects/epic';
import type { AppEpic, RootState } from '@/root/types';
import { updateWorkflowRoute, updateWorkflowState, workflowClear, workflowRoute, workflowState } from './actions';
import { Workflow } from './selectors';

const isOpen = ({ nav }: RootState, screen: string) => nav.routes.some(({ key }) => key === screen);

/** The stored stack follows the shown one, as far as there is work on it. */
function follow(state: RootState): Action[] {
  const { nav } = state;
  // An earlier version stored a stack alone: then nobody holds anything.
  const screens = Workflow.screens(state) ?? (Workflow.routeState(state) && {});
  // Stored work waits until the first screen is chosen.
  if (!screens || nav.routes[0]?.routeName === 'SplashScreen') return [];
  const top = nav.routes.findLastIndex(({ key }) => key in screens);
  if (top === -1) {
    const [id, common] = [User.signedInId(state), Workflow.state(state)];
    return [workflowClear(id), ...(common ? [workflowState(id, common)] : [])];
  }
  const routes = nav.routes.slice(0, top + 1);
  const stored = Workflow.routeState(state)?.routes;
  const isStored = stored?.length === routes.length && routes.every((route, i) => route === stored[i]);
  return isStored
    ? []
    : [workflowRoute(User.signedInId(state), { ...nav, index: top, routes, isTransitioning: false })];
}

export const workflowEpic: AppEpic = (action$, store) => {
  const ownId = () => User.signedInId(store.getState());
  return merge(
    action$.pipe(
      ofAction(updateWorkflowState),
      // A form changes once more while it slides away.
      filter(({ payload: { screen } }) => screen === undefined || isOpen(store.getState(), screen)),
      map(({ payload: { state, screen } }) => workflowState(ownId(), state, screen)),
    ),
    action$.pipe(
      ofAction(updateWorkflowRoute),
      map(({ payload: { screen, hasWork } }) => workflowState(ownId(), { comesBack: hasWork || undefined }, screen)),
    ),
    action$.pipe(mergeMap(() => follow(store.getState()))),
  );
};
