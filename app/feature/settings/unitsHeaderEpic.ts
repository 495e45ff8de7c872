import { ignoreElements, tap } from 'rxjs';
import { appRehydrateFinished, userSettingsChanged } from '@/core/actions';
import { ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';

/** The service and the extensions count in the user's units. */
export const unitsHeaderEpic: AppEpic = (action$, store, { RequestService, SharedGroupPrefs, Units }) =>
  action$.pipe(
    ofAction(settingsSetupComplete, appRehydrateFinished, userSettingsChanged),
    tap(() => {
      const units = Units.units(store.getState());
      RequestService.updateHeaders({ Units: JSON.stringify(units) });
      SharedGroupPrefs.setUnits(units);
    }),
    ignoreElements(),
  );
