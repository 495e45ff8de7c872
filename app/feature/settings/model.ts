import type { UserSettings } from '@/base/settings/model';

type Kinds = Record<string, boolean>;

export const BUSY_GROUPS = 'groups of the settings';

/** On which ways a kind of notification reaches the user. */
export const channels = [
  { name: 'None', value: 'none' },
  { name: 'In-app', value: 'app' },
  { name: 'In-app and email', value: 'email' },
] as const;
export type Channel = (typeof channels)[number]['value'];

/** An e-mail alone cannot be chosen, and reads as nothing. */
export function channelOf({ notification = {}, email = {} }: UserSettings, kind: string): Channel {
  if (!notification[kind]) return 'none';
  return email[kind] ? 'email' : 'app';
}

/** What to save for this choice. */
export const toChannel = (kind: string, channel: Channel) => ({
  notification: { [kind]: channel !== 'none' } as Kinds,
  email: { [kind]: channel === 'email' } as Kinds,
});

// Workouts that clients have completed: the trainer hears of some of them, or of all.

export const workoutKinds = [
  { name: 'Milestone Only', value: 'clientFirstWorkout' },
  { name: 'Every Workout', value: 'clientSubsequentWorkout' },
] as const;
export type WorkoutKind = (typeof workoutKinds)[number]['value'];

/** The kind to which the channel belongs. */
export const activeWorkoutKind = ({ notification }: UserSettings): WorkoutKind =>
  notification?.clientSubsequentWorkout ? 'clientSubsequentWorkout' : 'clientFirstWorkout';

/** Another kind starts in the app alone. */
export const toWorkoutKind = (chosen: WorkoutKind) => ({
  notification: Object.fromEntries(workoutKinds.map(({ value }) => [value, value === chosen])) as Kinds,
  email: Object.fromEntries(workoutKinds.map(({ value }) => [value, false])) as Kinds,
});
