import type { Action } from '@/base/effects/epic';
import { navigateBack, backTo } from '@/navigation/actions';
import { returnHome } from '@/navigation/returnHome';
import type { RootState } from '@/root/types';

/** From a saved goal to where its tile is: the menu through which it was added closes, too. */
export function leaveEditor(state: RootState): Action {
  const below = state.nav.routes.slice(-3, -1).map(({ routeName }) => routeName);
  if (below.includes('AllGoals')) return backTo('AllGoals');
  return below.includes('AddGoal') ? returnHome(state) : navigateBack();
}
