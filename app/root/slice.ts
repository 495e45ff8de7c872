import { combineReducers, type Reducer } from 'redux';
import type { Action } from '@/base/effects/epic';
import { clearData } from '@/core/actions';
import { keepApart } from '@/core/credentials';
import { copyFromSingleItem, createMigrate, createNestedBlackListTransform } from '@/core/migrations';
import type { LateItemStore, PersistConfig } from '@/core/persistence';
import { credentials } from '@/platform/credentials';
import { readOlderItem } from '@/platform/olderStorage';
import { storage } from '@/platform/storage';
import type { RootState } from './types';

type NameIn<S> = keyof S & string;

interface Unstored {
  stored: 'nothing';
  signOut: 'reset' | 'keep';
}
interface Stored<S> {
  /** What of the slice is there again after a restart. "member.part" leaves out a part of a member. */
  stored:
    | 'all'
    | { only: NameIn<S>[] }
    | { without: (NameIn<S> | `${NameIn<S>}.${string}`)[] }
    | { pick: (state: RootState) => Partial<S> };
  /** What the next user of the phone may find needs a reason. */
  signOut: 'reset' | { keepBecause: string };
}

export type Slice<S> = (Unstored | Stored<S>) & {
  reducer: Reducer<S, Action>;
  /** A field of the slice's records that the phone's keychain holds. */
  credential?: string;
  /** Only copies what the service has: given up when the storage is full. */
  isCopy?: true;
  /** Members that had another form in the single item of an earlier version: they begin anew. */
  renewed?: NameIn<S>[];
};

export type Slices = { [Name in keyof RootState]?: Slice<RootState[Name]> };

export const STORAGE_PREFIX = 'persist:';
const VERSION = 1;

/** Sign-out makes a slice begin anew, unless it is to be kept. */
const withSignOut =
  <S>({ reducer, signOut }: Slice<S>): Reducer<S, Action> =>
  (state, action) =>
    reducer(signOut === 'reset' && clearData.match(action) ? undefined : state, action);

export const combineSlices = (slices: Slices) =>
  combineReducers(
    Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, withSignOut(slice as Slice<unknown>)])),
  ) as unknown as Reducer<RootState, Action>;

const copyMember = copyFromSingleItem(() => readOlderItem(`${STORAGE_PREFIX}root`));
const copyFromEarlierVersion =
  (key: string, renewed: readonly string[] = []): ReturnType<typeof copyMember> =>
  async (state) => {
    const copy = await copyMember(key)(state);
    return copy && Object.fromEntries(Object.entries(copy).filter(([name]) => !renewed.includes(name)));
  };

function toPersistConfig([key, slice]: [string, Slice<never>], items: LateItemStore): PersistConfig[] {
  const { stored, credential, signOut, isCopy = false, renewed } = slice;
  if (stored === 'nothing') return [];
  const without: string[] = typeof stored === 'object' && 'without' in stored ? stored.without : [];
  const nested = without.filter((path) => path.includes('.'));
  return [
    {
      key,
      version: VERSION,
      ...(credential ? { storage: keepApart(storage, credentials, credential), place: storage } : { storage: items }),
      whitelist: typeof stored === 'object' && 'only' in stored ? stored.only : undefined,
      pick: typeof stored === 'object' && 'pick' in stored ? (stored.pick as PersistConfig['pick']) : undefined,
      blacklist: without.filter((path) => !path.includes('.')),
      transforms: nested.length > 0 ? [createNestedBlackListTransform(nested)] : undefined,
      migrate: createMigrate({ 1: copyFromEarlierVersion(key, renewed) }),
      isOwned: signOut === 'reset',
      isCopy,
    },
  ];
}

export const toPersistConfigs = (slices: Slices, items: LateItemStore) =>
  Object.entries(slices as Record<string, Slice<never>>).flatMap((entry) => toPersistConfig(entry, items));
