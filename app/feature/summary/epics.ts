import { ignoreElements, map, tap } from 'rxjs';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { units, unitsShort } from '@/base/settings/units';
import { fetchGoals } from '@/feature/goals/actions';
import type { AppEpic, RootState } from '@/root/types';
import { toShortText } from '@/ui/format/numbers';
import * as actions from './actions';
import { buildStats, calculateFastestPace, calculatePace, summaryBuilders } from './bestStats';
import { getHabitSummaryType, getSummaryType } from './kinds';
import type { BrokenRecord, SummaryModel } from './model';
import { summaryScreen } from './summaryScreen';
import { buildGoalTitle, buildStreaksTitle, buildWeightTitle, buildWorkoutTitle } from './titles';

/** A pace follows from the speed: the service does not send it. */
function withPace({ bestStats }: BrokenRecord) {
  const { maxSpeed, maxSpeedIncrease } = bestStats;
  if (!maxSpeed || !maxSpeedIncrease) return bestStats;
  return {
    ...bestStats,
    pace: calculatePace(maxSpeed),
    paceImprove: calculateFastestPace(maxSpeed, maxSpeedIncrease),
  };
}

interface Completed {
  mode: 'workout' | 'cardio';
  records: BrokenRecord[];
  milestone: number | null;
  total: number | undefined;
  id?: number;
}
function buildCompleted(state: RootState, { mode, records, milestone, total, id }: Completed): SummaryModel {
  const brokenRecords = records.map((record) => ({
    ...record,
    stats: buildStats({
      builders: summaryBuilders,
      bestStats: mode === 'cardio' ? withPace(record) : record.bestStats,
      units: unitsShort(state),
      withImprove: true,
      recordType: record.recordType,
      id: mode === 'cardio' ? record.exerciseID : undefined,
    }),
  }));
  const summaryType = getSummaryType(brokenRecords, total ?? null, milestone);
  const model = {
    summaryType,
    mode,
    total: total ?? null,
    milestone: summaryType === 'milestone' ? (milestone ?? 0) : 0,
    brokenRecords,
    ...(id !== undefined && { id }),
  };
  return { ...model, ...buildWorkoutTitle(model) };
}

const workoutEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.showSummaryWorkout),
    tap(({ payload: { userID } }) => {
      const state = store.getState();
      const { brokenRecords: records, milestone } = state.workout;
      const total = state.clientSummary.byClient[userID]?.workoutsTotal;
      summaryScreen.show(buildCompleted(state, { mode: 'workout', records, milestone, total }));
    }),
    ignoreElements(),
  );

const cardioEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.showSummaryCardio),
    tap(({ payload: { id, userID } }) => {
      const state = store.getState();
      const { brokenRecords: record, milestone } = state.cardio;
      const total = state.clientSummary.byClient[userID]?.cardioTotal;
      summaryScreen.show(
        buildCompleted(state, { mode: 'cardio', records: record ? [record] : [], milestone, total, id }),
      );
    }),
    ignoreElements(),
  );

const habitEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.showSummaryHabit),
    tap(({ payload: streak }) => {
      const summaryType = getHabitSummaryType(streak);
      if (!summaryType) return;
      const milestone = summaryType === 'milestoneStreak' ? (streak.milestoneHabit ?? 0) : 0;
      summaryScreen.show({ summaryType, mode: 'habit', milestone, ...buildStreaksTitle({ summaryType }, streak) });
    }),
    ignoreElements(),
  );

const goalEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.showSummaryBodyStats, actions.showSummaryCustomGoal),
    map((action) => {
      const state = store.getState();
      if (actions.showSummaryBodyStats.match(action)) {
        const { weightGoal, startWeight, currentWeight } = action.payload;
        const amount = Number(toShortText(Math.abs(startWeight - currentWeight)));
        const texts = buildWeightTitle(weightGoal < startWeight ? 'loose' : 'gain', amount, units(state).unitWeight);
        summaryScreen.show({ mode: 'weight', summaryType: 'goalWeight', ...texts });
      } else summaryScreen.show({ mode: 'custom', summaryType: 'goalHit', ...buildGoalTitle() });
      return fetchGoals(action.payload.userID);
    }),
  );

export const summaryEpics = combineEpics(workoutEpic, cardioEpic, habitEpic, goalEpic);
