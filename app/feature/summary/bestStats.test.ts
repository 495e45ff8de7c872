import { CardioTypes } from '@/feature/cardio/model';
import { buildStats, calculateFastestPace, calculatePace, exerciseDetailsBuilders, summaryBuilders } from './bestStats';
import type { BestStatsRecord } from './model';

const metric = { unitWeight: 'kg', unitDistance: 'km' };
const improved = (bestStats: BestStatsRecord, more: Partial<Parameters<typeof buildStats>[0]> = {}) =>
  buildStats({ bestStats, units: metric, ...more, builders: summaryBuilders, withImprove: true });

test.each([
  [
    { maxWeight: 100, maxWeightIncrease: 2.5 },
    { attribute: 'Max Weight', value: 100, unit: 'kg', improvement: 2.5, type: 'maxWeight' },
  ],
  [
    { maxReps: 22, maxRepsIncrease: 1 },
    { attribute: 'Max Reps Ever', value: 22, unit: 'reps ', improvement: 1, unitImprovement: 'rep ', type: 'maxReps' },
  ],
  [
    { minTime: 95, minTimeDecrease: 5 },
    {
      attribute: 'Fastest Time Ever',
      value: ['1', '35'],
      unit: ['m', 's'],
      improvement: ['0', '5'],
      unitImprovement: ['m', 's'],
      type: 'minTime',
      decrease: true,
    },
  ],
] as [BestStatsRecord, object][])('%j has become better', (bestStats, line) => {
  expect(improved(bestStats)).toEqual([line]);
});

test('a volume tells its gain in percent; one that began at nothing tells none', () => {
  const line = { attribute: 'Max Volume (Weight over time)', unit: '%', improvement: 300, type: 'maxLoad' };
  expect(improved({ maxLoad: 4, maxLoadIncrease: 3 }, { recordType: 'timedStrength' })).toEqual([line]);
  expect(improved({ maxLoad: 4, maxLoadIncrease: 4 })).toEqual([]);
});

const withPace = ({ maxSpeed, maxSpeedIncrease, ...rest }: Record<string, number>) => ({
  ...rest,
  maxSpeed: maxSpeed!,
  maxSpeedIncrease: maxSpeedIncrease!,
  pace: calculatePace(maxSpeed!),
  paceImprove: calculateFastestPace(maxSpeed!, maxSpeedIncrease!),
});

test('runners read speed and pace, rowers metres and the pace of 500 m', () => {
  const run = withPace({ maxSpeed: 12, maxSpeedIncrease: 2 });
  expect(improved(run)).toMatchObject([
    { value: 12, unit: 'km/h', improvement: 2 },
    { value: '5', unit: 'm/km', improvement: '1', unitImprovement: 'm/km', type: 'pace' },
  ]);
  const row = withPace({ maxSpeed: 10, maxSpeedIncrease: 1, maxDistance: 5, maxDistanceIncrease: 0.5 });
  expect(improved(row, { id: CardioTypes.rowing })).toMatchObject([
    { value: 5000, unit: 'm', improvement: 500 },
    { value: '3', unit: 'm/500m', improvement: ['0', '20'], unitImprovement: ['m', 's/500m'] },
  ]);
  expect(calculateFastestPace(10, 10)).toBe(0);
});

test('an exercise’s own page also tells what has not changed, and a weight with its time', () => {
  const bestStats = { maxWeight: 80, maxLoadWeight: 20, maxLoadTime: 45 };
  expect(improved(bestStats)).toEqual([]);
  expect(buildStats({ builders: exerciseDetailsBuilders, bestStats, units: metric })).toEqual([
    { attribute: 'Max Weight Ever', value: 80, unit: 'kg' },
    {
      compound: true,
      stats: [
        { attribute: 'Max volume', value: 20, unit: 'kg', type: 'maxLoadWeight' },
        { attribute: 'for', value: ['0', '45'], unit: ['m', 's'], type: 'maxLoadTime' },
      ],
    },
  ]);
});
