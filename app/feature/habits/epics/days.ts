import { mergeMap, of } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, exhaustMapBy, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { changeItem } from '@/feature/calendar/changeItem';
import { showSummaryHabit } from '@/feature/summary/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { STATUS } from '../habitHelpers';
import { returnHome } from '../returnHome';
import { findPlanStatusByHabitID, getHabitDailyItem } from '../selectors';
import { tellNotSaved } from './refusal';

export const whileUnderWay = startWithEndWith(actions.previewHabitProgress(true), actions.previewHabitProgress(false));

/** A day as it is held, with its new status. */
const patchDay = (state: RootState, id: number, status: 'scheduled' | 'tracked') =>
  actions.storeHabitByID(id, { ...getHabitDailyItem(state, id), status });

const tellNotDeleted = () => [showInfo(dialogs.errorDelete)];

const complete: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.completeHabit),
    // A second tap would celebrate twice.
    exhaustMapBy(
      ({ payload }) => payload.dailyItemID,
      ({ payload: { dailyItemID } }) => {
        const userID = User.getClientContext(store.getState());
        return whileUnderWay(
          changeItem(
            () => habitsService.setDailyItem$({ userID, dailyItemID, status: STATUS.TRACKED }),
            (streak) => [
              // Whoever has gone on to another client would take it for that one's.
              ...(User.getClientContext(store.getState()) === userID ? [showSummaryHabit(streak)] : []),
              patchDay(store.getState(), dailyItemID, STATUS.TRACKED),
              actions.getDailyItemHabitByID(userID, dailyItemID),
              actions.updateHabitPlans(),
              qdUsageThrowEvent(EVENT_ACTION.HABIT_COMPLETE),
            ],
            tellNotSaved,
          ),
        );
      },
    ),
  );

const revert: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.reverToScheduledHabit),
    mergeMap(({ payload: { dailyItemID } }) => {
      const userID = User.getClientContext(store.getState());
      return whileUnderWay(
        changeItem(
          () => habitsService.setDailyItem$({ userID, dailyItemID, status: STATUS.SCHEDULED }),
          () => [patchDay(store.getState(), dailyItemID, STATUS.SCHEDULED), actions.updateHabitPlans()],
          tellNotSaved,
        ),
      );
    }),
  );

const load: AppEpic = (action$, _store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.getDailyItemHabitByID),
    mergeMap(({ payload: { userID, dailyItemID } }) =>
      whileUnderWay(
        habitsService.getDailyItem$(userID, dailyItemID).pipe(
          mergeMap((item) => [actions.storeHabitByID(dailyItemID, item)]),
          orFail(() => of(showInfo(dialogs.errorRetrieve))),
        ),
      ),
    ),
  );

const deleteDay: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.deleteDailyHabitItem),
    mergeMap(({ payload: { dailyItemID } }) => {
      const state = store.getState();
      const userID = User.getClientContext(state);
      const isOnTop = watchTop(store);
      return whileUnderWay(
        changeItem(
          () => habitsService.deleteDailyItem$(dailyItemID, userID),
          () => [actions.updateHabitPlans(), ...(isOnTop() ? [returnHome(store.getState())] : [])],
          tellNotDeleted,
        ),
      );
    }),
  );

const deletePlan: AppEpic = (action$, store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.deleteHabit),
    mergeMap(({ payload: { habitId } }) => {
      const isOnTop = watchTop(store);
      return whileUnderWay(
        changeItem(
          () => habitsService.delete$(habitId),
          () => {
            InfoBlock.showDeletedBlock();
            const state = store.getState();
            const status = findPlanStatusByHabitID(state, habitId);
            return [
              ...(status ? [actions.getHabitsListByStatus(status)] : []),
              ...(isOnTop() ? [returnHome(state)] : []),
            ];
          },
          tellNotDeleted,
        ),
      );
    }),
  );

export const dayEpics = combineEpics(complete, revert, load, deleteDay, deletePlan);
