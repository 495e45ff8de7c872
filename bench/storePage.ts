import { startEpics } from '@/base/effects/epic';
import { showBusy } from '@/base/busy/actions';
import { userSettingsDocument } from '@/base/settings/actions';
import { storage } from '@/platform/storage';
import { createAppStore } from '@/root/createAppStore';
import { rootEpics } from '@/root/epics';
import { joinSlices } from '@/root/joinSlices';
import { createServiceRegistry } from '@/root/serviceRegistry';

const app = createAppStore();
const { store, listen } = app;
startEpics({ epics: rootEpics, services: createServiceRegistry(), store, listen, report: console.error });
const restored = app.restore().then(() => joinSlices(app));
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** The whole store, without screens: every slice, every effect, stored state. */
const storeBench = {
  /** Actions that change the state, in one second. */
  async countDispatches() {
    await restored;
    const end = performance.now() + 1000;
    let count = 0;
    while (performance.now() < end) store.dispatch(showBusy('bench', 1, count++ % 2 === 0));
    return count;
  },
  /** How often a slice of 700 KB is written while it changes 100 times in two seconds. */
  async countWrites() {
    await restored;
    let count = 0;
    const original = { ...storage };
    storage.set = (key, value) => {
      if (key.endsWith('userSettings')) count++;
      original.set(key, value);
    };
    const FbToken = 'x'.repeat(700_000);
    for (let change = 0; change < 100; change++) {
      store.dispatch(userSettingsDocument(1, { FbToken, reminderTime: change }));
      await pause(20);
    }
    await pause(1500);
    return count;
  },
};
export type StoreBench = typeof storeBench;
Object.assign(globalThis, { storeBench });
