import type { RecordType } from '@/api/workoutRecord';
import { isMetricDistance, repsUnit, type UserUnits } from '@/core/units';
import { CardioTypes, toMeters } from '@/feature/cardio/model';
import { getMinutes, getSeconds } from '@/ui/format/dateHelper';
import { toShortText } from '@/ui/format/numbers';
import type { BestStatItem, BestStatLine, BestStatsRecord, Figure, Unit } from './model';

type Units = Pick<UserUnits, 'unitDistance' | 'unitWeight'>;
interface Context {
  bestStats: BestStatsRecord;
  units: Units;
  recordType?: RecordType | undefined;
  /** Rowers count metres, and their pace is that of 500 m. */
  isRowing: boolean;
  /** Only what has become better counts. */
  withImprove: boolean;
}
type Build<Item extends BestStatItem = BestStatLine> = (context: Context) => Item | null;

const round = (value: number) => Number(toShortText(value));

/** In seconds for one kilometre or mile. */
export const calculatePace = (speed: number) => (speed ? Math.round(3600 / speed) : 0);
/** So many seconds less than before. 0 when there was no speed before. */
export const calculateFastestPace = (speed: number, increase: number) =>
  speed && speed !== increase ? Math.round(3600 / (speed - increase) - 3600 / speed) : 0;

interface Told {
  value: Figure;
  unit: Unit;
}
type Tell = (figure: number, context: Context) => Told;

/** "2" and "m", or ["1", "30"] and ["m", "s"]. */
const tellTime = (time: number): Told => {
  const [minutes, seconds] = [getMinutes(time), getSeconds(time)];
  return seconds === '0' ? { value: minutes, unit: 'm' } : { value: [minutes, seconds], unit: ['m', 's'] };
};
const tellPace: Tell = (pace, { units, isRowing }) => {
  const perMeter = pace / (isMetricDistance(units.unitDistance) ? 1 : 1.61) / 1000;
  const { value, unit } = tellTime(isRowing ? Math.round(perMeter * 500) : pace);
  const per = isRowing ? '/500m' : `/${units.unitDistance}`;
  return { value, unit: typeof unit === 'string' ? unit + per : [unit[0], unit[1] + per] };
};
const tellWeight: Tell = (weight, { units }) => ({ value: round(weight), unit: units.unitWeight });
const tellReps: Tell = (reps) => ({ value: round(reps), unit: repsUnit(round(reps)) });
const tellSpeed: Tell = (speed, { units }) => ({ value: round(speed), unit: `${units.unitDistance}/h` });
const tellDistance: Tell = (distance, { units: { unitDistance }, isRowing }) =>
  isRowing ? { value: toMeters(distance, unitDistance), unit: 'm' } : { value: round(distance), unit: unitDistance };

interface Line {
  type: string;
  attribute: string;
  tell: Tell;
  gain?: string;
  /** The unit of the gain may differ: "2 reps", but "1 rep". */
  hasOwnGainUnit?: boolean;
}
/** One figure and what it has gained. */
const line =
  ({ type, attribute, tell, gain = `${type}Increase`, hasOwnGainUnit = false }: Line): Build =>
  (context) => {
    const { bestStats, withImprove } = context;
    const [figure, improvement] = [bestStats[type], bestStats[gain]];
    if (!figure || (withImprove && !improvement)) return null;
    const told = { attribute, ...tell(figure, context) };
    if (!improvement) return told;
    const gained = tell(improvement, context);
    return {
      ...told,
      improvement: gained.value,
      ...(hasOwnGainUnit && { unitImprovement: gained.unit }),
      type,
      ...(gain.endsWith('Decrease') && { decrease: true }),
    };
  };

const weight = (type: string, attribute: string) => line({ type, attribute, tell: tellWeight });
const time = (type: string, attribute: string, gain?: string) =>
  line({ type, attribute, tell: tellTime, hasOwnGainUnit: true, ...(gain && { gain }) });
const reps = line({ type: 'maxReps', attribute: 'Max Reps Ever', tell: tellReps, hasOwnGainUnit: true });
const longestTime = time('maxTime', 'Longest Time Ever');
const fastestTime = time('minTime', 'Fastest Time Ever', 'minTimeDecrease');
const distance = line({ type: 'maxDistance', attribute: 'Max Distance Ever', tell: tellDistance });
const speedLine = line({ type: 'maxSpeed', attribute: 'Fastest Avg Speed', tell: tellSpeed });
const speed: Build = (context) => (context.isRowing ? null : speedLine(context));

