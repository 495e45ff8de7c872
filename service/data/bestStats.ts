import type { ExerciseStat } from './workouts';

export type BestStats = Record<string, number>;

const value = (stat: ExerciseStat, name: keyof ExerciseStat) => Number(stat[name] ?? 0) || 0;
const highest = (values: number[]) => Math.max(0, ...values);

/** Heaviest weight that was lifted so many times. */
const repMax = (stats: ExerciseStat[], reps: number) =>
  highest(stats.filter((stat) => value(stat, 'reps') >= reps).map((stat) => value(stat, 'weight')));

/** The figures of one occasion on which an exercise was done. */
function figuresOf(stats: ExerciseStat[], recordType: string): BestStats {
  const all = (name: keyof ExerciseStat) => stats.map((stat) => value(stat, name));
  const times = all('time').filter((time) => time > 0);
  const volume = (factor: 'reps' | 'time') =>
    stats.reduce((sum, stat) => sum + value(stat, 'weight') * value(stat, factor), 0);
  switch (recordType) {
    case 'strength':
      return {
        oneRepMax: repMax(stats, 1),
        threeRepMax: repMax(stats, 3),
        fiveRepMax: repMax(stats, 5),
        tenRepMax: repMax(stats, 10),
        maxWeight: highest(all('weight')),
        maxLoad: volume('reps'),
      };
    case 'endurance':
      return { maxReps: highest(all('reps')) };
    case 'timedLongerBetter':
      return { maxTime: highest(times) };
    case 'timedFasterBetter':
      return { minTime: times.length > 0 ? Math.min(...times) : 0 };
    case 'timedStrength':
      return { maxLoad: volume('time'), maxLoadWeight: highest(all('weight')), maxLoadTime: highest(times) };
    case 'cardio': {
      const speeds = stats.map((stat) =>
        value(stat, 'time') > 0 ? (value(stat, 'distance') * 3600) / value(stat, 'time') : 0,
      );
      return { maxDistance: highest(all('distance')), maxTime: highest(times), maxSpeed: highest(speeds) };
    }
    default:
      return {};
  }
}

/** The best figures over several occasions. */
export function bestOf(occasions: ExerciseStat[][], recordType: string): BestStats {
  const best: BestStats = {};
  for (const stats of occasions)
    for (const [name, figure] of Object.entries(figuresOf(stats, recordType))) {
      if (figure <= 0) continue;
      const before = best[name] ?? figure;
      best[name] = name === 'minTime' ? Math.min(before, figure) : Math.max(before, figure);
    }
  return best;
}

/** The names of figures that are weights, and of what these have gained. */
export const WEIGHT_FIGURE = /^(\w+RepMax|maxWeight|maxLoad|maxLoadWeight)(Increase)?$/;
/** So small a part of a weight is no gain: as much comes of rounding when it is read, and saved again, in pounds. */
const BLUR = 0.002;

/** The new best figures with what each gained, when at least one of them beat an earlier one. */
export function brokenRecord(before: BestStats, after: BestStats): BestStats | null {
  const gains = Object.entries(after).flatMap(([name, figure]) => {
    const gain = ((before[name] ?? figure) - figure) * (name === 'minTime' ? 1 : -1);
    return gain > (WEIGHT_FIGURE.test(name) ? figure * BLUR : 0)
      ? [[name === 'minTime' ? 'minTimeDecrease' : `${name}Increase`, gain] as const]
      : [];
  });
  return gains.length > 0 ? { ...after, ...Object.fromEntries(gains) } : null;
}

/** How many figures were beaten. */
export const countBests = (broken: BestStats | null) =>
  Object.keys(broken ?? {}).filter((name) => /(Increase|Decrease)$/.test(name)).length;

const MILESTONES = [
  1, 5, 10, 15, 20, 25, 50, 75, 100, 150, 200, 250, 300, 350, 400, 450, 500, 600, 700, 800, 900, 1000,
];
/** The milestone that a count just reached. */
export const milestoneOf = (count: number) => (MILESTONES.includes(count) ? count : null);
