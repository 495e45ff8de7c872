import { APIDateTimeFormat, dayjs } from '@/ui/format/day';
import { sumDataByDate, sumSleepDataByDate } from './model';

const toUtc = (time: string) => dayjs(`2026-${time}`).utc().format(APIDateTimeFormat);
const hours = (...intervals: [start: string, end: string, type?: string][]) =>
  sumSleepDataByDate(
    intervals.map(([start, end, type = 'asleep']) => ({ startTime: toUtc(start), endTime: toUtc(end), type })),
  ).map(({ date, value }) => `${date.slice(5)} ${value / 3600}`);

test('sleep counts for the day that ends at 6 pm', () => {
  expect(hours(['05-01 23:00:00', '05-02 07:00:00'])).toEqual(['05-02 8']);
  // Over the evening, also when it lasts for more than a day.
  expect(hours(['05-01 17:00:00', '05-02 07:00:00'])).toEqual(['05-01 1', '05-02 13']);
  expect(hours(['05-01 10:00:00', '05-03 07:00:00'])).toEqual(['05-02 32', '05-03 13']);
  expect(hours(['05-01 17:00:00', '05-01 18:00:00'], ['05-01 18:00:00', '05-01 19:00:00'])).toEqual([
    '05-01 1',
    '05-02 1',
  ]);
  expect(hours(['05-01 22:00:00', '05-02 07:00:00', 'inBed'])).toEqual([]);
  // A night that was typed in over a recorded one.
  expect(hours(['05-01 22:00:00', '05-02 07:00:00'], ['05-01 23:00:00', '05-02 08:00:00'])).toEqual(['05-02 10']);
});

test('sleep lasts as long as it did in the night in which the clocks are set back', () => {
  // From 1:30 to 1:10 by the clock.
  const nap = { startTime: '2026-11-01 05:30:00', endTime: '2026-11-01 06:10:00', type: 'asleep' };
  expect(sumSleepDataByDate([nap])).toMatchObject([{ date: '2026-11-01', value: 40 * 60 }]);
});

test('the records of a day are added up', () => {
  const record = (id: number, date: string, steps: number) => ({ id, date, data: { steps } });
  expect(
    sumDataByDate([record(1, '2026-05-01 08:00:00', 4000), record(2, '2026-05-02', 100), record(3, '2026-05-01', 500)]),
  ).toEqual([
    { date: '2026-05-01', value: 4500, id: 3 },
    { date: '2026-05-02', value: 100, id: 2 },
  ]);
});
