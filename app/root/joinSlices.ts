import { layOver, purged } from '@/core/persistence';
import { largeStorage } from '@/platform/largeStorage';
import type { AppStore } from './createAppStore';
import { combineSlices, toPersistConfigs } from './slice';
import { buildRootReducer, slices } from './slices';

/** Adds the slices that the first drawing did not wait for, as if they had been there from the beginning. */
export function joinSlices({ store, persistor, missed }: AppStore): Promise<void> {
  const reducer = combineSlices(slices);
  return persistor.restoreLate(toPersistConfigs(slices, largeStorage), (restored) => {
    const stored = layOver(reducer(undefined, { type: 'JOIN' }), restored);
    const late = missed.reduce((state, action) => reducer(purged.match(action) ? undefined : state, action), stored);
    // In one step, so that no screen and no write meets a slice half there.
    store.replaceReducer((state) => ({ ...state, ...late }) as typeof late);
    store.replaceReducer(persistor.wrap(buildRootReducer()));
    return stored;
  });
}
