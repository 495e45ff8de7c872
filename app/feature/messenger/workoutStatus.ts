import type { RootState } from '@/root/types';
import type { WorkoutMember } from './model';

const NOBODY: { total: number; users: WorkoutMember[] } = { total: 0, users: [] };

/** Who does the workout of a post, or has done it: how many, and those that are loaded. */
export const workoutMembers = ({ messenger }: RootState, messageID: number, status: 'started' | 'finished') =>
  messenger[status === 'started' ? 'startedById' : 'finishedById'][messageID] ?? NOBODY;

/** Before that nobody can say that there is nobody. */
export const isWorkoutStatusKnown = ({ messenger }: RootState, messageID: number) =>
  messageID in messenger.startedById && messageID in messenger.finishedById;

const invitation = (isTrainer: boolean) => (isTrainer ? 'No one has done it yet' : 'Be the first one to do this');

export function getDoingText(started: number, finished: number, isTrainer: boolean): string {
  if (started > 0) return started > 1 ? 'are doing it now!' : 'is doing it now!';
  return finished > 0 ? '' : invitation(isTrainer);
}
export function getDoneText(started: number, finished: number, isTrainer: boolean): string {
  if (finished > 0) return 'did it.';
  return started > 0 ? '' : invitation(isTrainer);
}

/** How many pictures stand for a group, and how many people the count behind them tells. */
export function countBubbles(total: number, isDuringVideo: boolean) {
  const shown = Math.min(total, isDuringVideo ? 3 : 1);
  return { shown, more: total - shown };
}
