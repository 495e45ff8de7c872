import { summary } from '@/ui/texts/summary';
import { getPBQuantity, type Streak, type SummaryModel } from './model';

const { congratulations, completed } = summary;

type Texts = Pick<SummaryModel, 'title' | 'subtitle'>;
const NOTHING: Texts = { title: '', subtitle: '' };
const ACHIEVED = `${congratulations.subtitle.default} ${congratulations.subtitle.achieved}`;

function countCompleted({ mode, total }: Pick<SummaryModel, 'mode' | 'total'>): string {
  if (mode !== 'cardio' && mode !== 'workout') return '';
  const one = mode === 'cardio' ? 'cardio session' : 'workout';
  return total && total > 1 ? `${total} ${one}s` : `your 1st ${one}`;
}

/** Of a workout or a cardio session. A plain completion is praised in other words each time. */
export function buildWorkoutTitle(model: Omit<SummaryModel, keyof Texts>): Texts {
  const { summaryType, mode, milestone, brokenRecords = [] } = model;
  const count = getPBQuantity(brokenRecords);
  const { plural, one, fastestRun, longestRun } = congratulations.title;
  const newBests = `${count} ${count > 1 ? plural : one}`;
  const exercise = count > 0 ? brokenRecords[0]?.name : '';
  switch (summaryType) {
    case 'completedWorkout': {
      const { title, subtitle } = completed;
      return {
        title: title[Math.floor(Math.random() * title.length)] ?? '',
        subtitle: mode === 'cardio' ? subtitle.cardio : subtitle.workout,
      };
    }
    case 'milestone': {
      const { first, milestoneWithPB, milestone: reached } = congratulations.subtitle;
      const andBests = count > 0 ? ` and set ${newBests}` : '!';
      return {
        title: `Congratulations!\nYou’ve completed ${countCompleted(model)}${andBests}`,
        subtitle: milestone === 1 ? first : count > 0 ? milestoneWithPB : reached,
      };
    }
    case 'fastestRun':
      return { title: exercise ? fastestRun(exercise) : newBests, subtitle: ACHIEVED };
    case 'longestRun':
      return { title: exercise ? longestRun(exercise) : newBests, subtitle: ACHIEVED };
    case 'heaviestWeight':
      return { title: newBests, subtitle: ACHIEVED };
    case 'personalBest':
      return { title: newBests, subtitle: congratulations.subtitle.default };
    default:
      return NOTHING;
  }
}

export const buildGoalTitle = (): Texts => ({
  title: congratulations.title.goal,
  subtitle: congratulations.subtitle.goal,
});

/** `direction` tells what the client did with the weight. */
export const buildWeightTitle = (direction: string, amount: number, unit: string): Texts => ({
  title: congratulations.title.goal,
  subtitle: `Look at you go! You managed to ${direction} ${amount} ${unit}. Awesome job. Now on to the next goal!`,
});

export function buildStreaksTitle({ summaryType }: Pick<SummaryModel, 'summaryType'>, streak: Streak): Texts {
  const { currentStreak, longestStreak, milestoneHabit, nextMilestone } = streak;
  const lastStreak = `Keep it up! Your last winning streak was ${longestStreak} days long. Shoot for that ${nextMilestone}-day streak!`;
  const nextLevel = `Your next level up is at ${nextMilestone} days!`;
  switch (summaryType) {
    case 'startStreak':
      return {
        title: 'You started a new streak!',
        subtitle: 'Keep your winning streak going by completing your habits before noon the next day.',
      };
    case 'completedHabit': {
      const gap = longestStreak - currentStreak;
      return { title: `${gap} ${gap > 1 ? 'days' : 'day'} to a new record!`, subtitle: lastStreak };
    }
    case 'oneMoreDayToRecord':
      return { title: '1 day to a new record!', subtitle: lastStreak };
    case 'milestoneStreak':
      return {
        title: `You earned a ${milestoneHabit} day badge!`,
        subtitle: `Congrats on the great work! Show off your badge on Facebook or Instagram! ${nextLevel}`,
      };
    case 'winningStreak':
      return {
        title: summary.winningStreak,
        subtitle: `Keep it going! Anything you can prepare today to set yourself up for success tomorrow? ${nextLevel}`,
      };
    default:
      return NOTHING;
  }
}
