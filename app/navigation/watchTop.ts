import type { StateReader } from '@/base/effects/epic';
import type { RootState } from '@/root/types';
import type { RouteName } from './model';

/**
 * For whatever closes or changes a screen once an answer is there: called before the request, it tells afterwards whether
 * the screen that was on top still is. The same screen, opened anew for another item, is not. With names it must also be
 * one of these.
 */
export function watchTop(store: StateReader<Pick<RootState, 'nav'>>, ...names: RouteName[]): () => boolean {
  const top = () => store.getState().nav.routes.at(-1);
  const then = top();
  const isMeant = names.length === 0 || (then !== undefined && names.includes(then.routeName));
  return () => isMeant && top()?.key === then?.key && top()?.opening === then?.opening;
}
