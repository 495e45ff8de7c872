import { createAction } from '@reduxjs/toolkit';
import type { Reducer, Store } from 'redux';
import { appRehydrateFinished } from './actions';
import type { Action } from '@/base/effects/epic';

/** Where items are kept. It answers at once, on phones and in browsers. */
export interface ItemStore {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}

/** A slice as it is stored: its members and the version that wrote them. */
export type Members = { _persist?: { version: number } } & Record<string, unknown>;

/** How one slice is kept over a restart. */
export interface PersistConfig {
  key: string;
  version: number;
  storage: ItemStore;
  /** The only members to store. */
  whitelist?: readonly string[] | undefined;
  /** Members to leave out. */
  blacklist?: readonly string[] | undefined;
  /** Applied to each member before it is stored. */
  transforms?: ((value: unknown, memberName: string) => unknown)[] | undefined;
  /** Also asked when nothing is stored. */
  migrate?: (stored: Members | undefined, version: number) => Promise<Members | undefined>;
}

interface Options {
  configs: PersistConfig[];
  prefix: string;
  report: (message: string, error: unknown) => void;
}

/** Changes are gathered for this long before they are written, in milliseconds. */
const DELAY = 1000;

const rehydrate = createAction<Record<string, Members>>('persist/REHYDRATE');
/** Every slice begins anew, whatever it keeps at sign-out. */
export const purged = createAction('persist/PURGE');

function toItem(slice: Members, { version, whitelist, blacklist = [], transforms = [] }: PersistConfig): string {
  const members = Object.entries(slice)
    .filter(([name]) => (whitelist ? whitelist.includes(name) : !blacklist.includes(name)))
    .map(([name, value]) => [name, transforms.reduce((result, transform) => transform(result, name), value)]);
  return JSON.stringify({ ...Object.fromEntries(members), _persist: { version } });
}

/** Keeps each slice as one item, and writes only those that changed. */
export function createPersistence({ configs, prefix, report }: Options) {
  const written: Record<string, unknown> = {};
  const waiting = new Set<PersistConfig>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let store: Store<Record<string, unknown>>;

  const write = (config: PersistConfig) => {
    waiting.delete(config);
    try {
      config.storage.set(prefix + config.key, toItem(store.getState()[config.key] as Members, config));
    } catch (error) {
      report(`Could not store "${config.key}"`, error);
    }
  };
  // One slice a turn, so that no frame waits for all of them.
  const writeNext = () => {
    const [config] = waiting;
    if (config) write(config);
    timer = waiting.size > 0 ? setTimeout(writeNext, 0) : undefined;
  };
  const stopWaiting = () => {
    clearTimeout(timer);
    timer = undefined;
    waiting.clear();
  };
  const watch = () => {
    const state = store.getState();
    for (const config of configs) {
      if (state[config.key] === written[config.key]) continue;
      written[config.key] = state[config.key];
      waiting.add(config);
    }
    if (waiting.size > 0) timer ??= setTimeout(writeNext, DELAY);
  };

  const migrated = new Set<string>();
  const read = async ({ key, storage, version, migrate }: PersistConfig): Promise<Members | undefined> => {
    try {
      const text = storage.get(prefix + key);
      const stored = text === null ? undefined : (JSON.parse(text) as Members);
      const current = migrate ? await migrate(stored, version) : stored;
      if (!current) return undefined;
      if (current !== stored) migrated.add(key);
      const { _persist, ...members } = current;
      return members;
    } catch (error) {
      report(`Could not restore "${key}"`, error);
      return undefined;
    }
  };

  return {
    /** Lays what was stored over the slices, and empties the state on a purge. */
    wrap<S>(reducer: Reducer<S, Action>): Reducer<S, Action> {
      return (state, action) => {
        if (purged.match(action)) return reducer(undefined, action);
        if (!rehydrate.match(action) || !state) return reducer(state, action);
        const next = { ...state } as Record<string, unknown>;
        for (const [key, members] of Object.entries(action.payload)) {
          next[key] = { ...(next[key] as object), ...members };
        }
        return reducer(next as S, action);
      };
    },
    async restore(target: Store): Promise<void> {
      store = target;
      const found = await Promise.all(configs.map(async (config) => [config.key, await read(config)] as const));
      store.dispatch(rehydrate(Object.fromEntries(found.filter(([, members]) => members)) as Record<string, Members>));
      for (const { key } of configs) written[key] = migrated.has(key) ? undefined : store.getState()[key];
      store.subscribe(watch);
      watch();
      store.dispatch(appRehydrateFinished());
    },
    /** Writes at once what waits; to be called when the app goes to the background. */
    flush(): void {
      const configsToWrite = [...waiting];
      stopWaiting();
      configsToWrite.forEach(write);
    },
    /** Empties the stored items and the state; nothing is written until something changes again. */
    purge(): void {
      for (const { key, storage } of configs) storage.remove(prefix + key);
      store.dispatch(purged());
      stopWaiting();
    },
  };
}
export type Persistor = ReturnType<typeof createPersistence>;
