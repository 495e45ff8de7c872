/** How a habit goes, by its streaks of days. */

interface Streaks {
  currentStreak?: number | undefined;
  longestStreak?: number | undefined;
  /** The current streak is the longest one. */
  streakBroken?: boolean | undefined;
}

export interface StreakMessage {
  text: string;
  kind: 'record' | 'start' | 'running';
}

const toBreak = (days: number) => `${days} more day${days > 1 ? 's' : ''} to go to break your longest streak!`;

/** What a client is told above a habit under way. */
export function getStreakMessage({
  currentStreak = 0,
  longestStreak = 0,
  streakBroken = false,
}: Streaks): StreakMessage {
  if (streakBroken) return { text: 'You are on your longest streak. Keep going!', kind: 'record' };
  if (currentStreak === 0) return { text: 'Start a new streak by completing this habit.', kind: 'start' };
  if (currentStreak === 1) return { text: 'You started a new streak!', kind: 'running' };
  // Whoever has reached the longest one needs a day more to break it.
  return { text: toBreak(currentStreak === longestStreak ? 1 : longestStreak - currentStreak), kind: 'running' };
}

interface Figure {
  header: string;
  value: string;
  unit: string;
}

const days = (header: string, count: number): Figure => ({
  header,
  value: count === 0 ? '-' : String(count),
  unit: count === 1 ? 'day' : 'days',
});

interface Progress extends Streaks {
  /** From 0 to 1. */
  completion?: number;
  isPast?: boolean;
}

/** Nothing is told of a habit that has not begun to go well, unless it is over. */
export function getStreakFigures({
  currentStreak = 0,
  longestStreak = 0,
  completion = 0,
  isPast = false,
}: Progress): Figure[] {
  if (longestStreak <= 0 && !isPast) return [];
  return [
    isPast
      ? { header: 'Completion', value: String(Math.floor(completion * 100)), unit: '%' }
      : days('Current streak', currentStreak),
    days('Longest streak', longestStreak),
  ];
}
