import { mergeMap } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { saveAtService } from '@/base/saving/saveAtService';
import { fetchHealthDataTiles } from '@/feature/dashboard/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import type { AppEpic } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import * as actions from './actions';
import { convertHealthKitTypeToQdUsageEvent } from './kinds';
import { TYPE } from './model';

/** Saves at once what was entered by hand. */
export const manualEntryEpic: AppEpic = (action$, _store, { healthDataService }) =>
  action$.pipe(
    ofAction(actions.addManualHealthData),
    mergeMap((action) => {
      const { userID, type, date, source, data } = action.payload;
      return saveAtService(
        action,
        () => {
          if (type !== TYPE.sleep)
            return healthDataService.add$({ userID, type, date, source, data: data as Record<string, number> });
          const { startTime = '', endTime = '' } = data as Record<string, string>;
          return healthDataService.addSleep$({ userID, type: 'asleep', source, startTime, endTime });
        },
        () => [
          actions.healthDataSaved(type),
          actions.getHealthDataByGraphTypeAndEndDate(userID, type, getCurrentDate()),
          fetchHealthDataTiles(),
          qdUsageThrowEvent(convertHealthKitTypeToQdUsageEvent(type)),
        ],
      );
    }),
  );
