/*
 * Checks that saved settings turn into the right choice of channel or workout kind, and that a
 * choice turns into the right settings to save.
 */
import { activeWorkoutKind, channelOf, toWorkoutKind } from './model';

test.each([
  [{}, 'none'],
  [{ notification: { comment: true } }, 'app'],
  [{ notification: { comment: true }, email: { comment: true } }, 'email'],
  [{ email: { comment: true } }, 'none'],
])('comments with %j reach the user by: %s', (settings, channel) =>
  expect(channelOf(settings, 'comment')).toBe(channel),
);

test('who chooses other workouts hears of them in the app alone', () => {
  const settings = toWorkoutKind('clientSubsequentWorkout');
  expect(settings).toEqual({
    notification: { clientFirstWorkout: false, clientSubsequentWorkout: true },
    email: { clientFirstWorkout: false, clientSubsequentWorkout: false },
  });
  // What the choice saves must read back as the same choice.
  expect(activeWorkoutKind(settings)).toBe('clientSubsequentWorkout');
  // Nothing saved counts as the first kind.
  expect(activeWorkoutKind({})).toBe('clientFirstWorkout');
});
