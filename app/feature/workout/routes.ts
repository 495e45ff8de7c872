import type { ParamsOf } from '@/navigation/model';

/** Each daily workout has a tracker of its own on the stack, which is found again under this key. */
export const trackerKey = (id: number) => `${id}_workoutTracker`;

interface Opened {
  clientID?: number | undefined;
  messageID?: number | null | undefined;
  autoStart?: boolean | undefined;
  qdUsageInfo?: { from?: string; wod?: boolean } | undefined;
}
export const toTracker = (id: number, opened: Opened = {}): ParamsOf<'WorkoutTracker'> => ({
  workoutId: id,
  clientID: opened.clientID,
  messageID: opened.messageID ?? null,
  autoStartWorkout: opened.autoStart ?? false,
  qdUsageInfo: opened.qdUsageInfo ?? {},
  transition: { type: 'slideVertical' },
});
