import { map } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as User from '@/base/account/selectors';
import { dismissFitbitBanner, getFitbitBannerInfo, openFitbitConnectionScreen, saveFitbitBannerInfo } from './actions';

const bannerEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(getFitbitBannerInfo, dismissFitbitBanner),
    map((action) => {
      const state = store.getState();
      const { addons } = User.profile(state, User.signedInId(state));
      return saveFitbitBannerInfo(getFitbitBannerInfo.match(action) && addons?.fitbitNeedReconnect === true);
    }),
  );

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openFitbitConnectionScreen),
    map(() => navigateTo('FitbitApp')),
  );

export const fitbitEpic = combineEpics(bannerEpic, openEpic);
