import type { StateReader } from '@/base/effects/epic';
import type { RootState } from '@/root/types';

/** Tells later whether the screen that is on top now still is. Who has gone on by then must not be taken back. */
export function watchTop(store: StateReader<Pick<RootState, 'nav'>>): () => boolean {
  const keyOfTop = () => store.getState().nav.routes.at(-1)?.key;
  const key = keyOfTop();
  return () => keyOfTop() === key;
}
