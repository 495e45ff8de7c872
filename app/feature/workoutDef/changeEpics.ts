import { mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { whileWorkoutLoads } from '@/feature/workout/progress';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { applyDailyWorkoutToPlan, duplicateWorkoutDef, getWorkoutDef, renameWorkoutDef } from './actions';

// Changes of a phase's workout without the builder.

const NAME_TAKEN = 20;

const tell =
  (failure: string) =>
  (refusal: Refusal): Action[] =>
    refusal?.code === NAME_TAKEN ? [showInfo('', dialogs.errorNonUniqueName)] : [showInfo(failure, refusal?.message)];

const renameEpic: AppEpic = (action$, _store, { workoutDefService }) =>
  action$.pipe(
    ofAction(renameWorkoutDef),
    mergeMap((action) => {
      const { id, planId, name } = action.payload;
      const save$ = saveAtService(
        action,
        () => workoutDefService.set$({ id, name }),
        () => [getWorkoutDef({ id, planId }), refreshTrainingAndMealPlan()],
        tell(dialogs.errorSave),
        null,
      );
      return whileWorkoutLoads(id, save$);
    }),
  );

const duplicateEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(duplicateWorkoutDef),
    exhaustMapBy(
      ({ payload }) => payload.id,
      (action) => {
        const { id, planId, name } = action.payload;
        const isOnTop = watchTop(store, 'WorkoutDef');
        const save$ = saveAtService(
          action,
          () => workoutDefService.copy$(id, planId, User.openAccountId(store.getState()), name),
          () => [...(isOnTop() ? [navigateBack()] : []), refreshTrainingAndMealPlan()],
          tell("Can't duplicate workout"),
          null,
        );
        return whileWorkoutLoads(id, save$);
      },
    ),
  );

const applyEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(applyDailyWorkoutToPlan),
    mergeMap(({ payload: { id, workoutData } }) => {
      const { userID = User.openAccountId(store.getState()), exercises: tracked = [] } = workoutData[0] ?? {};
      const save$ = sendChange(
        () =>
          workoutDefService.get$(userID, [id]).pipe(
            mergeMap(
              ({
                data: {
                  workoutDef: [definition],
                },
              }) => {
                if (!definition) throw new Error('The workout of the plan is gone');
                const exercises = tracked.map(({ def }) => ({ def }));
                return workoutDefService.set$({ ...definition, exercises });
              },
            ),
          ),
        () => [],
        tell("Can't apply changes to training plan"),
      );
      return whileWorkoutLoads(id, save$);
    }),
  );

export const changeWorkoutDefEpic = combineEpics(renameEpic, duplicateEpic, applyEpic);
