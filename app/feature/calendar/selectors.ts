import type { RootState } from '@/root/types';
import { isItem, type CalendarItemKind, type ItemID } from './model';
import { getDateRange, type CalendarWindow } from './window';

/** What of a kind the loaded days hold on this one. */
export const findItemOfDay = ({ calendar }: Pick<RootState, 'calendar'>, date: string, type: CalendarItemKind) =>
  calendar.data.find((day) => day.date === date)?.items.find((item) => item.type === type);

export const findItem = ({ calendar }: Pick<RootState, 'calendar'>, date: string, id: ItemID, type: CalendarItemKind) =>
  calendar.data.find((day) => day.date === date)?.items.find(isItem(id, type));

export const isDayLoaded = (
  { calendar: { loaded, startDate, endDate } }: Pick<RootState, 'calendar'>,
  date: string,
): boolean =>
  loaded !== undefined && startDate !== undefined && endDate !== undefined && startDate <= date && date <= endDate;

export const isCalendarLoading = ({ calendar }: Pick<RootState, 'calendar'>): boolean =>
  calendar.isLoading || calendar.isLoadingUp || calendar.isLoadingDown;

/** The loaded days. Before the first load they are those that it will ask for. */
export function windowOf({ calendar }: Pick<RootState, 'calendar'>): CalendarWindow {
  const usual = getDateRange();
  return { startDate: calendar.startDate ?? usual.startDate, endDate: calendar.endDate ?? usual.endDate };
}
