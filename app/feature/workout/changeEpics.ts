import { defer, mergeMap, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { changeItem, deleteItem, saveMove } from '@/feature/calendar/changeItem';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
import {
  dailyWorkoutMoved,
  dailyWorkoutRemoved,
  deleteDailyWorkout,
  deleteDailyWorkoutCalendar,
  moveDailyWorkout,
  setStatusDailyWorkout,
  updateWorkout,
  workoutEndEdit,
} from './actions';
import { doneSince } from './doneSince';
import { whileWorkoutLoads } from './progress';
import { selectWorkout, workoutOwner } from './selectors';

const deleteEpic: AppEpic = (action$, _store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(deleteDailyWorkoutCalendar),
    mergeMap(({ payload: { id, userID } }) => changeItem(() => dailyWorkoutService.delete$([id], userID))),
  );

const moveEpic: AppEpic = (action$, _store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(moveDailyWorkout),
    mergeMap((item) => {
      const { id, userID, newDate } = item;
      return saveMove(
        () => dailyWorkoutService.moveToDate$(id, userID, newDate),
        { ...item, type: 'workoutRegular' },
        { moved: [dailyWorkoutMoved(id, newDate)] },
      );
    }),
  );

const revertEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(setStatusDailyWorkout),
    checkConnectionBefore(({ payload: { id, status } }) =>
      whileWorkoutLoads(
        id,
        defer(() => dailyWorkoutService.setStatus$(id, workoutOwner(store.getState(), id), status)).pipe(
          mergeMap(({ data }) => {
            InfoBlock.showRevertedBlock();
            // Results that were being corrected are gone with it.
            return [workoutEndEdit(id), updateWorkout(data.id, id)];
          }),
          orFail(() => of(showInfo('', dialogs.errorSave))),
        ),
      ),
    ),
  );

const deleteOpenEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(deleteDailyWorkout),
    checkConnectionBefore(({ id, userID }) => {
      const { workout } = selectWorkout(store.getState(), id);
      return deleteItem(
        store,
        { id, type: workout?.type ?? 'workoutRegular' },
        {
          send: () => services.dailyWorkoutService.delete$([id], userID),
          screens: ['WorkoutTracker'],
          planned: workout?.status === 'scheduled' && {
            now: () => doneSince(services, userID, workout),
            // Also to who had begun to track it here.
            show: (newId) => [workoutEndEdit(id), updateWorkout(newId, id)],
          },
          deleted: () => [workoutEndEdit(id)],
          forget: dailyWorkoutRemoved(id),
        },
      );
    }),
  );

export const workoutChangeEpics = combineEpics(deleteEpic, moveEpic, revertEpic, deleteOpenEpic);
