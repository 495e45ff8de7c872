import { convertMeasures } from '@/base/settings/convertMeasures';
import type { UnitsChange } from '@/core/units';

export type FmsType = 'full' | 'modified';

/** One test of an assessment. */
export interface FmsTestResult {
  type: string;
  /** Of a test with one side, its only value. */
  leftScore?: number | string | null;
  rightScore?: number | string | null;
  /** Worked out by the service. */
  score?: number | null;
  notes?: string | null;
}

/** How a client moved in a fixed set of tests. */
export interface FmsAssessment {
  id: number;
  userID: number;
  /** "YYYY-MM-DD" */
  date: string;
  status: 'scheduled' | 'tracked';
  type: FmsType;
  /** Worked out by the service once there are results. */
  score?: number | null;
  exercises: FmsTestResult[];
}

export const otherType = (type: string | undefined): FmsType => (type === 'modified' ? 'full' : 'modified');

/** What is only planned will be done with the set of tests that the client has by then. */
export const withTypeOf = (record: FmsAssessment, fmsType: string | undefined): FmsAssessment =>
  record.status === 'scheduled' && fmsType ? { ...record, type: fmsType as FmsType } : record;

/** Changed results have none until the service has worked them out. */
export const withoutScores = (record: FmsAssessment): FmsAssessment => ({
  ...record,
  score: null,
  exercises: record.exercises.map((result) => ({ ...result, score: null })),
});

/** The same result in other units: only how far somebody reaches has one. */
export const convertResult = (result: FmsTestResult, change: UnitsChange): FmsTestResult =>
  result.type === 'forwardReach'
    ? convertMeasures(result, change, { leftScore: 'unitBodystats', rightScore: 'unitBodystats' })
    : result;

/** The results on the screen, by the key of their test, in the order in which they were entered. */
export type FmsEntries = Readonly<Record<string, FmsTestResult>>;

export const toEntries = ({ exercises }: Pick<FmsAssessment, 'exercises'>): FmsEntries =>
  Object.fromEntries(exercises.map((result) => [result.type, result]));

/** What was entered takes the place of what was saved, field by field: others may have saved more of the same test. */
export const withEntered = (saved: FmsEntries, entered: FmsEntries): FmsEntries => ({
  ...saved,
  ...Object.fromEntries(Object.entries(entered).map(([test, result]) => [test, { ...saved[test], ...result }])),
});
