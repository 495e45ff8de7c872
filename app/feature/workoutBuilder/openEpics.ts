import { concat, defer, filter, map, mergeMap, of, type Observable } from 'rxjs';
import type { DailyWorkout, WorkoutDefinition } from '@/api/workoutRecord';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, exhaustMapBy, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { orFail } from '@/base/effects/orFail';
import { tellFailure } from '@/base/effects/orTell';
import { whileWorkoutLoads } from '@/feature/workout/progress';
import { workoutOwner } from '@/feature/workout/selectors';
import { toSaved } from '@/base/saving/saveAtService';
import { NAVIGATION_PREFIX, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import {
  buildersOpen,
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

type Store = StateReader<RootState>;

const openBuilders = (store: Store) =>
  store.getState().nav.routes.flatMap(({ routeName, key }) => (routeName === 'WorkoutBuilder' ? [key] : []));

/** Begins anew: after a restart the builder may still hold what somebody else has left. */
const open = (store: Store, workout: OpenedWorkout, qdUsageInfo?: object): Observable<Action> =>
  concat(
    of(navigateTo('WorkoutBuilder', { qdUsageInfo, transition: { type: 'slideVertical' } })),
    defer(() => [buildersOpen(openBuilders(store)), workoutBuilderClear(), workoutBuilderData({ workout })]),
  );

/** One builder may stand above another: a notice leads to the next client's workout, say. */
const comeBackEpic: AppEpic = (action$, store) =>
  action$.pipe(
    filter(({ type }) => type.startsWith(NAVIGATION_PREFIX)),
    map(() => openBuilders(store)),
    filter((keys) => keys.length > 0 && keys.at(-1) !== store.getState().workoutBuilder.key),
    map((keys) => buildersOpen(keys)),
  );

const fromRecord = ({ name, type, rounds, instructions, exercises }: WorkoutDefinition) => ({
  name,
  type,
  rounds: rounds ?? null,
  instructions: instructions ?? null,
  data: convertExercisesToData(exercises),
});

/** What is gone, or does not load, opens nothing, and the user is told. */
const load = <Loaded extends WorkoutDefinition>(
  store: Store,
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
          ? open(store, { ...fromRecord(workout), ...purpose(workout) }, { type: workout.type, ...qdUsageInfo })
          : [showInfo(dialogs.errorRetrieve)],
      ),
      orFail(() => of(showInfo(dialogs.errorRetrieve))),
    ),
  );
};

const newDefinitionEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(workoutBuilderAddWorkoutDef),
    mergeMap((action) => {
      const { payload } = action;
      const isOnTop = watchTop(store);
      return forShownUser(store, (userID) =>
        workoutDefService.isExist$(payload.name, payload.trainingPlanID, userID),
      ).pipe(
        filter(isOnTop),
        mergeMap(({ data }) =>
          data.isExist
            ? [showInfo('', dialogs.errorNonUniqueName)]
            : concat(open(store, { ...payload, mode: 'newWorkoutDef' }), toSaved(action)),
        ),
        orFail((error) => tellFailure(error, dialogs.errorAdd)),
      );
    }),
  );

const newFreestyleEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(workoutBuilderAddWOD),
    mergeMap(({ payload: { type, dates } }) => open(store, { type, dates, style: 'freeStyle', mode: 'newFreestyle' })),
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
          ? open(store, { ...fromRecord(editState), mode: 'localStateWorkout' }, qdUsageInfo)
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

export const openBuilderEpic = combineEpics(
  comeBackEpic,
  newDefinitionEpic,
  newFreestyleEpic,
  definitionEpic,
  dailyEpic,
);
