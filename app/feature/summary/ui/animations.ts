import completed from '@/assets/animations/summary/completed.json';
import fastestRun from '@/assets/animations/summary/fastestRun.json';
import goalHit from '@/assets/animations/summary/goalHit.json';
import goalWeight from '@/assets/animations/summary/goalWeight.json';
import heaviestWeight from '@/assets/animations/summary/heaviestWeight.json';
import longestRun from '@/assets/animations/summary/longestRun.json';
import milestone from '@/assets/animations/summary/milestone.json';
import personalBest from '@/assets/animations/summary/personalBest.json';
import workoutPersonalBest from '@/assets/animations/summary/workoutPersonalBest.json';
import type { AnimationDocument } from '@/platform/animationPlayer/types';
import type { SummaryModel } from '../model';

/** Of a habit's milestone there is a badge instead. */
type Animated = Exclude<NonNullable<SummaryModel['summaryType']>, 'milestoneStreak'>;

const ANIMATIONS: Record<Animated, AnimationDocument> = {
  completedWorkout: completed,
  completedHabit: completed,
  personalBest,
  startStreak: personalBest,
  winningStreak: personalBest,
  oneMoreDayToRecord: personalBest,
  heaviestWeight,
  fastestRun,
  longestRun,
  goalWeight,
  goalHit,
  milestone,
};

export const animationOf = (kind: Animated, mode: SummaryModel['mode']) =>
  kind === 'personalBest' && mode === 'workout' ? workoutPersonalBest : ANIMATIONS[kind];
