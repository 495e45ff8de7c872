import { map } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { refreshDashboard } from '@/feature/dashboard/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { fitbit } from '@/ui/texts/connectedApps';
import * as actions from '../actions';
import { syncDevice } from './syncing';

const bannerEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.getFitbitBannerInfo, actions.dismissFitbitBanner),
    map((action) => {
      const state = store.getState();
      const { addons } = User.profile(state, User.signedInId(state));
      return actions.saveFitbitBannerInfo(
        actions.getFitbitBannerInfo.match(action) && addons?.fitbitNeedReconnect === true,
      );
    }),
  );

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openFitbitConnectionScreen),
    map(() => navigateTo('FitbitApp')),
  );

const syncEpic: AppEpic = (action$, _store, { fitbitService }) =>
  syncDevice(action$, {
    sync: actions.syncFitbit,
    getStatus: actions.getFitbitLastSyncedDate,
    store: actions.storeGetFitbitSyncedDate,
    service: fitbitService,
    texts: fitbit,
    onSync: () => [refreshDashboard()],
  });

export const fitbitEpic = combineEpics(bannerEpic, openEpic, syncEpic);
