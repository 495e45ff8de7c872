import { isMetricDistance, milesToKM, shortText } from '@/core/units';
import { formatTime } from '@/ui/format/dateHelper';
import { toFigure } from '@/ui/format/numbers';
import { CardioTypes, cardioWords, toMeters } from '@/feature/cardio/model';
import { praise, summary } from '@/ui/texts/summary';

/** A personal record. Which of the figures count depends on its kind. */
interface RecordData {
  exerciseName?: string;
  exerciseID?: number;
  /** Such as "maxWeight". */
  brokenRecordType?: string;
  /** The new record. */
  data?: number;
  /** "sec" for times, else that of the figure; of a speed: the distance in an hour. */
  unit?: string;
  /** Seconds. */
  time?: number;
  weight?: number;
}
interface WeightGoalData {
  startWeight?: number;
  currentWeight?: number;
  goalWeight?: number;
  unit?: string | null;
}

/** What the service keeps of a client's successes. Any part of `data` may be missing. */
export type Accomplishment = { accomplishmentID: number; itemDate: string } & (
  | { type: 'brokenRecords'; data?: RecordData }
  | { type: 'hitWeightGoal'; data?: WeightGoalData }
  | { type: 'hitTextGoal'; data?: { goalText?: string } }
  | { type: 'firstDailyWorkout'; data?: { totalFinished?: number; dailyWorkoutID?: number } }
  | { type: 'firstDailyCardio'; data?: { totalFinished?: number; dailyCardioID?: number } }
  | { type: 'habit'; data?: { streak?: number; name?: string; habitID?: number } }
);

export type AchievementIcon =
  | 'heaviestRM'
  | 'maxTotalVolume'
  | 'maxReps'
  | 'fastestRun'
  | 'longestRun'
  | 'longestTime'
  | 'fastestTime'
  | 'heaviestWeight'
  | 'heaviest1RM'
  | 'heaviest3RM'
  | 'heaviest5RM'
  | 'heaviest10RM'
  | 'goalHit'
  | 'goalWeight'
  | 'firstWorkout'
  | 'firstActivity'
  | 'personalBest'
  | 'habitsStreaks';

interface Texts {
  title: string;
  description: string;
  icon?: AchievementIcon;
}
export interface Achievement extends Texts {
  id: number;
  date: string;
  type: Accomplishment['type'];
  /** What it is about: an exercise, a workout, a cardio session or a habit. */
  itemID?: number | undefined;
  /** Stands on the icon. */
  total?: number;
}

const words = (...parts: string[]) => parts.filter(Boolean).join(' ');

/** For a kilometre or a mile; for 500 metres of rowing. */
function paceOf(speed: number, unit: string, isRowing: boolean): string {
  if (speed === 0) return '0';
  const perHour = isRowing && !isMetricDistance(unit) ? (milesToKM(speed) ?? 0) : speed;
  return formatTime(Math.floor(3600 / perHour / (isRowing ? 2 : 1)));
}

function describeRecord(data: RecordData): Texts {
  const { exerciseName: name = '', exerciseID, brokenRecordType = '', data: figure = 0, weight, time = 0 } = data;
  const isTime = data.unit === 'sec';
  const unit = isTime ? '' : (data.unit ?? '');
  const value = isTime ? formatTime(figure) : toFigure(figure);
  const isRowing = exerciseID === CardioTypes.rowing;
  const { noun = '', past = 'exercised' } = cardioWords(exerciseID) ?? {};
  const liftedBest = (reps: string, icon: AchievementIcon): Texts => ({
    title: `Heaviest ${reps} ever!`,
    description: words('Lifted', value, unit, 'for', name),
    icon,
  });
  switch (brokenRecordType) {
    case 'maxWeight':
      return liftedBest('weight', 'heaviestRM');
    case 'oneRepMax':
      return liftedBest('1RM', 'heaviest1RM');
    case 'threeRepMax':
      return liftedBest('3RM', 'heaviest3RM');
    case 'fiveRepMax':
      return liftedBest('5RM', 'heaviest5RM');
    case 'tenRepMax':
      return liftedBest('10RM', 'heaviest10RM');
    case 'maxLoad':
      return {
        title: 'Max volume ever!',
        description: words('Lifted', value, unit, 'across all reps for', name),
        icon: 'maxTotalVolume',
      };
    case 'maxReps':
      return { title: 'Max reps ever!', description: words('Did', value, 'reps for', name), icon: 'maxReps' };
    case 'maxSpeed': {
      const distance = isRowing ? '500 m' : shortText(unit);
      return {
        title: words('Fastest', noun, 'ever!'),
        description: words('You averaged', paceOf(figure, unit, isRowing), `/${distance}`),
        icon: 'fastestRun',
      };
    }
    case 'maxDistance': {
      const distance = isRowing ? `${toFigure(toMeters(figure, unit))} m` : words(value, unit);
      return {
        title: words('Longest', noun, 'ever!'),
        description: words('You', past, 'for', distance),
        icon: 'longestRun',
      };
    }
    case 'maxTime':
      return { title: 'Longest time ever!', description: words('Held', value, 'for', name), icon: 'longestTime' };
    case 'minTime':
      return { title: 'Fastest time ever!', description: words('Did', name, 'in', value, unit), icon: 'fastestTime' };
    case 'maxLoadWeight':
      return {
        title: words('Heaviest', name, 'ever!'),
        description: words('Held', value, unit),
        icon: 'heaviestWeight',
      };
    case 'maxLoadTime':
      return {
        title: words('Longest', name, 'ever!'),
        description: words('Held', value, unit, 'for', name),
        icon: 'longestTime',
      };
    case 'maxLoadTimeWeight':
      return {
        title: words('Best', name, 'ever!'),
        description: words('Held', String(weight ?? ''), unit, 'for', formatTime(time)),
        icon: 'heaviestWeight',
      };
    default:
      return { title: '', description: '' };
  }
}

