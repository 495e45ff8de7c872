import type { Today } from '@/ui/format/day';
import { todayText } from './model';

const WEDNESDAY = '2026-12-23' as Today;

test.each([
  [[{ weekDay: 'Wednesday', openAt: 540, closeAt: 1020 }], 'Today 09:00 AM - 05:00 PM'],
  [[{ weekDay: 'wednesday', openAt: 390, closeAt: 1440 }], 'Today 06:30 AM - 12:00 AM'],
  [[{ weekDay: 'wednesday', openAt: 0, closeAt: 600 }], 'Closed today'],
  [[{ weekDay: 'monday', openAt: 540, closeAt: 1020 }], 'Closed today'],
  [[], ''],
])('the hours %j read "%s" on a Wednesday', (hours, text) => {
  expect(todayText({ hours }, WEDNESDAY)).toBe(text);
});
