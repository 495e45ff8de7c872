import { defer, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded, whileCalendarLoads } from '@/feature/calendar/addToDates';
import { findItemOfDay } from '@/feature/calendar/selectors';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import * as actions from './actions';
import { bodyStatsChangeEpics, whileInProgress } from './changeEpics';

/** Days that have body stats already keep them. */
const addEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.addBodyStats),
    checkConnectionBefore(({ payload: { dates } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(actions.checkDateForBodystats(date));
      const state = store.getState();
      const client = User.getClientContext(state);
      const freeDates = dates.filter((day) => !findItemOfDay(state, day, 'bodyStat'));
      return addToDates(store, freeDates, (day) => bodyStatsService.add(client, day), InfoBlock.showAddedBlock);
    }),
  );

const checkDateEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.checkDateForBodystats),
    mergeMap(({ payload: { date } }) => {
      const client = User.getClientContext(store.getState());
      const open = (id: number, isNew: boolean) =>
        actions.openBodyStats(id, date, undefined, isNew || undefined, client, 'BodyStats', true);
      const add$ = defer(() => bodyStatsService.add(client, date)).pipe(
        mergeMap(({ data }) => [open(data.bodyStatsID, true), refreshCalendar()]),
        orFail(tellNotAdded),
      );
      return whileInProgress(
        defer(() => bodyStatsService.get(client, date)).pipe(
          mergeMap((entry) => (entry ? of(open(entry.id, false)) : whileCalendarLoads(store, add$))),
          orFail(tellNotAdded),
        ),
      );
    }),
  );

export const bodyStatsEpic = combineEpics(addEpic, checkDateEpic, bodyStatsChangeEpics);
