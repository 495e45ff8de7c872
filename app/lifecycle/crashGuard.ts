import type { Store } from 'redux';
import type { Action } from '@/base/effects/epic';
import type { Persistor } from '@/core/persistence';
import { workflowClear } from '@/navigation/workflow/actions';
import type { AccountState } from '@/base/account/model';
import * as User from '@/base/account/selectors';
import { crashReporter } from '@/platform/crashReporter';
import { restart } from '@/platform/restart';
import { storage } from '@/platform/storage';
import type { RootState } from '@/root/types';
import { upgradeTitanium } from './actions';
import { Migrations } from './olderApp';
import type { qdUsageThrowEvent } from './usageActions';
import { EVENT_ACTION } from './usageModel';

/** The account that is signed in again after the stored state was thrown away. */
export interface CrashRestartRecord {
  user: Partial<AccountState>;
}

const RECORD = '@crashRestart';
const COUNT = '@crashTrackingCount';
/** So many restarts keep the stored state. The next fatal error throws it away. */
const PLAIN_RESTARTS = 3;

export const clearCrashRecord = () => storage.set(RECORD, '');

/** An unreadable record is dropped, or no later start would load anything. */
export function readCrashRecord(): CrashRestartRecord | null {
  const text = storage.get(RECORD);
  if (!text) return null;
  try {
    return JSON.parse(text) as CrashRestartRecord;
  } catch (error) {
    crashReporter.log('The saved account cannot be read');
    crashReporter.recordError(error);
    clearCrashRecord();
    return null;
  }
}

export type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

interface Options {
  stopAction: () => Action;
  throwEventAction: typeof qdUsageThrowEvent;
}

/** Lines of the message that end with a line break, as the statistics know them. */
const toStackTrace = (message: string) => message.match(/.*\n/g);

/**
 * For errors that nothing else caught. A fatal one restarts the app. A state that keeps crashing it is thrown away at
 * the fourth time, while the user stays signed in. A good start does not reset the count.
 */
export function appErrorHandler(
  store: Pick<Store<RootState, Action>, 'dispatch' | 'getState'>,
  persistor: Pick<Persistor, 'flush' | 'purge'>,
  { stopAction, throwEventAction }: Options,
): ErrorHandler {
  let isRestarting = false;
  /** Whom the phone's former app had signed in does not come back: that was read once. */
  const purge = () => {
    const isRead = Migrations.isTitaniumUpgraded(store.getState());
    persistor.purge();
    if (isRead) store.dispatch(upgradeTitanium());
  };
  const guardRestart = async () => {
    // One fault can throw many times until the restart ends all: it counts once.
    if (isRestarting) return;
    isRestarting = true;
    try {
      const count = Number.parseInt(storage.get(COUNT) || '0', 10);
      if (count < PLAIN_RESTARTS) {
        storage.set(COUNT, String(count + 1));
        clearCrashRecord();
        // A form that comes back may fail each time. It goes before all else does.
        if (count + 1 === PLAIN_RESTARTS) store.dispatch(workflowClear(User.signedInId(store.getState())));
      } else {
        storage.set(COUNT, '0');
        storage.set(RECORD, JSON.stringify({ user: store.getState().user } satisfies CrashRestartRecord));
        purge();
      }
      // The last second of work is kept, and a sign-out too.
      await persistor.flush();
      await restart();
    } catch {
      isRestarting = false;
      try {
        purge();
        storage.set(COUNT, '0');
        clearCrashRecord();
      } finally {
        store.dispatch(stopAction());
      }
    }
  };
  return (error, isFatal = false) => {
    if (!isFatal) {
      crashReporter.log('AppErrorHandler NonFatal');
      crashReporter.recordError(error);
      return;
    }
    const { name, message } = error instanceof Error ? error : new Error();
    store.dispatch(
      throwEventAction(EVENT_ACTION.FATAL_ERROR, { errorMessage: name, stackTrace: toStackTrace(message) }),
    );
    crashReporter.log('AppErrorHandler Fatal');
    crashReporter.recordError(error);
    guardRestart().catch((failure: unknown) => crashReporter.recordError(failure));
  };
}
