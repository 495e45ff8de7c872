import type { StateReader } from '@/base/effects/epic';
import type { RootState } from '@/root/types';

/**
 * For whatever closes or changes a screen once an answer is there: called before the request, it tells afterwards whether
 * the screen that was on top still is. The same screen, opened anew for another item, is not.
 */
export function watchTop(store: StateReader<Pick<RootState, 'nav'>>): () => boolean {
  const top = () => {
    const route = store.getState().nav.routes.at(-1);
    return `${route?.key} ${route?.opening}`;
  };
  const then = top();
  return () => top() === then;
}
