import { clientAccount, makeState, trainerAccount } from '@/testing/state';
import type { Today } from '@/ui/format/day';
import { convertPlanForRendering, getWorkoutLength } from './display';
import { getAvailableDate, getPlanType, isOngoing, type TrainingPlan } from './model';
import { ScheduledDates } from './scheduledDates';

const plan = (more: Partial<TrainingPlan>): TrainingPlan => ({
  id: 1,
  name: '',
  startDate: null,
  endDate: null,
  order: 'Current',
  ...more,
});
const january = { startDate: '2021-01-04', endDate: '2021-01-31' };

const today = '2021-03-01' as Today;

test('a new phase begins after the last one, and an ongoing one has no end', () => {
  expect(getAvailableDate(today, [])).toBe('2021-03-01');
  expect(getAvailableDate(today, [plan(january)])).toBe('2021-02-01');
  expect([getPlanType(), getPlanType(plan(january)), getPlanType(plan({}))]).toEqual([0, 0, 1]);
  expect([isOngoing([plan({})]), isOngoing([plan({}), plan({})])]).toEqual([true, false]);
});

test.each<[Partial<TrainingPlan>, string, string]>([
  [{ ...january, duration: 4, durationType: 'week' }, '4 week (4 Jan 2021 - 31 Jan 2021)', 'TRAINING PROGRAM'],
  [{ ...january, duration: 1, durationType: 'specificDate' }, '(4 Jan 2021 - 31 Jan 2021)', 'TRAINING PROGRAM'],
  [{ order: 'Next' }, 'Ongoing (no start/end dates)', 'UPCOMING TRAINING PROGRAM'],
])('a phase %j reads "%s"', (fields, durationText, headerText) => {
  expect(convertPlanForRendering(plan(fields))).toMatchObject({ durationText, headerText });
});

test('rests are no exercises, and a video has a length', () => {
  const exercises = ['strength', 'rest', 'strength', 'rest', 'general'].map((recordType, id) => ({ id, recordType }));
  const workout = { id: 1, name: '', exercises };
  expect(getWorkoutLength(workout)).toBe('3 exercises');
  expect(getWorkoutLength({ ...workout, exercises: exercises.slice(0, 2) })).toBe('1 exercise');
  expect(getWorkoutLength({ ...workout, type: 'workoutVideo', media: { duration: 120 } })).toBe('2 minutes');
});

test('a client changes only the days that are theirs to change', () => {
  const dailyWorkouts = [
    { id: 1, date: '2021-02-28', createdBy: { id: 21 } },
    { id: 2, date: '2021-03-01', createdBy: { id: 1 } },
    { id: 3, date: '2021-03-02', createdBy: { id: 21 }, fromProgram: true },
  ];
  const scheduledWorkouts = { 21: { 5: { dailyWorkouts: [{ workoutDefID: 9, dailyWorkouts }] } } };
  const read = (isFree: boolean) => {
    const groupSettings = { 21: { permission: { allowClientDeleteScheduled: isFree } } };
    return ScheduledDates.getScheduledDates(makeState({ user: clientAccount, scheduledWorkouts, groupSettings }), 5, 9);
  };
  expect(read(false)).toEqual({ enabledDates: ['2021-02-28'], disabledDates: ['2021-03-01', '2021-03-02'] });
  expect(read(true).disabledDates).toEqual(['2021-03-02']);
  const session = makeState({ user: trainerAccount, session: { userid: 21 }, scheduledWorkouts });
  expect(ScheduledDates.getScheduledDates(session, 5, 9).disabledDates).toEqual([]);
  expect(ScheduledDates.getUpcomingRecord(dailyWorkouts, today).upcomingText).toBe('2 Upcoming');
});
