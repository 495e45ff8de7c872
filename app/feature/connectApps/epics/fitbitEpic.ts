import { filter, map, of, startWith, switchMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { refreshDashboard } from '@/feature/dashboard/actions';
import { userProfileAssign, userProfilesUpdate } from '@/feature/profile/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { fitbit } from '@/ui/texts/connectedApps';
import * as actions from '../actions';
import { syncDevice } from './syncing';

/** Until the user closes it, the banner follows the profile: that may be loaded only now. */
const bannerEpic: AppEpic = (action$, store) => {
  const isNeeded = () => {
    const state = store.getState();
    return User.profile(state, User.signedInId(state)).addons?.fitbitNeedReconnect === true;
  };
  return action$.pipe(
    ofAction(actions.getFitbitBannerInfo, actions.dismissFitbitBanner),
    switchMap((action) => {
      if (actions.dismissFitbitBanner.match(action)) return of(false);
      return action$.pipe(ofAction(userProfilesUpdate, userProfileAssign), startWith(action), map(isNeeded));
    }),
    filter((isShown) => isShown !== store.getState().fitbit.displayFitbitBanner),
    map(actions.saveFitbitBannerInfo),
  );
};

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
