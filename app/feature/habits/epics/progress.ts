import { concat, debounceTime, defer, EMPTY, exhaustMap, mergeMap, of, startWith, switchMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveSessionUser } from '@/base/session/actions';
import { clearData } from '@/core/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import * as actions from '../actions';
import { generateMonthsFromStartEnd, getHabitCalendarByDate, setMonthsInProgress, splitItemsIntoKeys } from '../months';
import { getHabitCalendarState } from '../selectors';

/** Milliseconds without a further request. */
const PAUSE = 500;

const openForPlan: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.openProgressCalendarForHabit),
    mergeMap(({ payload: { habitId, date } }) => {
      const isOnTop = watchTop(store);
      return concat(
        of(actions.previewHabitProgress(true)),
        habitsService.get$(habitId).pipe(
          mergeMap((habit) => {
            const { type, name, userID } = habit;
            return isOnTop() ? [actions.openProgressCalendar({ type, name, userID, date, habit })] : [];
          }),
          orFail(),
        ),
        of(actions.previewHabitProgress(false)),
      );
    }),
  );

/** One request at a time; what comes meanwhile is dropped. */
const loadMonths: AppEpic = (action$, store, { habitsService }) => {
  const month$ = defer(() =>
    action$.pipe(
      ofAction(actions.getHabitCalendarByStartDate),
      debounceTime(PAUSE),
      exhaustMap(({ payload }) => {
        const { type, name, startDate, endDate, userID = User.getClientContext(store.getState()) } = payload;
        const held = getHabitCalendarState(store.getState());
        const months = generateMonthsFromStartEnd(startDate, endDate);
        if (months.every((month) => getHabitCalendarByDate(held, month))) return EMPTY;
        const tell = (isLoading: boolean) =>
          of(actions.habitCalendarInProgressUpdate(setMonthsInProgress(startDate, endDate, isLoading)));
        return concat(
          tell(true),
          habitsService.getDailyItemList$({ userID, type, name, startDate, endDate }).pipe(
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
