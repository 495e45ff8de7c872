import { calendarItem } from '@/testing/calendar';
import type { Today } from '@/ui/format/day';
import type { CalendarItem, CalendarItemKind } from './model';
import { canMoveDates, createCalendarBuilder, getMoveDates, withMovedRow, type CalendarRow } from './timelineRows';

const on = (day: string) => day as Today;
const km = { unitDistance: 'km' };
const item = (id: number, type: CalendarItemKind = 'cardio', detail = {}) => calendarItem(type, { id, detail });
const days = (...items: CalendarItem[][]) => items.map((ofDay, i) => ({ date: `2026-05-0${i + 1}`, items: ofDay }));
const window = { startDate: '2026-05-01', endDate: '2026-05-03' };
const tell = (rows: readonly CalendarRow[]) =>
  rows.map((row) => (row.type === 'header' ? `${row.buttonDate}${row.empty ? ' -' : ''}` : row.id));

test('each day has a head, which says whether anything follows, and the names of days follow the clock', () => {
  const build = createCalendarBuilder();
  const data = days([], [item(5)]);
  expect(tell(build(data, window, on('2026-05-02'), km))).toEqual(['Yesterday -', 'Today', 5, 'Tomorrow -']);
  expect(tell(build(data, window, on('2026-05-03'), km))).toEqual(['1 May -', 'Yesterday', 5, 'Today -']);
  expect(build([], {}, on('2026-05-06'), km).map(({ date }) => date)).toMatchObject({
    0: '2026-04-27',
    20: '2026-05-17',
    length: 21,
  });
});

test('only the rows of changed days are new', () => {
  const build = createCalendarBuilder();
  const [first, second] = days([item(5)], [item(6)]);
  const before = build([first!, second!], window, on('2026-05-02'), km);
  const after = build([first!, { ...second!, items: [] }], window, on('2026-05-02'), km);
  expect(after.map((row) => before.includes(row))).toEqual([true, true, false, true]);
});

const [A, B] = [1, 3];
test.each([
  [B, 1, '2026-05-01', ['1 May', 6, 5, '2 May -']],
  [B, 2, '2026-05-01', ['1 May', 5, 6, '2 May -']],
  [B, 0, '2026-04-30', [6, '1 May', 5, '2 May -']],
  [A, 2, '2026-05-02', ['1 May -', '2 May', 5, 6]],
  [A, 3, '2026-05-02', ['1 May -', '2 May', 6, 5]],
])('a row dragged from %i to %i moves to %s', (from, to, newDate, order) => {
  const rows = createCalendarBuilder()(
    days([item(5)], [item(6)]),
    { ...window, endDate: '2026-05-02' },
    on('2026-07-01'),
    km,
  );
  expect(getMoveDates(from, to, rows)).toEqual({ date: rows[from]?.date, newDate });
  expect(tell(withMovedRow(rows, from, to))).toEqual(order);
});

test('what is dropped below a row that has only just been dragged joins it on its new day', () => {
  const rows = createCalendarBuilder()(days([item(5)], [item(6), item(7)]), window, on('2026-07-01'), km);
  // 6 comes before 5, and then 7 between the two.
  expect(getMoveDates(4, 2, withMovedRow(rows, 3, 1))).toEqual({ date: '2026-05-02', newDate: '2026-05-01' });
});

test('habits and fixed appointments stay', () => {
  const items = [item(1), item(2, 'habit'), item(3, 'appointment'), item(4, 'appointment', { allowMove: true })];
  const rows = createCalendarBuilder()(days(items), { ...window, endDate: '2026-05-01' }, on('2026-05-01'), km);
  expect(rows.map(canMoveDates)).toEqual([false, true, false, false, true]);
});
