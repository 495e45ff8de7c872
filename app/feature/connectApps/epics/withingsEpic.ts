import { mergeMap } from 'rxjs';
import { ask } from '@/base/effects/ask';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { withings } from '@/ui/texts/connectedApps';
import * as actions from '../actions';
import { syncDevice } from './syncing';

const disconnect: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.disconnectWithings),
    mergeMap(() =>
      ask(withings.disconnectTitle, withings.disconnectMessage, [
        { text: withings.cancel, style: 'cancel' },
        { text: withings.disconnect, actions: [actions.openWithingsPage('unlink')] },
      ]),
    ),
  );

const sync: AppEpic = (action$, _store, { withingsService }) =>
  syncDevice(action$, {
    sync: actions.syncWithings,
    getStatus: actions.getWithingsLastSyncedDate,
    store: actions.storeGetWithingsSyncedDate,
    service: withingsService,
    texts: withings,
  });

export const withingsEpic = combineEpics(disconnect, sync);
