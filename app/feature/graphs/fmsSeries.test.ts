import { formatGraphValue, getFmsData } from './fmsSeries';

const shown = (type: string, result: object | null) => {
  const exercises = result ? [{ type: 'deepSquat', score: 1 }, result as { type: string }] : [];
  return getFmsData([{ id: 1, date: '2024-05-01', score: 14, exercises }], type).map(({ value }) => [
    value,
    formatGraphValue(value, type),
  ]);
};

test.each([
  ['totalscore', null, [[14, 14]]],
  ['hurdleStep', { type: 'hurdleStep', leftScore: 3, rightScore: 2, score: 2 }, [[2, 2]]],
  ['hurdleStep', null, []],
  ['shoulderMobilityClearing', { type: 'shoulderMobilityClearing', leftScore: 1, rightScore: 0 }, [[0, '-']]],
  ['shoulderMobilityClearing', { type: 'shoulderMobilityClearing', leftScore: 1, rightScore: 1 }, [[1, '+']]],
  ['flexionClearing', { type: 'flexionClearing', leftScore: 1 }, [[1, '+']]],
  ['forwardReachLeft', { type: 'forwardReach', leftScore: '12.5', rightScore: 9 }, [[12.5, 12.5]]],
  ['anklePainClearingRight', { type: 'anklePainClearing', leftScore: 1, rightScore: 0 }, [[0, '-']]],
])('%s of %j is %j', (type, result, expected) => expect(shown(type, result)).toEqual(expected));
