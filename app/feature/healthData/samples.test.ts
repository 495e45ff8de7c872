import { combineDataSource, formatToLastItemByDate } from './samples';

test('samples of the health store become one record a day', () => {
  const [morning, evening, next] = ['2024-05-01T08:00:00', '2024-05-01T20:00:00', '2024-05-02T08:00:00'].map(
    (endDate) => ({ endDate }),
  );
  if (!morning || !evening || !next) throw new Error('unreachable');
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
});
