/** The units a user measures in, and the conversions between them. */

/** Each figure that has a unit, and its unit. The server gets it with every request. */
export interface UserUnits {
  unitBodystats: string;
  unitDistance: string;
  unitWeight: string;
  unitPercent: string;
  UNIT_PRESSURE: string;
  unitSteps: string;
  unitBloodPressure: string;
  unitRestingHeartRate: string;
  unitSleep: string;
}

/** The user measures in others from now on. */
export interface UnitsChange {
  old: UserUnits;
  now: UserUnits;
}

export const METRIC_UNITS = {
  unitBodystats: 'cm',
  unitDistance: 'km',
  unitBaseDistance: 'm',
  unitWeight: 'kg',
  unitPercent: '%',
} as const;
export const DEFAULT_UNITS = METRIC_UNITS;

export const IMPERIAL_UNITS = {
  unitBodystats: 'inches',
  unitDistance: 'miles',
  unitBaseDistance: 'miles',
  unitWeight: 'lbs',
  unitHeight: 'ft',
  unitPercent: '%',
} as const;

export const TIME_UNITS = { unitHour: 'h', unitMin: 'm', unitSec: 's' } as const;
export const unitCaliper = 'mm';
export const UNIT_PRESSURE = 'mmHG';

/** By the type of health data. */
export const HEALTH_DATA_UNIT = {
  step: 'steps',
  restingHeartRate: 'bpm',
  sleep: 'hrs',
  bloodPressure: 'mmHg',
} as const;

interface UnitSettings {
  unitBodystat?: string | null;
  unitDistance?: string | null;
  unitWeight?: string | null;
  unitPercent?: string | null;
  unitSteps?: string | null;
  unitBloodPressure?: string | null;
  unitRestingHeartRate?: string | null;
  unitSleep?: string | null;
}

/** The order of the members is what the server is used to. */
export const toUserUnits = (settings: UnitSettings): UserUnits => ({
  unitBodystats: settings.unitBodystat ?? METRIC_UNITS.unitBodystats,
  unitDistance: settings.unitDistance ?? METRIC_UNITS.unitDistance,
  unitWeight: settings.unitWeight ?? METRIC_UNITS.unitWeight,
  unitPercent: settings.unitPercent ?? METRIC_UNITS.unitPercent,
  UNIT_PRESSURE,
  unitSteps: settings.unitSteps ?? HEALTH_DATA_UNIT.step,
  unitBloodPressure: settings.unitBloodPressure ?? HEALTH_DATA_UNIT.bloodPressure,
  unitRestingHeartRate: settings.unitRestingHeartRate ?? HEALTH_DATA_UNIT.restingHeartRate,
  unitSleep: settings.unitSleep ?? HEALTH_DATA_UNIT.sleep,
});

const SHORT: Record<string, string> = { miles: 'mi', inches: 'in' };
export const shortText = (unit: string) => SHORT[unit] ?? unit;

export const isMetricDistance = (unit: string) => unit === METRIC_UNITS.unitDistance;

/** A text is no number here, not even "5": it gives null. */
const converter = (convert: (value: number) => number) => (value: unknown) =>
  typeof value === 'number' && !Number.isNaN(value) ? convert(value) : null;

const KM_PER_MILE = 1.61;
export const meterToKM = converter((meters) => meters / 1000);
/** @public */
export const kmToMeter = converter((km) => km * 1000);
export const kmToMiles = converter((km) => km / KM_PER_MILE);
export const milesToKM = converter((miles) => miles * KM_PER_MILE);

/** So many make one kg, km or cm. */
const PER_METRIC: Record<string, number> = { lbs: 2.2046226, miles: 1 / KM_PER_MILE, inches: 1 / 2.54 };
/** A weight, distance or length in another unit. */
export const toOtherUnit = (value: number, old: string, now: string) =>
  (value / (PER_METRIC[old] ?? 1)) * (PER_METRIC[now] ?? 1);

const INCHES_PER_FOOT = 12;

/** Whole feet first: what remains can round up to 12 inches. */
export const inchesToFoot = (inches?: number | null) =>
  inches
    ? { foot: Math.floor(inches / INCHES_PER_FOOT), inches: Math.round(inches % INCHES_PER_FOOT) }
    : { foot: '' as const, inches: '' as const };
export const footToInches = (foot: number | string = 0, inches: number | string = 0) =>
  String(INCHES_PER_FOOT * Number(foot) + Number(inches));

export const repsUnit = (count: number) => (count > 1 ? 'reps ' : count > 0 ? 'rep ' : '');
