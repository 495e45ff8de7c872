import type { DailyWorkout } from '@/api/workoutRecord';
import * as steps from './trackerSteps';

const workout = (part: Partial<DailyWorkout> = {}): DailyWorkout => ({
  id: 7,
  workoutID: 2,
  userID: 21,
  date: '2026-03-01',
  name: 'Legs',
  type: 'workoutRegular',
  status: 'scheduled',
  exercises: [{ def: { id: 1, name: 'Squat', recordType: 'strength', intervalTime: 600 } }],
  ...part,
});
const interval = workout({ type: 'workoutInterval' });
const halfDone = workout({ type: 'workoutInterval', status: 'tracked', intervalProgress: 300 });
const done = workout({ type: 'workoutInterval', status: 'tracked', intervalProgress: 600 });
const video = (status: 'ready' | 'processing') =>
  workout({ type: 'workoutVideo', media: { status } as NonNullable<DailyWorkout['media']> });
const posted = workout({ messageID: 5 });

test.each([
  ['start', 'a planned workout', steps.start(workout()), ['WORKOUT_START_EDIT']],
  ['start', 'one that is being tracked', steps.start(workout(), true), []],
  ['start', 'an interval workout', steps.start(interval), ['OPEN_WORKOUT_INTERVAL']],
  ['start', 'a video', steps.start(video('ready')), ['OPEN_WORKOUT_VIDEO']],
  ['start', 'a video that is not ready', steps.start(video('processing')), []],
  ['complete', 'a planned workout', steps.complete(workout()), ['WORKOUT_START_EDIT']],
  ['complete', 'a half-done interval workout', steps.complete(halfDone), ['START_WORKOUT_FROM_BEGINNING']],
  ['complete', 'a video', steps.complete(video('processing')), ['SAVE_DAILY_WORKOUT_WITH_RPE']],
  ['save', 'for this day', steps.save(workout()), ['SAVE_DAILY_WORKOUT_WITH_RPE']],
  [
    'save',
    'for the plan, too',
    steps.save(workout(), true),
    ['SAVE_DAILY_WORKOUT_WITH_RPE', 'WORKOUT_BUILDER_APPLY_DAILY_TO_WORKOUT'],
  ],
  ['save', 'one that is in no plan', steps.save(workout({ workoutID: -1 }), true), ['SAVE_DAILY_WORKOUT_WITH_RPE']],
  ['close', 'a workout', steps.close(workout()), ['REMOVE_PAST_STATS', 'QDNavigation@NAVIGATE_BACK']],
  ['close', 'one that a post has started', steps.close(posted), ['DISCARD_DAILY_WORKOUT_FROM_WOD']],
  ['discard', 'what was entered', steps.discard(workout()), ['WORKOUT_END_EDIT']],
  ['discard', 'what a post has started', steps.discard(posted), ['WORKOUT_END_EDIT', 'DISCARD_DAILY_WORKOUT_FROM_WOD']],
])('%s: %s', (_step, _what, actions, types) => {
  expect(actions.map(({ type }) => type)).toEqual(types);
});

test('an interval workout that is marked as complete counts as played to its end', () => {
  expect(steps.complete(interval).at(-1)).toMatchObject({
    payload: { workoutData: [{ markAsComplete: true, intervalProgress: 600 }] },
  });
});

test.each([
  ['a planned workout', workout(), false, true],
  ['a tracked one', workout({ status: 'tracked' }), false, false],
  ['a half-done interval workout', halfDone, false, true],
  ['one that was played to its end', done, false, false],
  ['a video', video('ready'), false, true],
  ['a video, for a trainer', video('ready'), true, false],
  ['a video that is not ready', video('processing'), false, false],
])('whether there is a button to start %s', (_what, given, isTrainer, expected) => {
  expect(steps.mayStart(given, isTrainer)).toBe(expected);
});
