import { convertMeasures } from '@/base/settings/convertMeasures';
import { isMetricDistance, kmToMiles, meterToKM, type UnitsChange, type UserUnits } from '@/core/units';
import { unitsShort } from '@/base/settings/units';
import type { RootState } from '@/root/types';
import { formatShortTime, formatTime, getHours, getMinutesRemain, getSeconds } from '@/ui/format/dateHelper';
import { toShortText } from '@/ui/format/numbers';
import { CardioTypes, toMeters, type CardioEntry } from './model';

type Units = Pick<UserUnits, 'unitDistance'>;
type Figure = number | null | undefined;
/** What a client records; none of it need be there. */
export type CardioStats = { [Name in 'time' | 'distance' | 'speed' | 'level' | 'calories']?: Figure } & {
  exerciseID?: number | undefined;
};

/** Figures may come as they were entered. */
export const toCardioStats = (entered: object, exerciseID: number): CardioStats => {
  const figures = entered as Partial<Record<string, number | string | null>>;
  const read = (name: string) => Number(figures[name]) || null;
  return {
    time: read('time'),
    distance: read('distance'),
    speed: read('speed'),
    level: read('level'),
    calories: read('calories'),
    exerciseID,
  };
};

const isRowing = (exerciseID: number | null | undefined) => exerciseID === CardioTypes.rowing;

// Distances are stored in the user's unit, but rowing machines count metres: they are converted wherever people read or
// type them.

/** The units in which an exercise is shown. */
export const formatUnitsByExercise = <U extends Units>(units: U, exerciseID?: number): U =>
  isRowing(exerciseID) ? { ...units, unitDistance: 'm' } : units;
/** @public */
export const cardioUnits = (state: RootState, exerciseID?: number) =>
  formatUnitsByExercise(unitsShort(state), exerciseID);

/** The figures as they are shown, from those that are stored. */
export const cardioStats = <Stats extends CardioStats>(stats: Stats, { unitDistance }: Units): Stats =>
  isRowing(stats.exerciseID)
    ? { ...stats, distance: typeof stats.distance === 'number' ? toMeters(stats.distance, unitDistance) : 0 }
    : stats;

/** What stands in a distance's field. */
export function cardioDistanceStat(value: number | string | null | undefined, units: Units, exerciseID?: number) {
  const distance = Number(value);
  return distance ? String(cardioStats({ distance, exerciseID }, units).distance) : '';
}

const fromMeters = (meters: number, { unitDistance }: Units) => {
  const km = meterToKM(meters);
  return isMetricDistance(unitDistance) ? km : kmToMiles(km);
};
/** What was typed into a distance's field, as it is stored. */
export function convertDistance(value: string, units: Units, exerciseID?: number): string {
  if (!isRowing(exerciseID)) return value;
  return Number(value) ? String(fromMeters(Number(value), units)) : '';
}

/** Stored figures in other units. Of a rower's distance each metre counts. */
export function convertStats<Stats extends { distance?: number | string | null }>(
  stats: Stats,
  { old, now }: UnitsChange,
  exerciseID?: number,
): Stats {
  const converted = convertMeasures(stats, { old, now });
  if (!isRowing(exerciseID) || !Number(stats.distance)) return converted;
  const distance = fromMeters(toMeters(Number(stats.distance), old.unitDistance), now);
  return { ...converted, distance: typeof stats.distance === 'string' ? String(distance) : distance };
}

interface Entered<Data> {
  data: Data;
  units: Units;
  exerciseID?: number | undefined;
}
/** Entered figures, or a target, as the service wants them. */
export const convertDataForRequest = <Data extends { distance?: number | string | null }>({
  data,
  units,
  exerciseID,
}: Entered<Data>): Data =>
  isRowing(exerciseID) && data.distance !== undefined && data.distance !== null
    ? { ...data, distance: fromMeters(Number(data.distance), units) }
    : data;

const toNumber = (text: string) => Number.parseFloat(text) || 0;
/** Whole seconds, as a text. */
export const convertTimeForRequest = (hours: string, minutes: string, seconds: string) =>
  String(Math.round(3600 * toNumber(hours) + 60 * toNumber(minutes) + toNumber(seconds)));

/** An empty field is sent as null. */
export const prepareDataForRequest = <Name extends string>(fields: Record<Name, string | number | null | undefined>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, typeof value === 'string' && value !== '' ? value : null]),
  ) as Record<Name, string | null>;

