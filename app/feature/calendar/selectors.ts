import * as User from '@/base/account/selectors';
import { isBusy } from '@/base/busy/useIsBusy';
import type { RootState } from '@/root/types';
import { busyCalendar, isItem, type CalendarItemKind, type ItemID, type ItemOf } from './model';
import { getDateRange, isRangeWithinYear, type CalendarWindow } from './window';

const itemsOf = ({ calendar }: Pick<RootState, 'calendar'>, date: string) =>
  calendar.data.find((day) => day.date === date)?.items;

/** What of a kind the loaded days hold on this one. */
export const findItemOfDay = <Kind extends CalendarItemKind>(
  state: Pick<RootState, 'calendar'>,
  date: string,
  type: Kind,
) => itemsOf(state, date)?.find((item): item is ItemOf<Kind> => item.type === type);

export const findItem = <Kind extends CalendarItemKind>(
  state: Pick<RootState, 'calendar'>,
  date: string,
  id: ItemID,
  type: Kind,
) => itemsOf(state, date)?.find(isItem(id, type));

/** What the loaded days call an item that is still loading itself. */
export const titleOfItem = ({ calendar }: Pick<RootState, 'calendar'>, id: number, isKind: (type: string) => boolean) =>
  calendar.data.flatMap(({ items }) => items).find((item) => item.id === id && isKind(item.type))?.title;

export const isDayLoaded = (
  { calendar: { loaded, startDate, endDate } }: Pick<RootState, 'calendar'>,
  date: string,
): boolean =>
  loaded !== undefined && startDate !== undefined && endDate !== undefined && startDate <= date && date <= endDate;

/** Those of the open account, at an end, too. */
export const isCalendarLoading = (state: RootState): boolean =>
  [undefined, 'earlier' as const, 'later' as const].some((end) =>
    isBusy(state, busyCalendar(User.openAccountId(state), end)),
  );

/**
 * The loaded days. Before the first load they are those that it will ask for; an app that is never closed needs later
 * ones as time goes on.
 */
export function windowOf({ calendar }: Pick<RootState, 'calendar'>): CalendarWindow {
  const usual = getDateRange();
  const { startDate = usual.startDate, endDate = usual.endDate } = calendar;
  // The phone's clock was ahead, and has been put right.
  if (startDate > usual.startDate) return usual;
  if (endDate >= usual.endDate) return { startDate, endDate };
  return isRangeWithinYear(startDate, usual.endDate) ? { startDate, endDate: usual.endDate } : usual;
}
