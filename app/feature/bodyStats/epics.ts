import { defer, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded, whileCalendarLoads } from '@/feature/calendar/addToDates';
import { findItemOfDay } from '@/feature/calendar/selectors';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import { setNumberOfComments } from '@/feature/comments/actions';
import * as actions from './actions';
import { bodyStatsChangeEpics } from './changeEpics';
import { bodyStatsEntryEpics, toScreen } from './entryEpics';
import type { BodyStatEntry } from './model';
import { load, toStored, whileInProgress } from './loading';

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
      return addToDates(
        store,
        freeDates,
        (day) => bodyStatsService.add(client, day),
        InfoBlock.showAddedBlock,
        (day) => load(store, () => bodyStatsService.get(client, day)),
      );
    }),
  );

const checkDateEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(actions.checkDateForBodystats),
    mergeMap(({ payload: { date } }) => {
      const client = User.getClientContext(store.getState());
      const add$ = defer(() => bodyStatsService.add(client, date)).pipe(
        mergeMap(({ data: { bodyStatsID: id, numberOfComments } }) => [
          actions.openBodyStats(id, date, undefined, true, client, 'BodyStats', true),
          setNumberOfComments({ attachTo: id, numberOfComments }),
          refreshCalendar(),
        ]),
        orFail(tellNotAdded),
      );
      const open = (entry: BodyStatEntry) => [
        ...toStored(entry),
        toScreen({ id: entry.id, date, userID: client, route: 'BodyStats', isCreatedFromGraph: true }),
      ];
      const entry$ = defer(() => bodyStatsService.get(client, date)).pipe(
        mergeMap((entry) => (entry ? open(entry) : whileCalendarLoads(store, add$))),
        orFail(tellNotAdded),
      );
      return steer(store, whileInProgress(store, entry$), actions.openBodyStats);
    }),
  );

export const bodyStatsEpic = combineEpics(addEpic, checkDateEpic, bodyStatsEntryEpics, bodyStatsChangeEpics);
