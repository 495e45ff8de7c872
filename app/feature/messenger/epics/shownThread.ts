import type { StateReader } from '@/base/effects/epic';
import type { RootState } from '@/root/types';

/**
 * Tells afterwards whether the same thread is still on screen. To be asked before a request that fills it: its answer
 * must not change another one.
 */
export function watchThread(store: StateReader<RootState>): () => boolean {
  const { visit } = store.getState().messenger;
  return () => store.getState().messenger.visit === visit;
}
