import { EMPTY, map, mergeMap, of, type Observable } from 'rxjs';
import type { DailyExercise, DailyWorkout } from '@/api/workoutRecord';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { followItem, saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { forShownUser } from '@/base/effects/forShownUser';
import { saveAtService } from '@/base/saving/saveAtService';
import { refreshCalendar } from '@/feature/calendar/actions';
import { refreshTrainingAndMealPlan } from '@/feature/trainingPlans/actions';
import { getDailyWorkout, updateWorkout } from '@/feature/workout/actions';
import { dailyExerciseById } from '@/feature/workout/groups';
import { saveOfDay } from '@/feature/workout/saveOfDay';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import {
  workoutAddFreeStyle,
  workoutAddToPlan,
  workoutBuilderLocalData,
  workoutBuilderSave,
  workoutSaveDailyAndDef,
  workoutSaveDailyWorkout,
  workoutSaveLocalWorkout,
  workoutSaveWorkoutDef,
} from './actions';
import { buildExercises, freeStyleTemplate, SETS, workoutTemplate } from './model';
import type { BuiltFor, BuiltWorkout, SavingMode } from './reducer';
import { getWorkoutDef } from '@/feature/workoutDef/actions';

const SAVES = {
  newWorkoutDef: workoutAddToPlan,
  newFreestyle: workoutAddFreeStyle,
  saveWorkoutDef: workoutSaveWorkoutDef,
  saveDailyWorkout: workoutSaveDailyWorkout,
  localStateWorkout: workoutSaveLocalWorkout,
  saveDailyAndDef: workoutSaveDailyAndDef,
} satisfies Record<SavingMode, unknown>;

const dispatcherEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(workoutBuilderSave),
    mergeMap((action): Action[] => {
      const { data, mode } = store.getState().workoutBuilder.workout;
      if (data.length === 0) return [showInfo("Can't save", 'Workout must have at lease 1 exercise')];
      // With all that the builder needs to hear of the end.
      return mode ? [{ ...action, ...SAVES[mode]() }] : [];
    }),
  );

/** What was edited, as the service takes it. */
function toEdited({ type, data, rounds, instructions }: BuiltWorkout) {
  if (type !== 'workoutCircuit') return { rounds, instructions, exercises: buildExercises(data) };
  // As many as the builder shows.
  const shown = rounds ?? SETS;
  return { rounds: shown, instructions, exercises: buildExercises(data, shown) };
}

interface Saved<Mode extends SavingMode> {
  built: BuiltFor<Mode>;
  state: RootState;
  userID: number;
  services: ServiceRegistry;
}

/** A new workout begins with 3 rounds, and tells who has made it. */
function toNew({ built, state, userID }: Saved<'newWorkoutDef'> | Saved<'newFreestyle'>) {
  const { name, type } = built;
  const id = User.signedInId(state);
  const { firstName, lastName } = User.profile(state, id);
  const { rounds, instructions, exercises } = toEdited(built);
  return {
    workout: { userID, name, type, instructions, createdBy: { id, firstName, lastName } },
    edited: { rounds: rounds ?? SETS, exercises },
  };
}

/** The service may keep a changed workout under a new id. */
const reload = (workout: Pick<DailyWorkout, 'id'>, [id = workout.id]: readonly number[]) =>
  id === workout.id ? getDailyWorkout(id) : updateWorkout(id, workout.id);

const isFor = <Mode extends SavingMode>(mode: Mode, built: BuiltWorkout): built is BuiltFor<Mode> =>
  built.mode === mode;

/** Gives what follows from the save. Until then the builder stays open with all that was edited. */
const saveEpic =
  <Mode extends SavingMode>(mode: Mode, save: (saved: Saved<Mode>) => Observable<Action[]>): AppEpic =>
  (action$, store, services) =>
    action$.pipe(
      ofAction(SAVES[mode]),
      mergeMap((action) => {
        const state = store.getState();
        const built = state.workoutBuilder.workout;
        if (!isFor(mode, built)) return EMPTY;
        return forShownUser(store, (userID) =>
          saveAtService(
            action,
            () => save({ built, state, userID, services }),
            (after) => after,
            (refusal) => of(showInfo(dialogs.errorSave, refusal?.message)),
          ),
        );
      }),
    );

const toPlanEpic = saveEpic('newWorkoutDef', (saved) => {
  const { workout, edited } = toNew(saved);
  const { trainingPlanID } = saved.built;
  return saved.services.trainingPlanService
    .addWorkout$({ trainingPlanID, workoutDef: { ...workoutTemplate(workout), ...edited } })
    .pipe(map(() => [refreshTrainingAndMealPlan()]));
});

