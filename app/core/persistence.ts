import { createAction } from '@reduxjs/toolkit';
import type { Reducer, Store } from 'redux';
import { appRehydrateFinished } from './actions';
import { giveWay } from './giveWay';
import type { Action } from '@/base/effects/epic';

/** Where items are kept. It answers at once, on phones and in browsers. */
export interface ItemStore {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}

/** One that may answer later, so that nobody waits for it. */
export interface LateItemStore {
  get(key: string): string | null | Promise<string | null>;
  set(key: string, value: string): void | Promise<void>;
  remove(key: string): void | Promise<void>;
}

interface Stamp {
  version: number;
  /** Whose data it is. Null: written while nobody was signed in. */
  owner?: unknown;
}
/** A slice as it is stored: its members, and what wrote them. */
export type Members = { _persist?: Stamp } & Record<string, unknown>;
type Restored = Record<string, Members>;

/** How one slice is kept over a restart. */
export interface PersistConfig {
  key: string;
  version: number;
  storage: LateItemStore;
  /** Whose room it takes, if `storage` only leads there. */
  place?: LateItemStore;
  /** The only members to store. */
  whitelist?: readonly string[] | undefined;
  /** Members to leave out. */
  blacklist?: readonly string[] | undefined;
  /** Chooses by the whole state what to store. */
  pick?: ((state: never) => object) | undefined;
  /** Applied to each member before it is stored. */
  transforms?: ((value: unknown, memberName: string) => unknown)[] | undefined;
  /** Also asked when nothing is stored. */
  migrate?: (stored: Members | undefined, version: number) => Promise<Members | undefined>;
  /** Belongs to whoever is signed in, and comes back for nobody else. */
  isOwned?: boolean;
  /** Only copies what the service has: given up when the storage is full. */
  isCopy?: boolean;
}

interface Options {
  prefix: string;
  /** Who is signed in, by the whole state or by what was stored of it. */
  ownerOf: (state: Record<string, unknown>) => unknown;
  report: (message: string, error: unknown) => void;
}

/** An item that is no longer holds nothing worth giving up, in characters. */
const EMPTY_LENGTH = 100;

/** Changes are gathered for this long before they are written, in milliseconds. */
const DELAY = 1000;

const rehydrate = createAction<Restored>('persist/REHYDRATE');
/** Every slice begins anew, whatever it keeps at sign-out. */
export const purged = createAction('persist/PURGE');

/** Lays what was stored over the slices. */
export function layOver<S>(state: S, restored: Restored): S {
  const next = { ...state } as Record<string, unknown>;
  for (const [key, members] of Object.entries(restored)) next[key] = { ...(next[key] as object), ...members };
  return next as S;
}

const toItem = (members: Record<string, unknown>, stamp: Stamp) => JSON.stringify({ ...members, _persist: stamp });

function membersToStore(
  state: Record<string, unknown>,
  { key, pick, whitelist, blacklist = [], transforms = [] }: PersistConfig,
) {
  const members = Object.entries(pick ? pick(state as never) : (state[key] as object))
    .filter(([name]) => (whitelist ? whitelist.includes(name) : !blacklist.includes(name)))
    .map(([name, value]) => [name, transforms.reduce((result, transform) => transform(result, name), value)]);
  return Object.fromEntries(members) as Record<string, unknown>;
}

