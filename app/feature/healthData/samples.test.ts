import { combineDataSource, formatToLastItemByDate, mapSleepData, sumQuantityByDate } from './samples';

const at = (endDate: string) => ({ startDate: '2024-05-01T20:00:00', endDate });

test('samples of the health store become one record a day', () => {
  const [morning, evening, next] = ['2024-05-01T08:00:00', '2024-05-01T20:00:00', '2024-05-02T08:00:00'].map(at);
  if (!morning || !evening || !next) throw new Error('unreachable');
  const steps = [
    { ...morning, quantity: 100 },
    { ...evening, quantity: 20 },
    { ...next, quantity: 3 },
  ];
  expect(sumQuantityByDate(steps)).toEqual([
    { date: '2024-05-01', quantity: 120 },
    { date: '2024-05-02', quantity: 3 },
  ]);
  expect(formatToLastItemByDate([evening, morning])).toEqual([{ ...evening, date: '2024-05-01' }]);
  expect(
    combineDataSource<{ activeEnergy: number; restingEnergy: number }>(
      [{ ...morning, activeEnergy: 5 }],
      [
        { ...morning, restingEnergy: 7 },
        { ...next, restingEnergy: 8 },
      ],
    ),
  ).toMatchObject([
    { date: '2024-05-01', activeEnergy: 5, restingEnergy: 7 },
    { date: '2024-05-02', restingEnergy: 8 },
  ]);
  expect(mapSleepData([{ ...next, type: 'asleep' }])).toEqual([
    { date: '2024-05-02', data: [{ startTime: next.startDate, endTime: next.endDate, type: 'asleep' }] },
  ]);
});
