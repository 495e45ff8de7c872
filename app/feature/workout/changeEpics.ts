import { concat, defer, mergeMap, of, timer } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { refreshCalendar, removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { finishWorkflow } from '@/navigation/workflow/actions';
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

const deleteEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(deleteDailyWorkoutCalendar),
    mergeMap(({ payload: { id } }) =>
      changeItem(() => dailyWorkoutService.delete$([id], User.getClientContext(store.getState()))),
    ),
  );

const moveEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(moveDailyWorkout),
    mergeMap((item) => {
      const { id, newDate } = item;
      const save = () => dailyWorkoutService.moveToDate$(id, User.getClientContext(store.getState()), newDate);
      return saveMove(save, item, { moved: [dailyWorkoutMoved(id, newDate)] });
    }),
  );

const revertEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(setStatusDailyWorkout),
    checkConnectionBefore(({ payload: { id, status } }) =>
      defer(() => dailyWorkoutService.setStatus$(id, User.getClientContext(store.getState()), status)).pipe(
        mergeMap(({ data }) => {
          InfoBlock.showRevertedBlock();
          // Results that were being corrected are gone with it.
          return [workoutEndEdit(id), updateWorkout(data.id, id)];
        }),
        orFail(() => of(showInfo('', dialogs.errorSave))),
      ),
    ),
  );

/** So long the closing tracker still shows it, in milliseconds. */
const CLOSING_TIME = 1000;
const deleteOpenEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(deleteDailyWorkout),
    checkConnectionBefore(({ id }) => {
      const type = store.getState().workout.data[id]?.[0]?.type;
      const client = User.getClientContext(store.getState());
      return concat(
        of(...(type ? [removeCalendarItem(id, type)] : []), navigateBack()),
        defer(() => dailyWorkoutService.delete$([id], client)).pipe(
          mergeMap(() =>
            concat(
              // No start of the app leads back to what is gone.
              of(workoutEndEdit(id), finishWorkflow()),
              timer(CLOSING_TIME).pipe(mergeMap(() => [dailyWorkoutRemoved(id), refreshCalendar()])),
            ),
          ),
          orFail(() => of(refreshCalendar())),
        ),
      );
    }),
  );

export const workoutChangeEpics = combineEpics(deleteEpic, moveEpic, revertEpic, deleteOpenEpic);
