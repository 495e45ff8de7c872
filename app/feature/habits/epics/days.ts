import { mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { toEntryError } from '@/base/effects/entryErrors';
import { combineEpics, exhaustMapBy, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isGone, type Refusal } from '@/base/effects/request';
import { changeItem, deleteUnlessDone } from '@/feature/calendar/changeItem';
import { refreshCalendar } from '@/feature/calendar/actions';
import { showSummaryHabit } from '@/feature/summary/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { returnHome } from '@/navigation/returnHome';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { STATUS } from '../habitHelpers';
import { busyHabitDay, busyHabitPlans } from '../model';
import { findPlanStatusByHabitID, getHabitDailyItem, getWholeDay } from '../selectors';
import { tellNotSaved } from './refusal';

/** A day as it is held, with its new status. */
const patchDay = (state: RootState, id: number, status: 'scheduled' | 'tracked') =>
  actions.storeHabitByID(id, { ...getHabitDailyItem(state, id), status });

const tellNotDeleted = () => [showInfo(dialogs.errorDelete)];
/** The screen of a day that is gone says so from then on. */
const tellNotChanged = (id: number) => (refusal: Refusal) => [
  ...tellNotSaved(refusal),
  ...(isGone(refusal) ? [actions.storeHabitByID(id, null)] : []),
];

const complete: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.completeHabit),
    // A second tap would celebrate twice.
    exhaustMapBy(
      ({ payload }) => payload.dailyItemID,
      ({ payload: { dailyItemID, userID } }) => {
        const account = User.openAccountId(store.getState());
        return whileBusy(
          busyHabitDay(dailyItemID),
          changeItem(
            () => habitsService.setDailyItem$({ userID, dailyItemID, status: STATUS.TRACKED }),
            (streak) => [
              // Whoever has gone on to another client would take it for that one's.
              ...(User.openAccountId(store.getState()) === account ? [showSummaryHabit(streak)] : []),
              patchDay(store.getState(), dailyItemID, STATUS.TRACKED),
              actions.getDailyItemHabitByID(userID, dailyItemID),
              actions.updateHabitPlans(),
              qdUsageThrowEvent(EVENT_ACTION.HABIT_COMPLETE),
            ],
            tellNotChanged(dailyItemID),
          ),
        );
      },
    ),
  );

const revert: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.reverToScheduledHabit),
    mergeMap(({ payload: { dailyItemID, userID } }) =>
      whileBusy(
        busyHabitDay(dailyItemID),
        changeItem(
          () => habitsService.setDailyItem$({ userID, dailyItemID, status: STATUS.SCHEDULED }),
          () => [patchDay(store.getState(), dailyItemID, STATUS.SCHEDULED), actions.updateHabitPlans()],
          tellNotChanged(dailyItemID),
        ),
      ),
    ),
  );

/** What is held stays when the load fails, and the user is told; without it the day's screen says so by itself. */
const load: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.getDailyItemHabitByID),
    switchMapBy(
      ({ payload }) => payload.dailyItemID,
      ({ payload: { userID, dailyItemID, isQuiet } }) =>
        whileBusy(
          busyHabitDay(dailyItemID),
          habitsService.getDailyItem$(userID, dailyItemID).pipe(
            mergeMap((item) => [actions.storeHabitByID(dailyItemID, item)]),
            orFail((error): Action[] => {
              if (toEntryError(error) === 'ENTRY_DELETED')
                return [actions.storeHabitByID(dailyItemID, null), refreshCalendar()];
              return getWholeDay(store.getState(), dailyItemID) && !isQuiet ? [showInfo(dialogs.errorRetrieve)] : [];
            }),
          ),
        ),
    ),
  );

const deleteDay: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.deleteDailyHabitItem),
    mergeMap(({ payload: { dailyItemID, userID } }) => {
      const isOnTop = watchTop(store);
      const isPlanned =
        watchTop(store, 'PreviewHabit')() && getHabitDailyItem(store.getState(), dailyItemID)?.status === 'scheduled';
      const planned = {
        now: () => habitsService.getDailyItem$(userID, dailyItemID),
        show: () => [actions.getDailyItemHabitByID(userID, dailyItemID)],
      };
      const delete$ = changeItem(
        () => habitsService.deleteDailyItem$(dailyItemID, userID),
        () => [actions.updateHabitPlans(), ...(isOnTop() ? [returnHome(store.getState())] : [])],
        tellNotDeleted,
      );
      return whileBusy(busyHabitDay(dailyItemID), isPlanned ? deleteUnlessDone(planned, delete$) : delete$);
    }),
  );

const deletePlan: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.deleteHabit),
    mergeMap(({ payload: { habitId } }) => {
      const state = store.getState();
      const status = findPlanStatusByHabitID(state, habitId);
      const isOnTop = watchTop(store);
      const delete$ = changeItem(
        () => habitsService.delete$(habitId),
        () => {
          InfoBlock.showDeletedBlock();
          return [
            ...(status ? [actions.getHabitsListByStatus(status)] : []),
            ...(isOnTop() ? [returnHome(store.getState())] : []),
          ];
        },
        tellNotDeleted,
      );
      return status ? whileBusy(busyHabitPlans(User.openAccountId(state), status), delete$) : delete$;
    }),
  );

export const dayEpics = combineEpics(complete, revert, load, deleteDay, deletePlan);
