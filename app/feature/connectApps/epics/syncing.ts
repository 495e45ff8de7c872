import { merge, mergeMap, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { changeAtService } from '@/base/effects/change';
import { ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { dialogs } from '@/ui/texts/dialogs';

type Ask = (() => Action) & { type: string };

interface Device {
  sync: Ask;
  getStatus: Ask;
  store: (lastSyncedAt: string) => Action;
  service: {
    sync$: () => Observable<{ code?: number }>;
    getStatus$: () => Observable<{ lastSyncedAt?: string | null }>;
  };
  texts: { syncingTitle: string; syncingMessage: string };
  /** What else a sync that has begun changes. */
  onSync?: () => Action[];
}

/** Lets the service fetch what a device has measured, and learns when it did so last. */
export const syncDevice = (
  action$: Observable<Action>,
  { sync, getStatus, store, service, texts, onSync = () => [] }: Device,
): Observable<Action> =>
  merge(
    action$.pipe(
      ofAction(sync),
      mergeMap(() =>
        changeAtService(
          () => service.sync$(),
          ({ code }) =>
            code ? [showInfo(texts.syncingTitle, texts.syncingMessage), getStatus(), ...onSync()] : [getStatus()],
          dialogs.errorSync,
        ),
      ),
    ),
    action$.pipe(
      ofAction(getStatus),
      mergeMap(() =>
        service.getStatus$().pipe(
          mergeMap(({ lastSyncedAt }) => (lastSyncedAt ? [store(lastSyncedAt)] : [])),
          orFail(),
        ),
      ),
    ),
  );
