import type { UnitNames } from '@/base/settings/convertMeasures';
import type { UserProfile } from '@/feature/profile/model';
import { valuesToString } from '@/ui/format/numbers';

/** A figure as it was measured: a number, or its text; empty or null where nothing was measured. */
export type Measure = number | string | null;

/** By name, such as `bodyWeight`, in the units of the signed-in user. */
export type BodyMeasures = Partial<Record<string, Measure>>;

/** The measures of a day, of which a client has one set. */
export interface BodyStatEntry {
  id: number;
  /** "YYYY-MM-DD" */
  date: string;
  status: 'scheduled' | 'tracked';
  numberOfComments: number;
  /** The outside source of the figures. */
  from?: string | null;
  bodyMeasures: BodyMeasures;
}

/** The user's weight goal, weights in their unit. */
export interface WeightGoal {
  achieved: boolean;
  weightGoal: number;
  startWeight: number;
  currentWeight: number;
}

const emptyFields = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, string>;

export const GIRTHS = {
  neck: 'Neck',
  shoulders: 'Shoulders',
  chest: 'Chest',
  leftBicep: 'L Bicep',
  leftForearm: 'L Forearm',
  waist: 'Waist',
  hips: 'Hips',
  leftThigh: 'L Thigh',
  leftCalf: 'L Calf',
  rightBicep: 'R Bicep',
  rightForearm: 'R Forearm',
  rightThigh: 'R Thigh',
  rightCalf: 'R Calf',
};
export const GIRTH_NAMES = Object.keys(GIRTHS) as (keyof typeof GIRTHS)[];

const SKINFOLDS = [
  'caliperChest',
  'caliperTriceps',
  'caliperSubscapular',
  'caliperAxilla',
  'caliperAbdomen',
  'caliperThigh',
  'caliperSuprailiac',
] as const;
export type Skinfold = (typeof SKINFOLDS)[number];

const caliperDefault = { caliperBF: '', caliperMode: '3', ...emptyFields(...SKINFOLDS) };

export const bodyMeasuresDefault = {
  ...emptyFields(
    'bodyWeight',
    'bodyFatPercent',
    ...GIRTH_NAMES,
    'restingHeartRate',
    'bloodPressureSystolic',
    'bloodPressureDiastolic',
  ),
  ...caliperDefault,
};

export const MEASURE_UNITS: UnitNames = {
  bodyWeight: 'unitWeight',
  fatMass: 'unitWeight',
  leanBodyMass: 'unitWeight',
  ...Object.fromEntries(GIRTH_NAMES.map((name) => [name, 'unitBodystats'])),
};

/** What screens show and change: every measure as a text, empty where there is none. */
export type WorkingMeasures = typeof bodyMeasuresDefault & {
  /** What the service makes of the others. */
  fatMass?: string;
  leanBodyMass?: string;
  bodyMassIndex?: string;
};

export const toWorkingMeasures = (measures: BodyMeasures = {}): WorkingMeasures => ({
  ...bodyMeasuresDefault,
  ...valuesToString(measures),
});

/** Null for what a profile lacks. It may also say that this is left open. */
export const sexOf = ({ sex }: Pick<UserProfile, 'sex'>) => (sex === 'male' || sex === 'female' ? sex : null);
