import { defer, ignoreElements, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { whileWorkoutLoads } from '@/feature/workout/progress';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { applyDailyWorkoutToPlan, duplicateWorkoutDef, getWorkoutDef, renameWorkoutDef } from './actions';

// Changes of a phase's workout without the builder.

const NAME_TAKEN = 20;

const change = (id: number, send: () => Observable<Action>, failure: string) =>
  whileWorkoutLoads(
    id,
    defer(send).pipe(
      orFail((error) => {
        const refusal = getErrorResponseData(error);
        const isTaken = refusal?.code === NAME_TAKEN;
        return of(isTaken ? showInfo('', dialogs.errorNonUniqueName) : showInfo(failure, refusal?.message));
      }),
    ),
  );

const renameEpic: AppEpic = (action$, _store, { workoutDefService }) =>
  action$.pipe(
    ofAction(renameWorkoutDef),
    mergeMap(({ payload: { id, planId, name } }) =>
      change(
        id,
        () =>
          workoutDefService
            .set$({ id, name })
            .pipe(mergeMap(() => [getWorkoutDef({ id, planId }), refreshTrainingAndMealPlan()])),
        dialogs.errorSave,
      ),
    ),
  );

const duplicateEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(duplicateWorkoutDef),
    exhaustMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, planId, name } }) => {
        const isOnTop = watchTop(store, 'WorkoutDef');
        return change(
          id,
          () =>
            workoutDefService
              .copy$(id, planId, User.openAccountId(store.getState()), name)
              .pipe(mergeMap(() => [...(isOnTop() ? [navigateBack()] : []), refreshTrainingAndMealPlan()])),
          "Can't duplicate workout",
        );
      },
    ),
  );

const applyEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(applyDailyWorkoutToPlan),
    mergeMap(({ payload: { id, workoutData } }) => {
      const { userID = User.openAccountId(store.getState()), exercises: tracked = [] } = workoutData[0] ?? {};
      return change(
        id,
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
            ignoreElements(),
          ),
        "Can't apply changes to training plan",
      );
    }),
  );

export const changeWorkoutDefEpic = combineEpics(renameEpic, duplicateEpic, applyEpic);
