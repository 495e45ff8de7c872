import { mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import type { AppEpic } from '@/root/types';
import { dailyWorkoutMoved, deleteDailyWorkoutCalendar, moveDailyWorkout } from './actions';

const deleteEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(deleteDailyWorkoutCalendar),
    mergeMap(({ payload: { id } }) =>
      changeItem(() => dailyWorkoutService.delete$([id], User.openAccountId(store.getState()))),
    ),
  );

const moveEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(moveDailyWorkout),
    mergeMap((item) => {
      const { id, newDate } = item;
      const save = () => dailyWorkoutService.moveToDate$(id, User.openAccountId(store.getState()), newDate);
      return saveMove(save, item, { moved: [dailyWorkoutMoved(id, newDate)] });
    }),
  );

export const workoutChangeEpics = combineEpics(deleteEpic, moveEpic);
