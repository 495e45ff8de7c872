import { MODES, SUMMARY_TYPES, type BrokenRecord, type SummaryModel } from '@/feature/summary/model';
import { buildStreaksTitle, buildWeightTitle, buildWorkoutTitle } from '@/feature/summary/titles';

const cycling: BrokenRecord = {
  dailyExerciseID: 9240869,
  exerciseID: 243,
  name: 'Cycling',
  recordType: 'cardio',
  bestStats: { maxSpeed: 30, maxSpeedIncrease: 3, maxDistance: 10, maxDistanceIncrease: 1 },
  stats: [
    { attribute: 'Fastest Avg Speed', value: 30, unit: 'mi/h', improvement: 3, type: 'maxSpeed' },
    { attribute: 'Max Distance Ever', value: 10, unit: 'mi', improvement: 1, type: 'maxDistance' },
    {
      attribute: 'Fastest Pace Ever',
      value: '2',
      unit: 'm/mi',
      improvement: '2',
      unitImprovement: 'm/mi',
      type: 'pace',
    },
  ],
};

const severalBests: BrokenRecord[] = [
  {
    dailyExerciseID: 9251801,
    exerciseID: 110143,
    name: 'Timed strengths',
    recordType: 'timedStrength',
    bestStats: { maxLoad: 4, maxLoadIncrease: 3, maxLoadTime: 2, maxLoadWeight: 2 },
    stats: [{ attribute: 'Max Volume (Weight over time)', unit: '%', improvement: 300, type: 'maxLoad' }],
  },
  {
    dailyExerciseID: 9251802,
    exerciseID: 137,
    name: 'Running',
    recordType: 'cardio',
    bestStats: { maxSpeed: 15, maxSpeedIncrease: 7, maxDistance: 20, maxDistanceIncrease: 8 },
    stats: [
      { attribute: 'Fastest Avg Speed', value: 15, unit: 'mi/h', improvement: 7, type: 'maxSpeed' },
      { attribute: 'Max Distance Ever', value: 20, unit: 'mi', improvement: 8, type: 'maxDistance' },
    ],
  },
  {
    dailyExerciseID: 9251803,
    exerciseID: 367,
    name: 'Ab Crunch',
    recordType: 'endurance',
    bestStats: { maxReps: 22, maxRepsIncrease: 6 },
    stats: [{ attribute: 'Max Reps Ever', value: 22, unit: 'rep', improvement: 6, type: 'maxReps' }],
  },
];

const ofWorkout = (model: Omit<SummaryModel, 'title' | 'subtitle'>): SummaryModel => ({
  ...model,
  ...buildWorkoutTitle(model),
});

/** Made anew each time: some titles change. */
export const sampleSummaries = {
  habit(): SummaryModel {
    const model = { summaryType: SUMMARY_TYPES.MilestoneStreak, mode: MODES.Habit, milestone: 15 };
    const streak = { currentStreak: 1, longestStreak: 1, milestoneHabit: 15, nextMilestone: 20 };
    return { ...model, ...buildStreaksTitle(model, streak) };
  },
  completed: () => ofWorkout({ summaryType: SUMMARY_TYPES.CompletedWorkout, mode: MODES.Workout, total: 17 }),
  cardioMilestone: () =>
    ofWorkout({
      summaryType: SUMMARY_TYPES.Milestone,
      mode: MODES.Cardio,
      total: 75,
      milestone: 75,
      brokenRecords: [cycling],
    }),
  personalBests: () =>
    ofWorkout({
      summaryType: SUMMARY_TYPES.PersonalBest,
      mode: MODES.Workout,
      total: 2,
      milestone: 0,
      brokenRecords: severalBests,
    }),
  weight: (): SummaryModel => ({
    summaryType: SUMMARY_TYPES.GoalWeight,
    mode: MODES.Weight,
    ...buildWeightTitle('loose', 5, 'kg'),
  }),
};
