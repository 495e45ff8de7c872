import { combineReducers, legacy_createStore as createStore } from 'redux';
import { items, storage } from '@/platform/storage/index.scripted';
import { copyFromSingleItem, createMigrate, createNestedBlackListTransform } from './migrations';
import { createPersistence, type PersistConfig } from './persistence';

const initial = { token: '', isBusy: false, view: { tab: 1, isOpen: false } };
const slice = (state = initial, action: { type: string; token?: string }) =>
  action.type === 'SET' ? { token: action.token ?? '', isBusy: true, view: { tab: 2, isOpen: true } } : state;

const readSingleItem = jest.fn(async () => storage.get('p:root'));
let copyMember = copyFromSingleItem(readSingleItem);

const config = (key: string, rules: Partial<PersistConfig> = {}): PersistConfig => ({
  key,
  version: 1,
  storage,
  migrate: createMigrate({ 1: copyMember(key) }),
  ...rules,
});

async function open() {
  copyMember = copyFromSingleItem(readSingleItem);
  const report = jest.fn();
  const persistence = createPersistence({ prefix: 'p:', ownerOf: () => undefined, report });
  const store = createStore(persistence.wrap(combineReducers({ user: slice, login: slice, other: slice })));
  await persistence.restore(store, [
    config('user', { blacklist: ['isBusy'], transforms: [createNestedBlackListTransform(['view.isOpen'])] }),
    config('login', { whitelist: ['token'], isCopy: true }),
  ]);
  return { store, persistence, report };
}
const stored = (key: string) => JSON.parse(items.get(`p:${key}`) ?? 'null') as unknown;

beforeEach(() => {
  items.clear();
  readSingleItem.mockClear();
});

test('what a slice stores comes back over its initial state; a purge empties both', async () => {
  const first = await open();
  first.store.dispatch({ type: 'SET', token: 'abc' });
  await first.persistence.flush();
  expect(stored('user')).toEqual({ token: 'abc', view: { tab: 2 }, _persist: { version: 1 } });
  expect(stored('login')).toEqual({ token: 'abc', _persist: { version: 1 } });
  expect(items.size).toBe(2);

  const second = await open();
  expect(second.store.getState()).toEqual({
    user: { token: 'abc', isBusy: false, view: { tab: 2 } },
    login: { ...initial, token: 'abc' },
    other: initial,
  });

  second.persistence.purge();
  await second.persistence.flush();
  expect(items.size).toBe(0);
  expect(second.store.getState().user).toEqual(initial);
});

test('slices without an item are filled from the older single item, and stored as their own', async () => {
  items.set('p:root', JSON.stringify({ user: JSON.stringify({ token: 'text' }), login: { token: 'record' } }));
  const { store, persistence } = await open();
  expect(store.getState()).toMatchObject({ user: { token: 'text' }, login: { token: 'record' } });
  await persistence.flush();
  expect(stored('user')).toMatchObject({ token: 'text', _persist: { version: 1 } });
  await open();
  expect(readSingleItem).toHaveBeenCalledTimes(1);

  items.set('p:user', JSON.stringify({ token: 'newer', _persist: { version: 2 } }));
  const later = await open();
  expect(later.store.getState().user.token).toBe('newer');
});

test('what cannot be taken over at a start can be thrown away', async () => {
  items.set('p:user', JSON.stringify({ token: 'abc', _persist: { version: 1 } }));
  const persistence = createPersistence({ prefix: 'p:', ownerOf: () => undefined, report: jest.fn() });
  const fragile = (state: { token?: string } = {}) => {
    if (state.token) throw new Error('Broken state');
    return state;
  };
  const store = createStore(persistence.wrap(combineReducers({ user: fragile })));
  await expect(persistence.restore(store, [config('user')])).rejects.toThrow('Broken state');
  persistence.purge();
  await persistence.flush();
  expect(items.size).toBe(0);
});

test('a slice that cannot be read is reported and begins anew, the others go on', async () => {
  items.set('p:user', '{');
  items.set('p:login', JSON.stringify({ token: 'abc', _persist: { version: 1 } }));
  const { store, report } = await open();
  expect(report).toHaveBeenCalledTimes(1);
  expect(store.getState()).toMatchObject({ user: initial, login: { token: 'abc' } });
});

test.each([
  ['answers at once', (work: () => void) => work()],
  ['answers later', async (work: () => void) => work()],
])(
  'a full storage that %s gives up what the service can send again, never what only the app has',
  async (_, answer) => {
    items.set('p:login', JSON.stringify({ token: 'x'.repeat(800), _persist: { version: 1 } }));
    const { store, persistence, report } = await open();
    const put = (key: string, value: string) => () => {
      const others = [...items].reduce((length, [name, text]) => length + (name === key ? 0 : text.length), 0);
      if (others + value.length > 1000) throw new Error('full');
      items.set(key, value);
    };
    const set = jest.spyOn(storage, 'set').mockImplementation((key, value) => answer(put(key, value)));
    store.dispatch({ type: 'SET', token: 'y'.repeat(500) });
    await persistence.flush();
    expect(stored('user')).toMatchObject({ token: 'y'.repeat(500) });
    expect(stored('login')).not.toHaveProperty('token');
    expect(report).not.toHaveBeenCalledWith('Could not store "user"', expect.anything());
    set.mockRestore();
  },
);
