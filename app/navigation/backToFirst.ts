import type { RootState } from '@/root/types';
import { backTo, popToTop } from './actions';
import type { RouteName } from './model';

/** Back to the first of these screens that is open. When none is, to the one at the bottom of the stack. */
export function backToFirst({ nav }: Pick<RootState, 'nav'>, ...names: RouteName[]) {
  const open = names.find((name) => nav.routes.some(({ routeName }) => routeName === name));
  return open ? backTo(open) : popToTop();
}