const freestyleEpic = saveEpic('newFreestyle', (saved) => {
  const { workout, edited } = toNew(saved);
  const dailyWorkouts = saved.built.dates.map((date) => ({
    ...freeStyleTemplate({ ...workout, name: 'Freestyle workout', date }),
    ...edited,
  }));
  return saved.services.dailyWorkoutService.set$({ dailyWorkouts }).pipe(map(() => [refreshCalendar()]));
});

const definitionEpic = saveEpic('saveWorkoutDef', ({ built, state, services }) => {
  const { originalData: original, trainingPlanID } = built;
  const workoutDef = { ...original, ...toEdited(built) };
  return saveOrEnterAnew<{ data: { id?: number } }>(
    () => services.workoutDefService.set$(workoutDef),
    () => services.trainingPlanService.addWorkout$({ trainingPlanID, workoutDef: { ...workoutDef, id: 0 } }),
  ).pipe(
    map(({ data: { id = original.id } }) => [
      ...followItem(state, ['WorkoutDef'], original.id, id),
      getWorkoutDef({ id, planId: trainingPlanID }),
      refreshTrainingAndMealPlan(),
    ]),
  );
});

/** A builder can stand open for days. What the client has done in the workout meanwhile stays. */
const saveDay = (
  { dailyWorkoutService }: ServiceRegistry,
  original: DailyWorkout,
  edited: Partial<DailyWorkout> & { exercises: DailyExercise[] },
) =>
  saveOrEnterAnew(
    () => dailyWorkoutService.get$(original.userID, [original.id]).pipe(map(({ data }) => data.dailyWorkouts[0])),
    () => of(original),
  ).pipe(
    mergeMap((now = original) => {
      const exercises = edited.exercises.map((row) => {
        const placed = now.exercises.find(dailyExerciseById(row));
        const before = original.exercises.find(dailyExerciseById(row))?.stats ?? [];
        const kept = row.stats ?? [];
        // Results may have been taken back, too; those of sets that were taken out here go.
        const end = kept.length < before.length ? kept.length : undefined;
        return placed ? { ...row, stats: (placed.stats ?? []).slice(0, end) } : row;
      });
      const isLeftOut = (row: DailyExercise) => !edited.exercises.some(dailyExerciseById(row));
      // Nobody meant these results when the exercise was left out.
      const isUnseen = (row: DailyExercise) => !original.exercises.find(dailyExerciseById(row))?.stats?.length;
      const done = now.exercises.filter((row) => row.stats?.length && isLeftOut(row) && isUnseen(row));
      return saveOfDay({ ...now, ...edited, exercises: [...exercises, ...done] }, (workout) =>
        dailyWorkoutService.set$({ dailyWorkouts: [workout] }),
      );
    }),
  );

const dailyEpic = saveEpic('saveDailyWorkout', ({ built, services }) => {
  const { originalData: original } = built;
  const hasOverride = (built.instructions ?? '') !== (original.instructions ?? '');
  return saveDay(services, original, { ...toEdited(built), hasOverride }).pipe(
    map(({ data }) => [reload(original, data.dailyWorkoutIDs)]),
  );
});

/** First the workout of the plan, unless that has lost it, then that of the day. */
const dailyAndDefinitionEpic = saveEpic('saveDailyAndDef', ({ built, state, services }) => {
  const { originalData: original, trainingPlanID: id } = built;
  const edited = toEdited(built);
  const changed = { ...edited, instructions: edited.instructions || original.instructions };
  // What was done on the day stays there: it would stand in each workout that is scheduled from now on.
  const exercises = edited.exercises.map(({ def }) => ({ def }));
  return saveOrEnterAnew<unknown>(
    () => services.workoutDefService.set$({ ...changed, exercises, id }),
    () => of(null),
  ).pipe(
    mergeMap(() => saveDay(services, original, changed)),
    map(({ data }) => [
      getWorkoutDef({ id, planId: state.workoutDef.data[id]?.planId ?? undefined }),
      refreshTrainingAndMealPlan(),
      reload(original, data.dailyWorkoutIDs),
    ]),
  );
});

const localEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(workoutSaveLocalWorkout),
    map(() => workoutBuilderLocalData(toEdited(store.getState().workoutBuilder.workout))),
  );

export const saveBuilderEpic = combineEpics(
  dispatcherEpic,
  toPlanEpic,
  freestyleEpic,
  definitionEpic,
  dailyEpic,
  dailyAndDefinitionEpic,
  localEpic,
);