export const areStatsAvaialable = ({ time, distance, speed, level, calories }: Partial<CardioEntry>) =>
  Boolean(Number(time) > 0 || Number(distance) > 0 || speed || level || calories);

export interface CardioStatItem {
  name: string;
  type: 'time' | 'distance' | 'speed' | 'level' | 'calories';
  title: string;
  /** With its unit. */
  value: string;
  /** The figure alone; a pace in words. */
  rawValue?: string;
  /** Parts of a time. */
  hour?: string;
  min?: string;
  sec?: string;
  /** Where the pace is not that of one kilometre or mile. */
  specialUnit?: string;
}
type Build = (stats: CardioStats, units: Units, isShort?: boolean) => CardioStatItem | null;

export const buildTime: Build = ({ time }, _units, isShort = false) =>
  time && time > 0
    ? {
        name: 'Time',
        type: 'time',
        title: 'Time',
        value: isShort ? formatShortTime(time) : formatTime(time),
        hour: getHours(time),
        min: getMinutesRemain(time),
        sec: getSeconds(time),
      }
    : null;

export const buildDistance: Build = ({ distance }, { unitDistance }) =>
  distance && distance > 0
    ? {
        name: 'Distance',
        type: 'distance',
        title: 'Distance',
        value: `${toShortText(distance)} ${unitDistance}`,
        rawValue: String(distance),
      }
    : null;

export const buildAvgSpeed: Build = ({ time, distance }, { unitDistance }) => {
  if (!time || !distance || time < 0 || distance < 0) return null;
  const speed = toShortText(distance / (time / 3600));
  const value = `${speed} ${unitDistance}/h`;
  return { name: 'AvgSpeed', type: 'speed', title: 'Avg Speed', value, rawValue: speed };
};

export const buildAvgPace: Build = ({ time, distance, exerciseID }, { unitDistance }) => {
  if (!time || !distance || time < 0 || distance < 0) return null;
  const pace = time / distance;
  return {
    name: 'AvgPace',
    type: 'speed',
    title: 'Avg Pace',
    value: `${toShortText(pace / 60)} min/${unitDistance}`,
    // The parts are compared with whole seconds: 299.6 must not read 4 minutes and 59 seconds.
    rawValue: formatTime(Math.round(isRowing(exerciseID) ? pace * 500 : pace)),
    ...(isRowing(exerciseID) && { specialUnit: '/500 m' }),
  };
};

export const buildSpeed: Build = ({ speed }, { unitDistance }) =>
  speed
    ? {
        name: 'MaxSpeed',
        type: 'speed',
        title: 'Max Speed',
        value: `${speed} ${unitDistance}/h`,
        rawValue: String(speed),
      }
    : null;

const LEVEL_NAMES: Readonly<Record<number, string>> = {
  [CardioTypes.running]: 'Incline',
  [CardioTypes.walking]: 'Incline',
  [CardioTypes.elliptical]: 'Level',
  [CardioTypes.stair]: 'Level',
};
export const getLevelName = (exerciseID: number | undefined) => LEVEL_NAMES[exerciseID ?? NaN] ?? 'Resistance';

export const buildLevel: Build = ({ level, exerciseID }) => {
  if (!level) return null;
  const name = getLevelName(exerciseID);
  return { name, type: 'level', title: name, value: String(level), rawValue: String(level) };
};

export const buildCalories: Build = ({ calories }) =>
  calories
    ? { name: 'Calories', type: 'calories', title: 'Calories', value: String(calories), rawValue: String(calories) }
    : null;

/** What an entry tells, in the order of its lines. Figures and units are those of the user. */
export function buildStatItems(stats: CardioStats, units: Units, isShort = false): CardioStatItem[] {
  const shown = cardioStats(stats, units);
  const shownUnits = formatUnitsByExercise(units, stats.exerciseID);
  return [
    buildTime(shown, shownUnits, isShort),
    buildDistance(shown, shownUnits),
    // Nobody counts a rower's metres by the hour.
    buildAvgSpeed(stats, units),
    buildAvgPace(shown, shownUnits),
    buildSpeed(stats, units),
    buildLevel(shown, shownUnits),
    buildCalories(shown, shownUnits),
  ].filter((item) => item !== null);
}
