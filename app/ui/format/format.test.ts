import * as DateHelper from './dateHelper';
import * as datetime from './datetime';
import { dayjs, type Now, type Today } from './day';
import { valuesToString } from './numbers';
import * as validators from './validators';

const now = dayjs('2024-03-15 14:30') as Now;
const today = '2024-03-15' as Today;

test.each([
  ['2024-03-15 11:30:00', '3 hours ago'],
  ['2024-03-15 13:30:00', '1 hour ago'],
  ['2024-03-15 13:31:00', '59 minutes ago'],
  ['2024-03-15 14:29:30', 'Just now'],
  ['2024-03-15 20:00:00', 'Just now'],
  ['2024-03-14 23:59:00', 'Yesterday'],
  ['2024-03-16 00:01:00', 'Tomorrow'],
  ['2019-03-05 10:00:00', '5 Mar 2019'],
  ['2024-03-15T11:30:00.000', '3 hours ago'],
  ['2019-03-05', '5 Mar 2019'],
  ['', 'Not yet'],
])('the time %s reads "%s"', (time, text) => {
  expect(DateHelper.formatDateTime(time, now)).toBe(text);
});

test('an older time reads as its days, or with a word before its date', () => {
  expect(DateHelper.formatDateTime(null, now)).toBe('Not yet');
  expect(DateHelper.formatDateTime('2024-02-04 23:00:00', now, false, true)).toBe('40 days ago');
  expect(DateHelper.formatDateTime('2019-03-05 10:00:00', now, false, false, 'on')).toBe('on 5 Mar 2019');
  const utc = now.utc().subtract(2, 'hour').format(DateHelper.APIDateTimeFormat);
  expect(DateHelper.formatDateTime(utc, now, true)).toBe('2 hours ago');
});

test.each([
  [undefined, '...'],
  ['nonsense', '...'],
  ['2024-03-15', 'Today'],
  ['2024-03-14', 'Yesterday'],
  ['2024-01-01', '1 Jan 2024'],
  ['2023-12-01', ''],
])('the day %s reads "%s"', (day, text) => expect(DateHelper.formattedDate(day, today)).toBe(text));

test.each([
  [0, '', ''],
  [45, '45 seconds', '45s'],
  [120, '2 minutes', '2m '],
  [3600, '1 hour', '1h '],
  [3720, '1h 2m', '1h 2m '],
  [3725, '1h 2m 5s', '1h 2m 5s'],
])('%i seconds read "%s", in short "%s"', (seconds, text, short) => {
  expect(DateHelper.formatTime(seconds)).toBe(text);
  expect(DateHelper.formatShortTime(seconds)).toBe(short);
});

test('parts of a duration, with a fallback for what is nothing', () => {
  expect([DateHelper.getMinutes('150'), DateHelper.getMinutesRemain(3660), DateHelper.getSeconds(45)]).toEqual([
    '2',
    '1',
    '45',
  ]);
  expect([
    DateHelper.getMinutesRemain(3600, '-'),
    DateHelper.getSeconds(120, '-'),
    DateHelper.getHours('x', '-'),
  ]).toEqual(['-', '-', '-']);
});

test('days are counted over a leap day and the change to summer time', () => {
  expect(DateHelper.enumerateDaysBetweenDates('2024-02-28', '2024-03-01')).toEqual([
    '2024-02-28',
    '2024-02-29',
    '2024-03-01',
  ]);
  expect(DateHelper.enumerateDaysBetweenDates('2024-03-01', '2024-04-30')).toHaveLength(61);
  expect(DateHelper.checkDayIsBetween('2024-03-01', '2024-03-01', '2024-03-01')).toBe(true);
  const since = (text: string, unit: string) => DateHelper.diffUtcToNow(text, unit, now);
  expect([since('2024-03-15 12:31:00', 'hours'), since('2024-03-14', 'days')]).toEqual([5, 1]);
  expect([since('2024-03-15 00:00:00', 'fortnights'), since('nonsense', 'days')]).toEqual([-1, -1]);
});

test('the two modules read a date each in its own way', () => {
  expect(datetime.getDayLabel('2024-03-15 23:59:00', today)).toBe('Today');
  expect(DateHelper.formatDateText('2020-01-02', 'D MMM YYYY')).toBe('2 Jan 2020');
  expect(datetime.getFormatDateTime(datetime.convertToUtc('2024-03-05 15:07:00'), true)).toBe('05 Mar 2024, 3:07 pm');
});

const { isNumber, moreThan, lessThan, max, min, isEmail, isNotEmpty } = validators;
test.each<[name: string, check: (value: never) => boolean, accepted: unknown[], refused: unknown[]]>([
  ['isNotEmpty', isNotEmpty, [' a'], ['', '   ', undefined]],
  ['isNumber', isNumber, ['', '12abc', ' -1.5', undefined], ['abc', '.']],
  ['moreThan(0)', moreThan(0), ['', '0.1'], ['0', 'x']],
  ['lessThan(1000)', lessThan(1000), ['999.9'], ['1000', 'x']],
  ['max(100)', max(100), ['100', 80], ['100.5', 101]],
  ['min(1)', min(1), ['', '1', 2], ['0']],
  [
    'isEmail',
    isEmail,
    ['ann@example.com', 'a.b+c@mail.example.co', `${'a'.repeat(64)}@example.com`],
    ['ann', 'ann@example', 'ann@example.1a', 'a b@example.com', `${'a'.repeat(65)}@example.com`, 'a@b..com'],
  ],
])('%s', (_, check, accepted, refused) => {
  expect(accepted.filter((value) => !check(value as never))).toEqual([]);
  expect(refused.filter((value) => check(value as never))).toEqual([]);
});

test('numbers become texts, rounded half up', () => {
  expect(valuesToString({ weight: 12.345, loss: -12.345, reps: 10, typed: '1.005', time: null })).toEqual({
    weight: '12.35',
    loss: '-12.34',
    reps: '10',
    typed: '1.01',
    time: '',
  });
  expect(valuesToString({ time: NaN }, '-')).toEqual({ time: '-' });
});
