import { mergeMap } from 'rxjs';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { navigateBack, navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState } from '@/root/types';
import * as actions from '../actions';
import { HABIT_TYPES, isPortionGuide } from '../library';
import { PLAN_STATUS } from '../model';

const fromBelow = { transition: { type: 'slideVertical' } } as const;
const fromTheSide = { transition: { type: 'slideHorizontal' } } as const;

type Creator<Payload> = ((...args: never[]) => { type: string; payload: Payload }) & { type: string };

/** Needs nothing from the service. */
const on =
  <Payload>(creator: Creator<Payload>, toActions: (payload: Payload, state: RootState) => Action[]): AppEpic =>
  (action$, store) =>
    action$.pipe(
      ofAction(creator),
      mergeMap(({ payload }) => toActions(payload, store.getState())),
    );

export const openingEpics = combineEpics(
  on(actions.openHabitList, () => [navigateTo('HabitList')]),
  on(actions.closeHabit, () => [navigateBack()]),
  on(actions.openEditHabit, ({ habit }) => {
    if (habit.type === HABIT_TYPES.customHabit) return [actions.openCustomHabit(habit.userID, habit)];
    return [
      isPortionGuide(habit.type) ? actions.openAddPortionGuides(habit) : actions.openQuellorandHabit(habit.type, habit),
    ];
  }),
  on(actions.openCustomHabit, ({ userID, habit }) => [
    ...(habit ? [] : [actions.getCustomHabitList(userID)]),
    navigateTo('AddCustomHabit', { habit, clientID: userID, ...(habit ? fromBelow : fromTheSide) }),
  ]),
  on(actions.openAddPortionGuides, ({ habit }) => [
    navigateTo('AddPortionGuides', { habit, ...(habit.id ? fromBelow : fromTheSide) }),
  ]),
  on(actions.openQuellorandHabit, ({ habitType, habit }) => [
    navigateTo('QuellorandHabit', { habitType, habit, ...(habit ? fromBelow : fromTheSide) }),
  ]),
  on(actions.openPreviewHabit, ({ id, date, clientID }) => [
    navigateTo('PreviewHabit', { id, date, clientID, ...fromBelow }),
  ]),
  on(actions.openUpcomingHabitPlans, () => [
    actions.resetHabitPlanByStatus(PLAN_STATUS.UPCOMING),
    navigateTo('UpcomingHabits'),
  ]),
  on(actions.openPastHabitGoalPlans, () => [
    actions.resetHabitPlanByStatus(PLAN_STATUS.PAST),
    navigateTo('PastHabitsGoals'),
  ]),
  on(actions.openProgressCalendar, ({ habit, date }) => [
    navigateTo('ProgressCalendar', { habit, date, ...fromBelow }),
  ]),
);
