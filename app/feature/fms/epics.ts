import { defer, mergeMap, of } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { combineEpics, ofAction } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded, whileCalendarLoads } from '@/feature/calendar/addToDates';
import { findItemOfDay } from '@/feature/calendar/selectors';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import * as User from '@/base/account/selectors';
import { addFMS, checkDateForFms, openFMS } from './actions';
import { fmsChangeEpics } from './changeEpics';

const { errorAdd, errorNoConnection } = dialogs;

/** Days that have a movement screen already keep it. */
const addEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(addFMS),
    checkConnectionBefore(({ payload: { dates } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(checkDateForFms(date));
      const state = store.getState();
      const freeDates = dates.filter((day) => !findItemOfDay(state, day, 'fms'));
      return addToDates(
        store,
        freeDates,
        (day) => fmsService.add(User.openAccountId(state), day),
        InfoBlock.showAddedBlock,
      );
    }, `${errorAdd}. ${errorNoConnection}`),
  );

const checkDateEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(checkDateForFms),
    mergeMap(({ payload: { date } }) => {
      const state = store.getState();
      const found = findItemOfDay(state, date, 'fms');
      if (found) return of(openFMS(found.id, date));
      const add$ = defer(() => fmsService.add(User.openAccountId(state), date)).pipe(
        mergeMap(({ id }) => [openFMS(id, date), refreshCalendar()]),
        orFail(tellNotAdded),
      );
      return whileCalendarLoads(store, add$);
    }),
  );

export const fmsEpic = combineEpics(addEpic, checkDateEpic, fmsChangeEpics);
