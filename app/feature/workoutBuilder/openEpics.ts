import { filter, map, mergeMap, of, type Observable } from 'rxjs';
import type { DailyWorkout, WorkoutDefinition } from '@/api/workoutRecord';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, exhaustMapBy, ofAction, type Action } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import { whileWorkoutLoads } from '@/feature/workout/progress';
import { workoutOwner } from '@/feature/workout/selectors';
import { navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import {
  editDailyWorkout,
  editWorkoutDef,
  workoutBuilderAddWOD,
  workoutBuilderAddWorkoutDef,
  workoutBuilderClear,
  workoutBuilderData,
} from './actions';
import { convertExercisesToData } from './model';
import type { OpenedWorkout } from './reducer';

// The ways into the builder.

/** Begins anew: after a restart the builder may still hold what somebody else has left. */
const open = (workout: OpenedWorkout, qdUsageInfo?: object): Action[] => [
  workoutBuilderClear(),
  workoutBuilderData({ workout }),
  navigateTo('WorkoutBuilder', { qdUsageInfo, transition: { type: 'slideVertical' } }),
];

const fromRecord = ({ name, type, rounds, instructions, exercises }: WorkoutDefinition) => ({
  name,
  type,
  rounds: rounds ?? null,
  instructions: instructions ?? null,
  data: convertExercisesToData(exercises),
});

/** What is gone, or does not load, opens nothing, and the user is told. */
const load = <Loaded extends WorkoutDefinition>(
  store: { getState: () => RootState },
  workoutId: number,
  workout$: Observable<Loaded | undefined>,
  qdUsageInfo: object | undefined,
  purpose: (workout: Loaded) => OpenedWorkout,
): Observable<Action> => {
  const isOnTop = watchTop(store);
  return whileWorkoutLoads(
    workoutId,
    workout$.pipe(
      filter(isOnTop),
      mergeMap((workout) =>
        workout
          ? open({ ...fromRecord(workout), ...purpose(workout) }, { type: workout.type, ...qdUsageInfo })
          : [showInfo(dialogs.errorRetrieve)],
      ),
      orFail(() => of(showInfo(dialogs.errorRetrieve))),
    ),
  );
};

const newDefinitionEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(workoutBuilderAddWorkoutDef),
    mergeMap(({ payload }) => {
      const isOnTop = watchTop(store);
      return forShownUser(store, (userID) =>
        workoutDefService.isExist$(payload.name, payload.trainingPlanID, userID),
      ).pipe(
        filter(isOnTop),
        mergeMap(({ data }) =>
          data.isExist ? [showInfo('', dialogs.errorNonUniqueName)] : open({ ...payload, mode: 'newWorkoutDef' }),
        ),
        orFail(() => of(showInfo('', dialogs.errorAdd))),
      );
    }),
  );

const newFreestyleEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(workoutBuilderAddWOD),
    mergeMap(({ payload: { type, dates } }) => open({ type, dates, style: 'freeStyle', mode: 'newFreestyle' })),
  );

const definitionEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(editWorkoutDef),
    exhaustMapBy(
      ({ payload }) => payload.workoutId,
      ({ payload: { workoutId, trainingPlanID, qdUsageInfo } }) =>
        load(
          store,
          workoutId,
          forShownUser(store, (userID) => workoutDefService.get$(userID, [workoutId])).pipe(
            map(({ data }) => data.workoutDef[0]),
          ),
          qdUsageInfo,
          (originalData) => ({ mode: 'saveWorkoutDef', trainingPlanID, originalData }),
        ),
    ),
  );

const dailyEpic: AppEpic = (action$, store, { dailyWorkoutService }) =>
  action$.pipe(
    ofAction(editDailyWorkout),
    exhaustMapBy(
      ({ payload }) => payload.workoutId,
      ({ payload: { workoutId, editState, mode, qdUsageInfo } }) =>
        editState
          ? open({ ...fromRecord(editState), mode: 'localStateWorkout' }, qdUsageInfo)
          : load<DailyWorkout>(
              store,
              workoutId,
              // A trainer may look at it without being in the client's account.
              forShownUser(store, () =>
                dailyWorkoutService.get$(workoutOwner(store.getState(), workoutId), [workoutId]),
              ).pipe(map(({ data }) => data.dailyWorkouts[0])),
              qdUsageInfo,
              (originalData) => ({ mode, trainingPlanID: originalData.workoutID, originalData }),
            ),
    ),
  );

export const openBuilderEpic = combineEpics(newDefinitionEpic, newFreestyleEpic, definitionEpic, dailyEpic);
