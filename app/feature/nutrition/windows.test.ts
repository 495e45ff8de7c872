/*
 * Checks the windows of days that the graph shows, which are two weeks at the phone's size and a
 * calendar month at the iPad's. The tests overwrite the shared `shownWindow` in place, so it is
 * put back after each one.
 */
import { shownWindow } from '@/platform/device/index.scripted';
import { getCurrentStartEnd, getLableCount, getNextStartEnd, getPastStartEnd, getXAxisLabelsByDays } from './windows';

/**
 * A copy, because `Object.assign` changes the fields of `shownWindow` itself.
 */
const phone = { ...shownWindow };
const iPad = { width: 820, height: 1180, scale: 2 };
afterEach(() => Object.assign(shownWindow, phone));

// 20 December 2026 is a Sunday: its week began on Monday the 14th, and one week earlier gives the
// 7th.
test.each([
  ['weeks', phone, '2026-12-16', '2026-12-07', '2026-12-20'],
  ['weeks, on their last evening', phone, '2026-12-20', '2026-12-07', '2026-12-20'],
  ['a month', iPad, '2026-12-16', '2026-12-01', '2026-12-31'],
])('the graph begins with %s', (_what, size, today, startDate, endDate) => {
  jest.useFakeTimers({ now: new Date(`${today}T23:00:00`) });
  Object.assign(shownWindow, size);
  expect(getCurrentStartEnd()).toEqual({ startDate, endDate });
});

test.each([
  ['weeks', phone, ['2026-12-07', '2026-12-20'], ['2026-11-23', '2026-12-06'], ['2026-12-21', '2027-01-03']],
  ['months', iPad, ['2026-12-01', '2026-12-31'], ['2026-11-01', '2026-11-30'], ['2027-01-01', '2027-01-31']],
])('%s follow on each other without a gap', (_what, size, [start = '', end = ''], past, next) => {
  Object.assign(shownWindow, size);
  expect([getPastStartEnd(start), getNextStartEnd(end)].map(Object.values)).toEqual([past, next]);
});

test('each day of a window has its letter', () => {
  expect(
    getXAxisLabelsByDays('2026-12-07')
      .map(({ text }) => text)
      .join(''),
  ).toBe('MTWTFSSMTWTFSS');
  Object.assign(shownWindow, iPad);
  expect(getLableCount('2026-02-01')).toBe(28);
});
