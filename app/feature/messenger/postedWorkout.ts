import type { DailyWorkout, WorkoutDefinition } from '@/api/workoutRecord';
import { computeTotalTime } from '@/feature/workout/groups';
import { formatTime } from '@/ui/format/dateHelper';

/** What the card of a post tells of its workout, which may not be loaded yet. */
export function describePostedWorkout(workout: WorkoutDefinition | undefined) {
  const { type, media, exercises = [], name = '' } = workout ?? {};
  const isVideo = type === 'workoutVideo';
  const seconds = isVideo ? (media?.duration ?? 0) : type === 'workoutInterval' ? computeTotalTime(exercises) : 0;
  const still = isVideo ? media : exercises[0]?.def.media;
  const count = isVideo ? 0 : exercises.length;
  return {
    name,
    /** How far its video is; null without one. */
    videoStatus: isVideo ? (media?.status ?? 'processing') : null,
    picture: still?.thumbnailUrl?.hd || null,
    duration: formatTime(seconds),
    exercises: count > 1 ? `${count} exercises` : count === 1 ? '1 exercise' : '',
  };
}

/** Whether a post only shows its workout. Else the reader can start it, or go on with it. */
export const isOnlyShown = (
  isTrainer: boolean,
  /** The reader's own one. */
  daily: { id: number | null | undefined; status: DailyWorkout['status'] | undefined },
  videoStatus: string | null,
) =>
  isTrainer || (Boolean(daily.id) && daily.status !== 'scheduled') || (videoStatus !== null && videoStatus !== 'ready');
