import type { WorkoutDefinition } from '@/api/workoutRecord';
import { describePostedWorkout, isOnlyShown } from './postedWorkout';

const exercise = {
  def: { id: 1, name: 'Row', recordType: 'general', intervalTime: 90, media: { thumbnailUrl: { hd: 'row' } } },
};
const build = (more: object) => ({ id: 1, name: 'Engine', exercises: [exercise], ...more }) as WorkoutDefinition;
const shown = { name: 'Engine', videoStatus: null, picture: 'row', duration: '', exercises: '1 exercise' };

test.each([
  ['not loaded', undefined, { ...shown, name: '', picture: null, exercises: '' }],
  ['regular', build({ type: 'workoutRegular' }), shown],
  [
    'interval',
    build({ type: 'workoutInterval', exercises: [exercise, exercise] }),
    { ...shown, duration: '3 minutes', exercises: '2 exercises' },
  ],
  [
    'a video that is ready',
    build({ type: 'workoutVideo', media: { status: 'ready', duration: 65, thumbnailUrl: { hd: 'film' } } }),
    { ...shown, videoStatus: 'ready', picture: 'film', duration: '1m 5s', exercises: '' },
  ],
  [
    'a video without a status',
    build({ type: 'workoutVideo' }),
    { ...shown, videoStatus: 'processing', picture: null, exercises: '' },
  ],
])('the card of a workout: %s', (_name, workout, described) =>
  expect(describePostedWorkout(workout)).toEqual(described),
);

test.each([
  ['a trainer', true, undefined, undefined, null, 'VIEW'],
  ['a client', false, undefined, undefined, null, 'START'],
  ['a client to whom the service names none', false, null, undefined, null, 'START'],
  ['a client who has begun it', false, 7, 'scheduled', null, 'START'],
  ['a client who has done it', false, 7, 'tracked', null, 'VIEW'],
  ['a client whose own one is not loaded', false, 7, undefined, null, 'VIEW'],
  ['a client, while the video is made', false, undefined, undefined, 'processing', 'VIEW'],
  ['a client, with the video', false, undefined, undefined, 'ready', 'START'],
] as const)('%s sees its button', (_name, isTrainer, id, status, videoStatus, button) =>
  expect(isOnlyShown(isTrainer, { id, status }, videoStatus) ? 'VIEW' : 'START').toBe(button),
);
