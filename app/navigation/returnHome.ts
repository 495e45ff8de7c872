import * as User from '@/base/account/selectors';
import type { Action } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import { backTo, popToTop } from './actions';
import type { RouteName } from './model';
import { Workflow } from './workflow/selectors';

/**
 * From what was saved or deleted to where the client's plans are: the main screen inside the client's account; for another
 * client the goals that were opened, or else the screen from which the trainer came to that client. What is half entered on
 * the way there stays open.
 */
export function returnHome(state: RootState): Action {
  const { routes } = state.nav;
  const clientID = routes.at(-1)?.params?.clientID;
  const isOfOther = clientID !== undefined && clientID !== User.openAccountId(state);
  const homes: RouteName[] = isOfOther ? ['AllGoals'] : ['SessionMain', 'AllGoals'];
  const isOpen = (name: RouteName) =>
    routes.some(({ routeName, params }) => routeName === name && (!isOfOther || params?.clientID === clientID));
  const before = isOfOther ? routes[routes.findIndex(({ params }) => params?.clientID === clientID) - 1] : undefined;
  const home = homes.find(isOpen) ?? before?.routeName;
  const held = Workflow.screens(state) ?? {};
  const below = routes.slice(routes.findLastIndex(({ routeName }) => routeName === home) + 1, -1);
  const begun = below.findLast(({ key, routeName }) => key in held && routeName !== routes.at(-1)?.routeName);
  const target = begun?.routeName ?? home;
  return target ? backTo(target) : popToTop();
}
