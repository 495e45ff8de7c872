import { noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import type { RootState } from '@/root/types';
import * as User from '@/base/account/selectors';
import { openCalendarAppointment, removeAppointment } from '@/feature/appointments/actions';
import { deleteBodyStats, openBodyStats } from '@/feature/bodyStats/actions';
import { deleteCardio, openCardio } from '@/feature/cardio/actions';
import { deleteFMS, openFMS } from '@/feature/fms/actions';
import { completeHabit, deleteDailyHabitItem, openPreviewHabit } from '@/feature/habits/actions';
import { openNutrition } from '@/feature/nutrition/actions';
import { deletePhoto, deleteTrackedPhotoCalendar, openPhoto } from '@/feature/photos/actions';
import { deleteDailyWorkoutCalendar, openDailyWorkout } from '@/feature/workout/actions';
import { activateAddMenuButton } from './actions';
import type { CalendarItem, CalendarItemKind } from './model';

// The calendar holds what other features own: they open, delete and complete it.

/** What a touch on a row does. That of a day's header adds to the day. */
export function getClickAction(
  type: CalendarItemKind | 'header',
  id: number,
  date: string,
  fromThingsToDo = false,
): Action {
  switch (type) {
    case 'header':
      return activateAddMenuButton(date);
    case 'workoutRegular':
    case 'workoutCircuit':
    case 'workoutInterval':
    case 'workoutVideo':
      return openDailyWorkout({
        id,
        qdUsageInfo: { from: fromThingsToDo ? EVENT_FROM.THINGS_TO_DO : EVENT_FROM.CALENDAR },
      });
    case 'cardio':
      return openCardio(id, date);
    case 'bodyStat':
      return openBodyStats(id, date);
    case 'fms':
      return openFMS(id, date);
    case 'photo':
    case 'reminderPhoto':
      return openPhoto(id, date, type);
    case 'nutrition':
      return openNutrition({ date });
    case 'habit':
      return openPreviewHabit(id, date);
    case 'appointment':
      return openCalendarAppointment(id, date);
    default:
      return noOp();
  }
}

/** A day of food comes from elsewhere and cannot be deleted. */
export function getDeleteAction(type: CalendarItemKind, id: number, date: string): Action {
  switch (type) {
    case 'workoutRegular':
    case 'workoutCircuit':
    case 'workoutInterval':
    case 'workoutVideo':
      return deleteDailyWorkoutCalendar(id);
    case 'cardio':
      return deleteCardio(id);
    case 'bodyStat':
      return deleteBodyStats(id, date);
    case 'fms':
      return deleteFMS(id);
    case 'photo':
      return deleteTrackedPhotoCalendar(id);
    case 'reminderPhoto':
      return deletePhoto(id, type);
    case 'habit':
      return deleteDailyHabitItem(id);
    case 'appointment':
      return removeAppointment(id, date);
    default:
      return noOp();
  }
}

/** All else is completed on its own screen. */
export const getCompleteAction = (type: CalendarItemKind, id: number): Action =>
  type === 'habit' ? completeHabit(id) : noOp();

/** A trainer without a manager's rights doesn't delete appointments of their own. */
export const allowDeleteAppointment = (state: RootState, item: Pick<CalendarItem, 'userID'>) =>
  User.isTrainer(state) && (User.hasPrivilegeManager(state) || item.userID !== User.signedInId(state));

/** Clients keep what their trainer has scheduled, unless the business allows otherwise. */
export function deletePermission(state: RootState, item: CalendarItem | undefined): boolean {
  switch (item?.type) {
    case 'workoutRegular':
    case 'workoutCircuit':
    case 'workoutInterval':
    case 'workoutVideo':
    case 'cardio':
      return (
        item.createdBy?.id === User.signedInId(state) || User.isTrainer(state) || User.allowClientDeleteScheduled(state)
      );
    case 'appointment':
      return allowDeleteAppointment(state, item);
    default:
      return true;
  }
}