/** A volume that has grown is told by how much, in percent. */
const volume =
  (title: (recordType?: RecordType) => string): Build =>
  (context) => {
    const { bestStats, withImprove, recordType } = context;
    const { maxLoad, maxLoadIncrease: gain } = bestStats;
    if (!maxLoad || (withImprove && !gain)) return null;
    const attribute = title(recordType);
    if (!gain) return { attribute, ...tellWeight(maxLoad, context) };
    // Of nothing, no part can be told.
    const before = maxLoad - gain;
    return before ? { attribute, unit: '%', improvement: round((100 * gain) / before), type: 'maxLoad' } : null;
  };
const VOLUMES: { [Type in RecordType]?: string } = {
  strength: 'Max Volume (Total of all sets)',
  timedStrength: 'Max Volume (Weight over time)',
};

const fastestPaceEver: Build = (context) => {
  const { pace, paceImprove } = context.bestStats;
  if (!pace || !paceImprove) return null;
  const gained = tellPace(paceImprove, context);
  const told = { attribute: 'Fastest Pace Ever', ...tellPace(pace, context) };
  return { ...told, improvement: gained.value, unitImprovement: gained.unit, type: 'pace' };
};
const pace: Build = (context) =>
  context.bestStats.pace && context.bestStats.maxSpeed
    ? { attribute: 'Fastest Pace', ...tellPace(context.bestStats.pace, context) }
    : null;

/** A weight and how long it was held. */
const weightOverTime: Build<BestStatItem> = (context) => {
  const { maxLoadWeight, maxLoadTime } = context.bestStats;
  if (!maxLoadWeight || !maxLoadTime) return null;
  const held = { attribute: 'Max volume', ...tellWeight(maxLoadWeight, context), type: 'maxLoadWeight' };
  return { compound: true, stats: [held, { attribute: 'for', ...tellTime(maxLoadTime), type: 'maxLoadTime' }] };
};

/** The lines of a completion's summary, in their order. */
export const summaryBuilders: readonly Build[] = [
  weight('oneRepMax', 'New 1 Rep Max'),
  weight('threeRepMax', 'New 3 Rep Max'),
  weight('fiveRepMax', 'New 5 Rep Max'),
  weight('tenRepMax', 'New 10 Rep Max'),
  weight('maxWeight', 'Max Weight'),
  volume((recordType) => (recordType && VOLUMES[recordType]) ?? ''),
  reps,
  speed,
  distance,
  longestTime,
  fastestTime,
  weight('maxLoadWeight', 'Weight Held'),
  time('maxLoadTime', 'Time Held'),
  fastestPaceEver,
];

/** The lines of an exercise's own page. */
export const exerciseDetailsBuilders: readonly Build<BestStatItem>[] = [
  weight('estOneRepMax', 'Estimated 1 Rep Max'),
  weight('oneRepMax', '1 Rep Max'),
  weight('threeRepMax', '3 Rep Max'),
  weight('fiveRepMax', '5 Rep Max'),
  weight('tenRepMax', '10 Rep Max'),
  weight('maxWeight', 'Max Weight Ever'),
  volume(() => 'Volume'),
  reps,
  speed,
  distance,
  longestTime,
  fastestTime,
  weightOverTime,
  pace,
];

interface Wanted<Item extends BestStatItem> {
  builders: readonly Build<Item>[];
  bestStats: BestStatsRecord | null | undefined;
  /** Short ones. */
  units: Units;
  withImprove?: boolean;
  recordType?: RecordType;
  /** Of the exercise. */
  id?: number | undefined;
}
export function buildStats<Item extends BestStatItem>(wanted: Wanted<Item>): Item[] {
  const { builders, bestStats, units, withImprove = false, recordType, id } = wanted;
  if (!bestStats) return [];
  const context = { bestStats, units, withImprove, recordType, isRowing: id === CardioTypes.rowing };
  return builders.flatMap((build) => build(context) ?? []);
}
