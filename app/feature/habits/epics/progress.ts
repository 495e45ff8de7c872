import { EMPTY, filter, map, mergeMap, of, startWith, switchMap, takeUntil, timer } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { isBusy } from '@/base/busy/useIsBusy';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveSessionUser } from '@/base/session/actions';
import { clearData } from '@/core/actions';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { busyMonths } from '../model';
import { generateMonthsFromStartEnd, splitItemsIntoKeys } from '../months';
import { getHabitCalendarState } from '../selectors';

/** Milliseconds to turn on before the service is asked. */
const PAUSE = 500;

const openForPlan: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.openProgressCalendarForHabit),
    mergeMap(({ payload: { habitId, date } }) => {
      const habit$ = habitsService.get$(habitId).pipe(
        map((habit) => actions.openProgressCalendar(habit, date)),
        orFail(() => of(showInfo(dialogs.errorRetrieve))),
      );
      return steer(store, habit$, actions.openProgressCalendar);
    }),
  );

/** Each month is asked for once, unless it did not come. */
const loadMonths: AppEpic = (action$, store, { habitsService }) => {
  const asked$ = action$.pipe(ofAction(actions.getHabitCalendarByStartDate));
  const month$ = asked$.pipe(
    mergeMap(({ payload }) => {
      const { startDate, endDate } = payload;
      const state = store.getState();
      const what = busyMonths(startDate);
      const held = getHabitCalendarState(state);
      if (isBusy(state, what) || generateMonthsFromStartEnd(startDate, endDate).every((month) => held[month]))
        return EMPTY;
      const turned$ = asked$.pipe(filter((next) => next.payload.startDate !== startDate));
      const loaded$ = timer(PAUSE).pipe(
        takeUntil(turned$),
        mergeMap(() => habitsService.getDailyItemList$(payload)),
        map(({ habitsDailyItems }) =>
          actions.habitCalendarUpdate(splitItemsIntoKeys({ startDate, endDate, habitsDailyItems })),
        ),
        orFail(),
      );
      return whileBusy(what, loaded$);
    }),
  );
  // The calendar of another habit neither waits for the last one's days nor gets them.
  return action$.pipe(
    ofAction(actions.resetHabitCalendar, saveSessionUser, clearData),
    startWith(null),
    switchMap(() => month$),
  );
};

export const progressEpics = combineEpics(openForPlan, loadMonths);
