import type { FmsAssessment, FmsTestResult } from '@/feature/fms/model';

/** Measured on each side. Each side has a graph of its own, named after the test. */
const SIDES = ['Left', 'Right'] as const;
const ONE_SIDED = ['forwardReach', 'ankleMobilityClearing', 'anklePainClearing'];
/** Passed or not, on one side and on both. */
const CLEARING_ONCE = ['extensionClearing', 'flexionClearing'];
const CLEARING_BOTH = ['shoulderMobilityClearing', 'activeStraightLegRaiseClearing'];

/** Of "forwardReachLeft" the test "forwardReach" and its left side. */
function splitType(type: string) {
  const side = SIDES.find((one) => type.endsWith(one) && ONE_SIDED.includes(type.slice(0, -one.length)));
  return { test: side ? type.slice(0, -side.length) : type, side };
}

/** The test is passed or not. */
export function isPlusMinus(type: string): boolean {
  const { test, side } = splitType(type);
  return side ? test !== 'forwardReach' : [...CLEARING_ONCE, ...CLEARING_BOTH].includes(test);
}
/** For lists and markers. */
export const formatGraphValue = (value: number, type: string) => (isPlusMinus(type) ? (value ? '+' : '-') : value);

function valueOf({ score, leftScore, rightScore }: FmsTestResult, type: string): number {
  const [left, right] = [Number(leftScore ?? 0), Number(rightScore ?? 0)];
  const { side } = splitType(type);
  if (side) return side === 'Left' ? left : right;
  if (CLEARING_ONCE.includes(type)) return left;
  if (CLEARING_BOTH.includes(type)) return left && right ? 1 : 0;
  return score ?? 0;
}

export interface GraphValue {
  id: number;
  date: string;
  value: number;
}

/** What the assessments tell of one test, or of their total. Those without the test are left out. */
export const getFmsData = (
  assessments: readonly Pick<FmsAssessment, 'id' | 'date' | 'score' | 'exercises'>[],
  type: string,
): GraphValue[] =>
  assessments.flatMap(({ id, date, score, exercises }) => {
    if (type === 'totalscore') return typeof score === 'number' ? [{ id, date, value: score }] : [];
    const result = exercises.find((exercise) => exercise.type === splitType(type).test);
    return result ? [{ id, date, value: valueOf(result, type) }] : [];
  });
