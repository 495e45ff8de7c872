import type { Account } from './accounts';
import { toStamp, type Clock } from './clock';
import { createTable } from './table';

/** One day's body stats: kg, cm and mm; what nobody entered is missing. */
export interface BodyStats {
  id: number;
  userID: number;
  date: string;
  status: 'scheduled' | 'tracked';
  /** The outside source of the figures. */
  from?: string;
  bodyMeasures: Record<string, number | string | null>;
}

export interface FmsTest {
  type: string;
  leftScore?: number | string | null;
  rightScore?: number | string | null;
  notes?: string;
}

export interface FmsAssessment {
  id: number;
  userID: number;
  date: string;
  status: 'scheduled' | 'tracked';
  type: 'full' | 'modified';
  exercises: FmsTest[];
}

export interface HealthRecord {
  id: number;
  userID: number;
  type: string;
  date: string;
  source: string;
  data: Record<string, number>;
}

/** Times in UTC, "YYYY-MM-DD HH:mm:ss". */
export interface SleepPeriod {
  id: number;
  userID: number;
  startTime: string;
  endTime: string;
  type: 'asleep' | 'awake' | 'inBed';
  source: string;
}

export function createHealth(newID: () => number) {
  const bodyStats = createTable<BodyStats>('body stats entry', newID);
  return {
    bodyStats,
    assessments: createTable<FmsAssessment>('assessment', newID),
    records: createTable<HealthRecord>('health record', newID),
    sleep: createTable<SleepPeriod>('sleep period', newID),
    /** Kilograms, and when they were measured. */
    lastWeight(userID: number) {
      const entries = bodyStats.rows
        .filter((entry) => entry.userID === userID && Number(entry.bodyMeasures.bodyWeight) > 0)
        .sort((first, second) => first.date.localeCompare(second.date));
      const last = entries.at(-1);
      return last && { date: last.date, weight: Number(last.bodyMeasures.bodyWeight) };
    },
  };
}
export type Health = ReturnType<typeof createHealth>;

export const WEIGHTS = ['bodyWeight', 'fatMass', 'leanBodyMass'];
export const LENGTHS =
  'neck shoulders chest leftBicep leftForearm waist hips leftThigh leftCalf rightBicep rightForearm rightThigh rightCalf'.split(
    ' ',
  );

const round = (value: number) => Math.round(value * 10) / 10;

/** The entered values with those that follow from them. */
export function withDerived(measures: BodyStats['bodyMeasures'], height: number | null): BodyStats['bodyMeasures'] {
  const weight = Number(measures.bodyWeight) || null;
  const fat = Number(measures.bodyFatPercent) || null;
  const fatMass = weight && fat ? (weight * fat) / 100 : null;
  return {
    ...measures,
    fatMass: fatMass && round(fatMass),
    leanBodyMass: weight && fatMass && round(weight - fatMass),
    bodyMassIndex: weight && height ? round(weight / (height / 100) ** 2) : null,
  };
}

const FINAL_TESTS = [
  'deepSquat',
  'hurdleStep',
  'inlineLunge',
  'shoulderMobility',
  'activeStraightLegRaise',
  'trunkStabilityPushUp',
  'rotaryStability',
];

/** A test counts with its weaker side; a painful clearing test is left to the trainer. */
export function scoreOf({ type, leftScore, rightScore }: FmsTest): number | null {
  const sides = [leftScore, rightScore]
    .filter((score) => score !== undefined && score !== null && score !== '')
    .map(Number);
  return FINAL_TESTS.includes(type) && sides.length > 0 ? Math.min(...sides) : null;
}
export const totalScore = ({ exercises }: FmsAssessment) =>
  exercises.length > 0 ? exercises.reduce((sum, test) => sum + (scoreOf(test) ?? 0), 0) : null;

/** A value that swings around, the same at every start. */
const swing = (day: number, size: number, period = 7) => Math.sin((day / period) * 2 * Math.PI + day * 0.7) * size;

/** Everything that the dashboard's tiles and the graphs show, up to today. */
export function seedHealth(health: Health, clock: Clock, client: Account, days: number, startWeight: number) {
  const userID = client.id;
  for (let day = -days; day <= 0; day++) {
    const date = clock.day(day);
    const add = (type: string, source: string, data: Record<string, number>) =>
      health.records.add({ userID, type, date, source, data });
    add('step', 'appleHealthKit', { steps: Math.round(8600 + swing(day, 3100) - (day === 0 ? 4200 : 0)) });
    if (day % 2 === 0)
      add('restingHeartRate', 'appleHealthKit', { restingHeartRate: Math.round(61 + day / -30 + swing(day, 2, 11)) });
    if (day % 7 === 0)
      add('bloodPressure', 'manual', {
        systolic: Math.round(118 + swing(day, 5, 21)),
        diastolic: Math.round(76 + swing(day, 3, 28)),
      });

    const bed = clock
      .now()
      .add(day - 1, 'day')
      .hour(22)
      .minute(40)
      .second(0)
      .add(Math.round(swing(day, 25)), 'minute');
    let from = bed;
    for (const [type, minutes] of [
      ['inBed', 12],
      ['asleep', 215],
      ['awake', 9],
      ['asleep', 205 + Math.round(swing(day, 40, 5))],
    ] as const) {
      const to = from.add(minutes, 'minute');
      const [startTime, endTime] = [from, to].map((time) => toStamp(time)) as [string, string];
      health.sleep.add({ userID, startTime, endTime, type, source: 'appleHealthKit' });
      from = to;
    }

    if (day % 4 !== 0) continue;
    // Each of the two weight goals took a quarter of a year; nothing changed before.
    const gone = Math.max(-1, 1 + day / Math.min(days, 92));
    const bodyMeasures: BodyStats['bodyMeasures'] = {
      bodyWeight: round(startWeight - gone * 3.6 + swing(day, 0.3)),
      bodyFatPercent: round(27.5 - gone * 2.4 + swing(day, 0.2)),
    };
    if (day % 28 === 0)
      Object.assign(bodyMeasures, {
        neck: 33,
        chest: round(92 - gone),
        waist: round(76 - gone * 4),
        hips: round(100 - gone * 2.5),
        leftThigh: 57,
        rightThigh: 57.5,
        leftBicep: 28,
        rightBicep: 28.5,
      });
    // What has girths was measured by hand.
    const source = day % 28 === 0 ? {} : { from: 'withings' };
    health.bodyStats.add({ userID, date, status: 'tracked', ...source, bodyMeasures });
  }
  health.bodyStats.add({ userID, date: clock.day(3), status: 'scheduled', bodyMeasures: {} });

  for (const [day, squat, lunge] of [
    [-80, 1, 2],
    [-40, 2, 2],
    [-5, 2, 3],
  ] as const)
    health.assessments.add({
      userID,
      date: clock.day(day),
      status: 'tracked',
      type: 'full',
      exercises: [
        { type: 'deepSquat', leftScore: squat },
        { type: 'hurdleStep', leftScore: 2, rightScore: 2 },
        { type: 'inlineLunge', leftScore: lunge, rightScore: 2 },
        { type: 'shoulderMobility', leftScore: 3, rightScore: 2 },
        { type: 'shoulderMobilityClearing', leftScore: 0, rightScore: 0 },
        { type: 'activeStraightLegRaise', leftScore: 2, rightScore: 3 },
        { type: 'trunkStabilityPushUp', leftScore: 2, notes: 'Lower back sags at the end' },
        { type: 'rotaryStability', leftScore: 2, rightScore: 2 },
      ],
    });
}
