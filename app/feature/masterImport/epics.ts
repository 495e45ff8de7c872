import { concat, defer, filter, map, merge, mergeMap, of } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { ask } from '@/base/effects/ask';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { loadPages } from '@/base/pagedList/loadPages';
import { getPrograms } from '@/feature/programs/actions';
import { nextWorkouts } from '@/feature/programs/model';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { openImportMasterProgram, openImportMasterWorkouts } from '@/feature/workoutBuilder/actions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { PAGE } from '@/feature/trainingPlans/model';
import * as actions from './actions';
import { BUSY_MASTER_WORKOUTS, toggleWorkout, type WorkoutCopyRequest } from './model';

/** Why the service refuses a copy: the phase has a workout of this name, or a video workout, which must stay. */
const REFUSALS = { nameExists: 20, videoExists: 1221 } as const;

const stateOf = ({ videoWorkout }: RootState) => videoWorkout.importWorkout;

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openImportMasterProgram, openImportMasterWorkouts),
    mergeMap((action): Action[] => {
      const isProgram = openImportMasterProgram.match(action);
      return [
        actions.resetSelectedWorkoutList(),
        isProgram ? getPrograms() : actions.fetchWorkoutList(),
        actions.toggleShowProgressBar(false),
        isProgram
          ? navigateTo('ImportMasterProgram', { title: 'Master Program' })
          : navigateTo('ImportMasterWorkout', { title: 'Master Workouts' }),
      ];
    }),
  );

const loadEpic: AppEpic = (action$, store, { workoutDefService }) =>
  action$.pipe(
    ofAction(actions.fetchWorkoutList),
    mergeMap(() => {
      const userID = User.signedInId(store.getState());
      const load = (view: 'shared' | 'mine') =>
        defer(() => workoutDefService.getWorkoutList$({ view, userID, start: 0, count: PAGE })).pipe(
          map(({ data: { workouts, total } }) => actions.storeWorkoutList(workouts, total, view)),
          orFail(),
        );
      return whileBusy(BUSY_MASTER_WORKOUTS, merge(load('shared'), load('mine')));
    }),
  );

const loadMoreEpic = loadPages({
  on: [actions.fetchMoreDataForMasterWorkout],
  listOf: ({ payload }) => payload.type,
  userID: User.signedInId,
  wish({ payload: { from, type } }, state) {
    const { workoutList, total } = stateOf(state).workoutsByType[type] ?? { workoutList: [], total: 0 };
    if (from !== 'masterWorkout' || workoutList.length >= total) return null;
    return { query: type, start: workoutList.length };
  },
  name: ({ query }) => nextWorkouts(query),
  ask: ({ query: view, start }, { workoutDefService }, state) =>
    workoutDefService.getWorkoutList$({ view, userID: User.signedInId(state), start, count: PAGE }),
  arrived: ({ data: { workouts, total } }, { query, start }, state) =>
    // The list may have begun anew meanwhile.
    stateOf(state).workoutsByType[query]?.workoutList.length === start
      ? [actions.appendWorkoutList(workouts, total, query)]
      : [],
});

const selectEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.selectWorkout),
    map(({ payload: { workoutObject, multipleSelect } }) =>
      actions.saveSelectedWorkoutList(
        toggleWorkout(stateOf(store.getState()).selectedWorkoutList, workoutObject, multipleSelect),
      ),
    ),
  );

/** The user may have left the import, which goes on without a screen, or opened another page above it. */
const leaveImport = (store: StateReader<RootState>) =>
  watchTop(store, 'ImportMasterProgram', 'ImportMasterWorkout')()
    ? [navigateBack()]
    : [actions.toggleShowProgressBar(false)];

const send = ({ workoutDefService }: ServiceRegistry, request: WorkoutCopyRequest) => {
  const { workoutID, trainingPlanID, userID, name, tags, forceType, type } = request;
  return defer(() => workoutDefService.copy$(workoutID, trainingPlanID, userID, name, tags, forceType, type));
};
/** Those before it may be copied. */
const tellFailure = () => [
  actions.toggleShowProgressBar(false),
  refreshTrainingAndMealPlan(),
  showInfo('', dialogs.errorCopy),
];

const copyEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.saveSelectedWorkout),
    // A second tap must not start a second import.
    filter(({ payload }) => !payload.numberOfSelectedWorkout || !stateOf(store.getState()).showProgressBar),
    mergeMap(({ payload: { numberOfSelectedWorkout, target } }) => {
      const state = store.getState();
      const [workout] = stateOf(state).selectedWorkoutList;
      if (!workout) return [refreshTrainingAndMealPlan(), ...leaveImport(store)];
      const shownUser = User.openAccountId(state);
      // The user may look at another phase, or client, while the rest is copied.
      const { userID, trainingPlanID } = target ?? {
        userID: shownUser,
        trainingPlanID: state.trainingPlans[shownUser]?.selectedPlanId ?? null,
      };
      const request: WorkoutCopyRequest = {
        workoutID: workout.id,
        type: 'trainingPlan',
        userID,
        tags: [],
        trainingPlanID,
        forceType: null,
        name: null,
      };
      const title = "You've Already Used That Name.";
      const taken = `Workout with the name "${workout.title}" already exists in this program.`;
      const refused = (error: unknown) => {
        // Who has left is asked nothing.
        if (stateOf(store.getState()).selectedWorkoutList[0] !== workout) return [refreshTrainingAndMealPlan()];
        switch (getErrorResponseData(error)?.code) {
          case REFUSALS.nameExists:
            return ask(title, `${taken} Do you want to replace it or create a new copy and keep both.`, [
              { text: 'Replace', style: 'destructive', actions: [actions.replaceWorkout(request)] },
              { text: 'Keep Both', actions: [actions.keepBothWorkout(request)] },
              {
                text: dialogs.cancel,
                style: 'cancel',
                // Those before it are copied.
                actions: [actions.toggleShowProgressBar(false), refreshTrainingAndMealPlan(), ...leaveImport(store)],
              },
            ]);
          case REFUSALS.videoExists: {
            const isSingle = numberOfSelectedWorkout === 1;
            const message = `${taken} You can not overwrite the video workout.`;
            const told = (next: Action[]) => ask(title, message, [{ text: 'OK', actions: next }]);
            return isSingle
              ? told([actions.toggleShowProgressBar(false), actions.removeWorkoutFromQueue()])
              : concat(of(actions.removeWorkoutFromQueue()), told([actions.saveSelectedWorkout(undefined, request)]));
          }
          default:
            return tellFailure();
        }
      };
      return concat(
        of(actions.toggleShowProgressBar(true)),
        send(services, request).pipe(
          mergeMap(() => goOn(store.getState(), request)),
          orFail(refused),
        ),
      );
    }),
  );

/** With the next one. Who has left, or chosen anew, only sees what was copied. */
const goOn = (state: RootState, copied: WorkoutCopyRequest) =>
  stateOf(state).selectedWorkoutList[0]?.id === copied.workoutID
    ? [actions.removeWorkoutFromQueue(), actions.saveSelectedWorkout(undefined, copied)]
    : [refreshTrainingAndMealPlan()];

const forceEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.replaceWorkout, actions.keepBothWorkout),
    mergeMap((action) => {
      const forceType = actions.replaceWorkout.match(action) ? 'replace' : 'rename';
      const request = action.payload.workoutObject;
      return send(services, { ...request, forceType }).pipe(
        mergeMap(() => goOn(store.getState(), request)),
        orFail(tellFailure),
      );
    }),
  );

const queueEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.removeWorkoutFromQueue, actions.resetSelectedWorkout),
    mergeMap((action): Action[] =>
      actions.resetSelectedWorkout.match(action)
        ? [actions.resetSelectedWorkoutList(), navigateBack()]
        : [actions.saveSelectedWorkoutList(stateOf(store.getState()).selectedWorkoutList.slice(1))],
    ),
  );

export const masterImportEpics = combineEpics(
  openEpic,
  loadEpic,
  loadMoreEpic,
  selectEpic,
  copyEpic,
  forceEpic,
  queueEpic,
);
