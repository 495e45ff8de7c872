import { markPeriods, type MarkedDates } from '@/ui/components/calendar/months';
import { colors } from '@/ui/theme/colors';

export const markChosen = (days: readonly string[]): MarkedDates =>
  markPeriods(days, { selected: true, color: colors.lightBlue });

/** Days that are scheduled and cannot be changed here. */
export const markLocked = (days: readonly string[]): MarkedDates =>
  markPeriods(days, { selected: false, color: colors.calendarDisabledItemColor, textColor: colors.white });

export const markAllowed = (days: readonly string[]): MarkedDates =>
  Object.fromEntries(days.map((day) => [day, { textColor: colors.dark }]));

/** In order and without repeats. */
export const sortDays = (days: readonly string[]): string[] => [...new Set(days)].sort();

export const toggleDay = (days: readonly string[], day: string): string[] =>
  days.includes(day) ? days.filter((other) => other !== day) : sortDays([...days, day]);