/** Keeps each slice as one item, and writes only those that changed. */
export function createPersistence({ prefix, ownerOf, report }: Options) {
  /** Of all slices that may be stored, also of those whose restoring fails. */
  const known: PersistConfig[] = [];
  /** Of the slices that are restored. No other one is ever written. */
  const configs: PersistConfig[] = [];
  const written: Record<string, unknown> = {};
  const waiting = new Set<PersistConfig>();
  const underWay = new Set<Promise<void>>();
  /** Of the stored items, in characters. */
  const lengths = new Map<string, number>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let store: Store<Record<string, unknown>>;
  let owner: unknown;

  const setItem = ({ key, storage }: PersistConfig, text: string): void | Promise<void> => {
    const remember = () => void lengths.set(key, text.length);
    const isWritten = storage.set(prefix + key, text);
    return isWritten ? isWritten.then(remember) : remember();
  };
  const placeOf = ({ place, storage }: PersistConfig) => place ?? storage;
  /** Empties the storage's largest item that the service can fill again. Without one it stays full. */
  const makeRoom = (full: PersistConfig, error: unknown): void | Promise<void> => {
    const lengthOf = ({ key }: PersistConfig) => lengths.get(key) ?? 0;
    const copies = configs.filter((config) => config.isCopy && placeOf(config) === placeOf(full));
    const [largest] = copies.sort((a, b) => lengthOf(b) - lengthOf(a));
    if (!largest || lengthOf(largest) <= EMPTY_LENGTH) throw error;
    return setItem(largest, toItem({}, { version: largest.version }));
  };
  /** Remembers what is still being written or removed. */
  const follow = (key: string, work: () => void | Promise<void>) => {
    const fail = (error: unknown) => report(`Could not store "${key}"`, error);
    try {
      const result = work();
      if (!result) return;
      const end = result.catch(fail).finally(() => underWay.delete(end));
      underWay.add(end);
    } catch (error) {
      fail(error);
    }
  };
  /** As it is now. What only the app has is tried again while copies can make room for it. */
  const writeNow = (config: PersistConfig): void | Promise<void> => {
    const state = store.getState();
    const stamp = { version: config.version, ...(config.isOwned && { owner: ownerOf(state) ?? null }) };
    const text = toItem(membersToStore(state, config), stamp);
    const tryAgain = (error: unknown) => {
      if (config.isCopy) throw error;
      const isMade = makeRoom(config, error);
      return isMade ? isMade.then(() => writeNow(config)) : writeNow(config);
    };
    try {
      const isWritten = setItem(config, text);
      return isWritten ? isWritten.catch(tryAgain) : undefined;
    } catch (error) {
      return tryAgain(error);
    }
  };
  const write = (config: PersistConfig) => {
    waiting.delete(config);
    follow(config.key, () => writeNow(config));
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
  const flush = async (): Promise<void> => {
    const configsToWrite = [...waiting];
    stopWaiting();
    configsToWrite.forEach(write);
    await Promise.all(underWay);
  };
  const watch = () => {
    const state = store.getState();
    for (const config of configs) {
      if (state[config.key] === written[config.key]) continue;
      written[config.key] = state[config.key];
      waiting.add(config);
    }
    const before = owner;
    owner = ownerOf(state);
    // Whoever signs out stays outside, even if the app ends now.
    if (owner !== before) void flush();
    else if (waiting.size > 0) timer ??= setTimeout(writeNext, DELAY);
  };

  const read = async ({ key, storage, version, migrate }: PersistConfig) => {
    try {
      const text = await storage.get(prefix + key);
      lengths.set(key, text?.length ?? 0);
      const stored = text === null ? undefined : (JSON.parse(text) as Members);
      const current = migrate ? await migrate(stored, version) : stored;
      return { current, isNew: !stored || current !== stored };
    } catch (error) {
      report(`Could not restore "${key}"`, error);
      return { current: undefined, isNew: false };
    }
  };
  type Found = Awaited<ReturnType<typeof read>>;

  /** Leaves out what belongs to somebody else: a sign-out that the end of the app cut off. */
  const choose = (found: Map<PersistConfig, Found>, current: unknown): Restored => {
    const restored: Restored = {};
    for (const [{ key, isOwned }, { current: item }] of found) {
      if (!item) continue;
      const { _persist: { owner: itsOwner = null } = {}, ...members } = item;
      if (!isOwned || itsOwner === null || itsOwner === current) restored[key] = members;
    }
    return restored;
  };
  /** From now on changes of these slices are written. */
  const keep = (found: Map<PersistConfig, Found>, base: Record<string, unknown>) => {
    for (const [config, { isNew }] of found) {
      configs.push(config);
      written[config.key] = isNew ? undefined : base[config.key];
    }
  };

  return {
    /** Takes over what was stored, and empties the state on a purge. */
    wrap<S>(reducer: Reducer<S, Action>): Reducer<S, Action> {
      return (state, action) => {
        if (purged.match(action)) return reducer(undefined, action);
        return reducer(rehydrate.match(action) && state ? layOver(state, action.payload) : state, action);
      };
    },
    async restore(target: Store, firstConfigs: PersistConfig[]): Promise<void> {
      store = target;
      known.push(...firstConfigs);
      const found = new Map(
        await Promise.all(firstConfigs.map(async (config) => [config, await read(config)] as const)),
      );
      const stored = Object.fromEntries([...found].map(([{ key }, { current }]) => [key, current]));
      store.dispatch(rehydrate(choose(found, ownerOf(stored))));
      owner = ownerOf(store.getState());
      keep(found, store.getState());
      store.subscribe(watch);
      watch();
    },
    /**
     * For slices that join a running store. `join` puts them there and gives their state as it was stored; whoever has
     * signed out meanwhile finds nothing of it.
     */
    async restoreLate(lateConfigs: PersistConfig[], join: (restored: Restored) => object): Promise<void> {
      known.push(...lateConfigs);
      const found = new Map<PersistConfig, Found>();
      for (const config of lateConfigs) {
        found.set(config, await read(config));
        await giveWay();
      }
      const base = join(choose(found, ownerOf(store.getState())));
      keep(found, base as Record<string, unknown>);
      watch();
      store.dispatch(appRehydrateFinished());
    },
    /** Writes at once what waits; to be called when the app goes to the background, and awaited before it restarts. */
    flush,
    /** Empties the stored items and the state; nothing is written until something changes again. */
    purge(): void {
      store.dispatch(purged());
      stopWaiting();
      for (const { key, storage } of known) follow(key, () => storage.remove(prefix + key));
    },
  };
}
export type Persistor = ReturnType<typeof createPersistence>;
