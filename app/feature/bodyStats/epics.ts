import { defer, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded } from '@/feature/calendar/addToDates';
import { openingDay } from '@/feature/calendar/model';
import { findItemOfDay } from '@/feature/calendar/selectors';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as actions from './actions';
import { bodyStatsChangeEpics } from './changeEpics';
import { bodyStatsEntryEpics } from './entryEpics';
import { toStored } from './loading';

/** Days that have body stats already keep them. */
const addEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.addBodyStats),
    checkConnectionBefore(({ payload: { dates, userID } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(actions.checkDateForBodystats(date, userID));
      const state = store.getState();
      const freeDates = dates.filter((day) => !findItemOfDay(state, day, 'bodyStat'));
      return addToDates(userID, freeDates, (day) => bodyStatsService.add(userID, day), InfoBlock.showAddedBlock);
    }),
  );

const checkDateEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.checkDateForBodystats),
    mergeMap(({ payload: { date, userID } }) => {
      const open = (id: number) =>
        actions.openBodyStats({ id, userID, date, route: 'BodyStats', isCreatedFromGraph: true });
      const add$ = defer(() => bodyStatsService.add(userID, date)).pipe(
        mergeMap(({ data: { bodyStatsID: id } }) => [open(id), refreshCalendar()]),
      );
      const entry$ = defer(() => bodyStatsService.get(userID, date)).pipe(
        mergeMap((entry) => (entry ? [...toStored(entry), open(entry.id)] : add$)),
        orFail(tellNotAdded),
      );
      return whileBusy(openingDay(userID), steer(store, entry$, actions.openBodyStats));
    }),
  );

export const bodyStatsEpic = combineEpics(addEpic, checkDateEpic, bodyStatsEntryEpics, bodyStatsChangeEpics);
