import type { DailyWorkout } from '@/api/workoutRecord';
import { clientAccount, makeState, trainerAccount } from '@/testing/state';
import { currentWorkoutMode, getPermissions, type WorkoutMode } from './permissions';

const workout = (more: Partial<DailyWorkout> = {}) => ({ status: 'scheduled', exercises: [], ...more }) as DailyWorkout;

const state = (user: typeof clientAccount, { isLoose = false, hasProgram = false } = {}) =>
  makeState({
    user,
    program: { fromProgram: hasProgram } as never,
    groupSettings: { [user.userid!]: { permission: { allowClientDeleteScheduled: isLoose } } } as never,
    userProfile: { 77: { type: 'trainer' } } as never,
  });
const own = { fromProgram: false, createdBy: { id: 77 } };

test.each([
  ['a client and a scheduled workout of a program', 'none', clientAccount, {}, 'SCHEDULED'],
  ['a client and a program’s workout that is tracked', 'ENABLE CURRENT_DAY_MODE', clientAccount, {}, 'TRACKING'],
  ['a client and a workout of their plan', 'ENABLE CURRENT_DAY_MODE', clientAccount, own, 'SCHEDULED'],
  ['a trainer and a scheduled workout of a program', 'none', trainerAccount, {}, 'SCHEDULED'],
  ['a trainer and a done workout of a program', 'CURRENT_DAY_MODE', trainerAccount, {}, 'COMPLETE'],
  ['a trainer and a workout of the plan', 'CURRENT_DAY_MODE TRAINING_PLAN_MODE', trainerAccount, own, 'SCHEDULED'],
] as const)('%s: %s', (_who, flags, user, more, mode) => {
  const { edit } = getPermissions(state(user), workout(more), mode);
  const set = Object.entries(edit).flatMap(([flag, isSet]) => (isSet ? flag : []));
  expect(set.join(' ') || 'none').toBe(flags);
});

test('a client keeps what the trainer has scheduled, unless the business allows more; nobody moves a running one', () => {
  const may = (user: typeof clientAccount, more: object, isLoose?: boolean, mode: WorkoutMode = 'SCHEDULED') =>
    getPermissions(state(user, { isLoose: Boolean(isLoose) }), workout(more), mode);
  expect(may(clientAccount, own).remove).toBe(false);
  expect(may(clientAccount, own, true).remove).toBe(true);
  expect(may(clientAccount, { fromProgram: false, createdBy: { id: clientAccount.userid } }).remove).toBe(true);
  expect(may(trainerAccount, {}).remove).toBe(true);
  expect(may(clientAccount, own, true, 'TRACKING').move).toBe(false);
});

test('how far a workout is', () => {
  expect(currentWorkoutMode(undefined, false)).toBe('SCHEDULED');
  expect(currentWorkoutMode(workout(), true)).toBe('TRACKING');
  expect(currentWorkoutMode(workout({ status: 'checkedIn' }), true)).toBe('COMPLETE');
});
