import { ignoreElements, tap } from 'rxjs';
import { appRehydrateFinished, userSettingsChanged } from '@/core/actions';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';
import { units as unitsOf } from '@/base/settings/units';

/** The service and the extensions count in the user's units. */
export const unitsHeaderEpic: AppEpic = (action$, store, { RequestService, SharedGroupPrefs }) =>
  action$.pipe(
    ofAction(settingsSetupComplete, appRehydrateFinished, userSettingsChanged),
    tap(() => {
      const units = unitsOf(store.getState());
      RequestService.updateHeaders({ Units: JSON.stringify(units) });
      SharedGroupPrefs.setUnits(units);
    }),
    ignoreElements(),
  );
