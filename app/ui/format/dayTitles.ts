import { dayjs, relativeDay, type DateValue, type Today } from './day';

/** "Today", "Yesterday", "Tomorrow", else the date. */
export function formatDate(value: DateValue, today: Today, format = 'D MMM'): string {
  const date = dayjs(value);
  return relativeDay(date, today) ?? date.format(format);
}

export function formatDateTitle(dates: readonly string[], today: Today, format: string, emptyText = ''): string {
  const [date, ...others] = dates;
  if (date === undefined) return emptyText;
  return others.length > 0 ? `${dates.length} days` : formatDate(date, today, format);
}

export const formatMenuAddTitle = (dates: readonly string[], today: Today, emptyText = 'No Date Selected') =>
  formatDateTitle(dates, today, 'D MMM', emptyText);
