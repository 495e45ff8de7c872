import { isMetricDistance, milesToKM } from '@/core/units';

/** The built-in cardio exercises, by their id in the library. */
export const CardioTypes = {
  running: 137,
  walking: 136,
  elliptical: 132,
  cycling: 243,
  rowing: 135,
  general: 327,
  stair: 134,
} as const;

const SYSTEM_IDS: readonly number[] = Object.values(CardioTypes);
export const isSystemCardio = (id: number | null | undefined) => typeof id === 'number' && SYSTEM_IDS.includes(id);

interface Words {
  /** "your longest run" */
  noun: string;
  /** "you ran" */
  past: string;
  /** "Run for 5 km" */
  verb: string;
}
const WORDS: Readonly<Record<number, Words>> = {
  [CardioTypes.running]: { noun: 'run', past: 'ran', verb: 'Run' },
  [CardioTypes.walking]: { noun: 'walk', past: 'walked', verb: 'Walk' },
  [CardioTypes.elliptical]: { noun: 'eliptical session', past: 'exercised', verb: 'Exercise' },
  [CardioTypes.cycling]: { noun: 'ride', past: 'cycled', verb: 'Cycle' },
  [CardioTypes.rowing]: { noun: 'row', past: 'rowed', verb: 'Row' },
  [CardioTypes.general]: { noun: 'exericse', past: 'exercised', verb: 'Exercise' },
  [CardioTypes.stair]: { noun: 'exercise', past: 'exercised', verb: 'Climb' },
};
/** Absent for the exercises that a business has added. */
export const cardioWords = (exerciseID: number | null | undefined): Words | undefined =>
  exerciseID ? WORDS[exerciseID] : undefined;

/** Rowers count whole metres. */
export const toMeters = (distance: number, unit: string) =>
  Math.round((isMetricDistance(unit) ? distance : (milesToKM(distance) ?? 0)) * 1000);

/** 0 none, 1 distance, 2 time, 10 own text, 20 distance and heart rate, 30 time and heart rate. */
export type CardioTargetType = 0 | 1 | 2 | 10 | 20 | 30;

/** What a trainer wants of a session. */
export interface CardioTargetDetail {
  type: CardioTargetType;
  /** In the unit beside it. */
  distance?: number | string | null;
  distanceUnit?: string;
  /** Seconds. */
  time?: number;
  text?: string;
  /** Of the heart rate, 1 to 5. */
  zone?: number;
}

/** A session on one day, as the service keeps it. */
export interface CardioEntry {
  id: number;
  userID: number;
  exerciseID: number;
  name: string;
  /** "YYYY-MM-DD" */
  date: string;
  status: 'scheduled' | 'tracked' | 'checkedIn';
  targetDetail?: CardioTargetDetail | null;
  /** Seconds. */
  time?: number | null;
  /** In the user's unit, of a rower, too. */
  distance?: number | null;
  /** The greatest, in the same unit an hour. */
  speed?: number | null;
  /** Incline or resistance, by the kind of exercise. */
  level?: number | null;
  calories?: number | null;
  numberOfComments?: number;
  /** Who planned it. */
  createdBy?: { id: number } | null;
}

/** What can be written: figures as they were typed, null for an empty field. */
export type CardioFields = Partial<
  Record<'time' | 'distance' | 'level' | 'speed' | 'calories', string | number | null>
> &
  Partial<Pick<CardioEntry, 'status' | 'date' | 'targetDetail'>> & { comments?: { comment: string }[] };

/** Of the greatest heart rate, in percent. */
export const zones: Readonly<Record<number, readonly [from: number, to: number]>> = {
  1: [50, 60],
  2: [60, 70],
  3: [70, 80],
  4: [80, 90],
  5: [90, 100],
};
export const DEFAULT_ZONE = 1;

/** "Zone 2 (114 - 133 bpm)"; without an age in percent. */
export function getBpm(age: number | null | undefined, zone: number | null | undefined): string | null {
  const range = zone ? zones[zone] : undefined;
  if (!range) return null;
  if (!age) return `Zone ${zone} (${range.join('-')} max HR)`;
  return `Zone ${zone} (${range.map((percent) => Math.round((percent * (220 - age)) / 100)).join(' - ')} bpm)`;
}

interface TargetOption {
  title: string;
  targetDetailType: CardioTargetType;
}
export const targetDetails: readonly TargetOption[] = [
  { title: 'Distance', targetDetailType: 1 },
  { title: 'Distance + Heart Rate', targetDetailType: 20 },
  { title: 'Time', targetDetailType: 2 },
  { title: 'Time + Heart Rate', targetDetailType: 30 },
  { title: 'Type my own', targetDetailType: 10 },
  { title: 'None', targetDetailType: 0 },
];
/** Of a cardio exercise inside an interval workout. */
export const intervalTargetDetails: readonly TargetOption[] = [
  { title: 'Heart Rate', targetDetailType: 30 },
  { title: 'Type my own', targetDetailType: 10 },
  { title: 'None', targetDetailType: 0 },
];
