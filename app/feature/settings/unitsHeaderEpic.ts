import { filter, map, mergeMap, pairwise, tap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { ofAction } from '@/base/effects/epic';
import { userSettingsDocument } from '@/base/settings/actions';
import { units as unitsOf } from '@/base/settings/units';
import { appRehydrateFinished, unitsChanged, userSettingsChanged } from '@/core/actions';
import { isDeepEqual } from '@/core/isDeepEqual';
import { refreshCalendar } from '@/feature/calendar/actions';
import { refreshDashboard } from '@/feature/dashboard/actions';
import { fetchAllGoals } from '@/feature/goals/actions';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import { cachedIds } from '@/feature/profile/model';
import { refreshOverviewData } from '@/feature/timeline/actions';
import type { AppEpic } from '@/root/types';

/**
 * The service and the extensions count in the user's units. These may be changed on another device, too: then what the
 * first screens show is loaded anew.
 */
export const unitsHeaderEpic: AppEpic = (action$, store, { RequestService, SharedGroupPrefs }) =>
  action$.pipe(
    ofAction(settingsSetupComplete, appRehydrateFinished, userSettingsChanged, userSettingsDocument),
    map(() => {
      const state = store.getState();
      return { userID: User.signedInId(state), units: unitsOf(state) };
    }),
    tap(({ units }) => {
      RequestService.updateHeaders({ Units: JSON.stringify(units) });
      SharedGroupPrefs.setUnits(units);
    }),
    // Single settings come before the others, also in a set-up that a restart cut off: till then nobody knows the units.
    filter(() => Boolean(User.own.settings(store.getState()).hasMobileSetup)),
    pairwise(),
    filter(([old, now]) => old.userID === now.userID && !isDeepEqual(old.units, now.units)),
    mergeMap(([{ units: old }, { units: now }]) => {
      const state = store.getState();
      return [
        unitsChanged({ old, now }),
        refreshCalendar(),
        refreshOverviewData(),
        ...(User.isClientSession(state) ? [refreshDashboard()] : []),
        fetchAllGoals(User.openAccountId(state)),
        getUserProfiles(cachedIds(state.userProfile)),
      ];
    }),
  );
