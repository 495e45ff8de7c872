import { concat, debounceTime, defer, EMPTY, map, mergeMap, of, startWith, switchMap } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveSessionUser } from '@/base/session/actions';
import { clearData } from '@/core/actions';
import { steer } from '@/navigation/steer';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { generateMonthsFromStartEnd, setMonthsInProgress, splitItemsIntoKeys } from '../months';
import { getHabitCalendarInProgressState, getHabitCalendarState } from '../selectors';

/** Milliseconds without a further request. */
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
  const month$ = defer(() =>
    action$.pipe(
      ofAction(actions.getHabitCalendarByStartDate),
      debounceTime(PAUSE),
      mergeMap(({ payload }) => {
        const { startDate, endDate } = payload;
        const held = getHabitCalendarState(store.getState());
        const loading = getHabitCalendarInProgressState(store.getState());
        const months = generateMonthsFromStartEnd(startDate, endDate);
        if (months.every((month) => held[month] ?? loading[month])) return EMPTY;
        const tell = (isLoading: boolean) =>
          of(actions.habitCalendarInProgressUpdate(setMonthsInProgress(startDate, endDate, isLoading)));
        return concat(
          tell(true),
          habitsService.getDailyItemList$(payload).pipe(
            mergeMap(({ habitsDailyItems }) => [
              actions.habitCalendarUpdate(splitItemsIntoKeys({ startDate, endDate, habitsDailyItems })),
            ]),
            orFail(),
          ),
          tell(false),
        );
      }),
    ),
  );
  // The calendar of another habit neither waits for the last one's days nor gets them.
  return action$.pipe(
    ofAction(actions.resetHabitCalendar, saveSessionUser, clearData),
    startWith(null),
    switchMap(() => month$),
  );
};

export const progressEpics = combineEpics(openForPlan, loadMonths);
