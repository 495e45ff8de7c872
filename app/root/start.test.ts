import { userDocument } from '@/base/account/actions';
import { appRehydrateFinished, clearData } from '@/core/actions';
import { userSettingsDocument } from '@/base/settings/actions';
import { menuOpen } from '@/feature/calendar/actions';
import { savePmThread } from '@/feature/messenger/actions';
import { setAppState } from '@/platform/appState/index.scripted';
import { kept } from '@/platform/credentials/index.scripted';
import { items, storage } from '@/platform/storage/index.scripted';
import { clientAccount } from '@/testing/state';
import { createAppStore } from './createAppStore';
import { firstSlices } from './firstSlices';
import { joinSlices } from './joinSlices';
import { toPersistConfigs } from './slice';
import { slices } from './slices';

const ANN = 21;
const BEN = 22;
const all = toPersistConfigs({ ...firstSlices, ...slices }, storage);
/** These take no mark of whose data they are. */
const strict = ['user', 'appointments'];
const owned = all
  .filter(({ isOwned, whitelist, key }) => isOwned && !whitelist && !strict.includes(key))
  .map(({ key }) => key);

type Marked = Record<string, { mark?: number }>;
const marks = (state: object) => owned.map((key) => (state as Marked)[key]?.mark);
const whole = (user: number) => owned.map(() => user);

function store(key: string, members: object) {
  items.set(`persist:${key}`, JSON.stringify({ ...members, _persist: { version: 1, owner: ANN } }));
}

async function start() {
  const app = createAppStore();
  await app.restore();
  return app;
}

beforeEach(() => {
  items.clear();
  store('user', { ...clientAccount, userid: ANN });
  owned.forEach((key) => store(key, { mark: ANN }));
});

/** What a run leaves behind when it ends at any of its writes. */
async function ends(run: () => Promise<unknown>) {
  const snapshots = [new Map(items)];
  const remember =
    <Args extends unknown[]>(work: (...args: Args) => void) =>
    (...args: Args) => {
      work(...args);
      snapshots.push(new Map(items));
    };
  const spies = [
    jest.spyOn(storage, 'set').mockImplementation(remember((key: string, text: string) => void items.set(key, text))),
    jest.spyOn(storage, 'remove').mockImplementation(remember((key: string) => void items.delete(key))),
  ];
  await run();
  spies.forEach((spy) => spy.mockRestore());
  return snapshots;
}

const signOut = clearData();
const signInBen = userDocument({ ...clientAccount, userid: BEN });

const RUNS: [string, () => Promise<unknown>][] = [
  [
    'a plain start',
    async () => {
      const app = await start();
      await joinSlices(app);
      await app.persistor.flush();
    },
  ],
  [
    'a sign-out before the late slices are there, and the next sign-in',
    async () => {
      const app = await start();
      app.store.dispatch(signOut);
      const joining = joinSlices(app);
      app.store.dispatch(signInBen);
      await joining;
      expect(marks(app.store.getState())).toEqual(whole(ANN).map(() => undefined));
      await app.persistor.flush();
    },
  ],
  [
    'a sign-out while they are read',
    async () => {
      const app = await start();
      const joining = joinSlices(app);
      await new Promise((resolve) => setTimeout(resolve, 5));
      app.store.dispatch(signOut);
      await joining;
      expect(marks(app.store.getState())).toEqual(whole(ANN).map(() => undefined));
      await app.persistor.flush();
    },
  ],
  [
    'a sign-out later, and the next sign-in',
    async () => {
      const app = await start();
      await joinSlices(app);
      expect(marks(app.store.getState())).toEqual(whole(ANN));
      app.store.dispatch(signOut);
      app.store.dispatch(signInBen);
      await app.persistor.flush();
    },
  ],
];

test.each(RUNS)('ended at any moment of %s, the app comes back with the right data', async (_, run) => {
  for (const snapshot of await ends(run)) {
    items.clear();
    snapshot.forEach((text, key) => items.set(key, text));
    const app = await start();
    await joinSlices(app);
    const state = app.store.getState();
    const expected = state.user.userid === ANN ? ANN : undefined;
    expect(marks(state)).toEqual(owned.map(() => expected));
  }
});

test('what happens before the late slices are there reaches them, and the end of restoring waits for them', async () => {
  const app = await start();
  const isFinished = () => app.missed.some(appRehydrateFinished.match);
  expect(app.store.getState()).not.toHaveProperty('menu');
  app.store.dispatch(menuOpen());
  expect(isFinished()).toBe(false);
  await joinSlices(app);
  expect(isFinished()).toBe(true);
  expect(app.store.getState().menu.isButtonActivated).toBe(true);
});

test('what changes is stored while the app is open, credentials apart, until its owner signs out', async () => {
  const isStored = (text: string) => [...items.values()].some((item) => item.includes(text));
  const app = await start();
  app.store.dispatch(userSettingsDocument(ANN, { FbToken: 'a secret' }));
  app.store.dispatch(savePmThread({ threadID: 7, excerpt: 'Between us' } as never));
  await new Promise((resolve) => setTimeout(resolve, 1500));
  expect(isStored('Between us')).toBe(true);
  expect(isStored('a secret')).toBe(false);
  expect([...kept.values()].join()).toContain('a secret');
  app.store.dispatch(signOut);
  await app.persistor.flush();
  expect(isStored('Between us')).toBe(false);
  expect([...kept.values()].join()).not.toContain('a secret');
});

test('what is typed right after the start is stored when the app is left at once', async () => {
  const app = await start();
  app.store.dispatch(savePmThread({ threadID: 7, excerpt: 'On my way' } as never));
  setAppState('background');
  expect(items.get('persist:messenger')).toContain('On my way');
});
