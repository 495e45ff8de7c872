import { calculateYAxisInterval, calculateYAxisMinMax, generateXAxisLabel, getDotsColor, getYAxisMaxMin } from './axis';

const points = (...values: number[]) => values.map((y) => ({ y }));

test.each([
  [[], 1],
  [[5], 1],
  [[0, 1], 0.1],
  [[3, 13], 1],
  [[3, 14], 2],
  [[0, 100], 10],
  [[0, 1000], 50],
  [[0, 5000], 200],
  [[0, 10000], 1000],
  [[0, 20000], 5000],
])('the lines of %j lie %d apart', (values, step) => expect(calculateYAxisInterval(points(...values))).toBe(step));

test.each([
  [[1800, 2350], 2000, 10, { min: 1750, max: 4000 }],
  [[3, 7], 0, 0, { min: 2, max: 14 }],
  [[0, 0], 0, 0, { min: 0, max: 0 }],
  [[1800, 4500], 2000, 10, { min: 1600, max: 4700 }],
])('bars of %j with the goal %d and %d%% have the bounds %j', (values, goal, deviation, bounds) =>
  expect(calculateYAxisMinMax(points(...values), goal, deviation)).toEqual(bounds),
);

test.each([
  [[80.4, 82.9], undefined, 79.4, 83.9],
  [[80.4, 82.9], 78, 77, 83.9],
  [[0, 1], undefined, -1, 1.1],
])('lines through %j with the goal %s run from %d to %d', (values, goal, min, max) => {
  const bounds = getYAxisMaxMin(points(...values), goal);
  expect([bounds.min, bounds.max]).toEqual([expect.closeTo(min), expect.closeTo(max)]);
});

test.each([
  ['2024-03-01', '2024-05-31', '1 Mar 24, 32 Apr 24, 62 May 24'],
  ['2024-03-10', '2024-05-31', '1 Mar 24, 23 Apr 24, 53 May 24'],
  ['2023-06-01', '2024-05-31', '1 Jun 23, 93 Sep 23, 184 Dec 23, 275 Mar 24'],
  ['2022-06-01', '2024-05-31', '1 Jun 22, 184 Dec 22, 366 Jun 23, 549 Dec 23'],
  ['2024-05-01', '2024-05-15', '1 1 May, 6 6 May, 11 11 May'],
  ['2024-05-01', '2024-05-31', '1 1 May, 9 9 May, 17 17 May, 25 25 May'],
  ['2024-05-01', '2024-05-02', '1 1 May'],
])('from %s to %s each label stands under its own day: %s', (start, end, labels) =>
  expect(
    generateXAxisLabel(start, end)
      .map(({ x, text }) => `${x} ${text}`)
      .join(', '),
  ).toBe(labels),
);

test('dots vanish on long periods, on wide screens later', () => {
  const isShown = (width: number, months: number) => getDotsColor(width, months, 'red') === 'red';
  expect([isShown(414, 3), isShown(414, 6), isShown(768, 6), isShown(768, 12)]).toEqual([true, false, true, false]);
});
