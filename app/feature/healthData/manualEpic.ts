import { defer, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { whileBusy } from '@/base/effects/whileBusy';
import { fetchHealthDataTiles } from '@/feature/dashboard/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import * as actions from './actions';
import { convertHealthKitTypeToQdUsageEvent } from './kinds';
import { TYPE } from './model';

const BUSY = [actions.addHealthDataProgress(true), actions.addHealthDataProgress(false)] as const;

/** Saves at once what was entered by hand. When that fails its screen stays, with all that was typed. */
export const manualEntryEpic: AppEpic = (action$, store, { healthDataService }) =>
  action$.pipe(
    ofAction(actions.addManualHealthData),
    // A second tap would save it twice.
    exhaustMapBy(
      () => User.openAccountId(store.getState()),
      ({ payload }) => {
        const { type, date, source, data, userID = User.getClientContext(store.getState()) } = payload;
        const isOnTop = watchTop(store, 'AddHealthData');
        const save$ = defer(() => {
          if (type !== TYPE.sleep)
            return healthDataService.add$({ userID, type, date, source, data: data as Record<string, number> });
          const { startTime = '', endTime = '' } = data as Record<string, string>;
          return healthDataService.addSleep$({ userID, type: 'asleep', source, startTime, endTime });
        });
        return whileBusy(store, BUSY, () =>
          save$.pipe(
            mergeMap((): Action[] => [
              actions.healthDataSaved(type),
              actions.getHealthDataByGraphTypeAndEndDate(type, getCurrentDate()),
              ...(isOnTop() ? [navigateBack()] : []),
              fetchHealthDataTiles(),
              qdUsageThrowEvent(convertHealthKitTypeToQdUsageEvent(type)),
            ]),
          ),
        );
      },
    ),
  );