function describeWeightGoal(data: WeightGoalData, userUnit: string): Texts {
  const { startWeight = 0, currentWeight = 0, goalWeight = 0 } = data;
  const unit = data.unit ?? userUnit;
  const change = toFigure(Math.abs(startWeight - currentWeight));
  return {
    title: 'Hit your goal weight!',
    description: goalWeight < startWeight ? `You lost ${change} ${unit}` : `You gained ${change} ${unit} in mass`,
    icon: 'goalWeight',
  };
}

/** By how often something was completed. */
const PRAISE: Readonly<Record<number, string>> = {
  1: summary.congratulations.subtitle.first,
  5: praise.greatWork,
  10: 'You’re on a roll!',
  15: praise.lookAtYou,
  20: 'Well done! Don’t stop now.',
  25: 'Woohoo! Now let’s double it!',
  50: praise.crushingIt,
  75: praise.highFive,
  100: 'You make it look easy!',
  150: 'Amazing! Keep going!',
  250: praise.greatWork,
  300: 'Amazing job!',
  350: 'Woohoo! Stick to it.',
  400: 'Amazing progress!',
  450: 'Bravo! Next stop: 500',
  500: 'Halfway to 1000! Go get it!',
  600: praise.crushingIt,
  700: praise.lookAtYou,
  800: 'Outstanding work!',
  900: praise.highFive,
  1000: 'Cue the confetti!',
  1200: 'Woohoo! Keep going!',
  1400: praise.crushingIt,
  1600: 'Out of this world!',
  1800: 'Woohoo! Amazing job!',
};

const describeTotal = (total: number, one: string, icon: AchievementIcon) => ({
  title: total > 1 ? `${toFigure(total)} ${one}s complete!` : `1st ${one} ever!`,
  description: PRAISE[total] ?? 'Congratulations!',
  icon,
  total,
});

/** A success as the dashboard tells it. */
export function toAchievement(accomplishment: Accomplishment, units: { unitWeight: string }): Achievement {
  const { accomplishmentID: id, itemDate: date, type } = accomplishment;
  const common = { id, date, type };
  switch (accomplishment.type) {
    case 'brokenRecords': {
      const data = accomplishment.data ?? {};
      return { ...common, itemID: data.exerciseID, ...describeRecord(data) };
    }
    case 'hitWeightGoal':
      return { ...common, ...describeWeightGoal(accomplishment.data ?? {}, units.unitWeight) };
    case 'hitTextGoal': {
      const description = words('Completed', accomplishment.data?.goalText ?? '');
      return { ...common, title: 'Hit your goal!', description, icon: 'goalHit' };
    }
    case 'firstDailyWorkout': {
      const { totalFinished = 0, dailyWorkoutID } = accomplishment.data ?? {};
      return { ...common, itemID: dailyWorkoutID, ...describeTotal(totalFinished, 'workout', 'firstWorkout') };
    }
    case 'firstDailyCardio': {
      const { totalFinished = 0, dailyCardioID } = accomplishment.data ?? {};
      return { ...common, itemID: dailyCardioID, ...describeTotal(totalFinished, 'cardio session', 'firstActivity') };
    }
    case 'habit': {
      const { streak = 0, name = '', habitID } = accomplishment.data ?? {};
      const description = `Did ${toFigure(streak)} days of ${name}!`;
      const title = summary.winningStreak;
      return { ...common, itemID: habitID, title, description, icon: 'habitsStreaks', total: streak };
    }
    default:
      return { ...common, title: '', description: '' };
  }
}

/** Of one day each. */
export interface AchievementSection {
  key: string;
  /** "5 Mar" */
  title: string;
  data: Achievement[];
}
