import { dayjs, relativeDay, type DateValue } from './day';

/** "Today", "Yesterday", "Tomorrow", else the date. */
export function formatDate(value: DateValue, format = 'D MMM'): string {
  const date = dayjs(value);
  return relativeDay(date) ?? date.format(format);
}

export function formatDateTitle(dates: readonly string[], format: string, emptyText = ''): string {
  const [date, ...others] = dates;
  if (date === undefined) return emptyText;
  return others.length > 0 ? `${dates.length} days` : formatDate(date, format);
}

export const formatMenuAddTitle = (dates: readonly string[], emptyText = 'No Date Selected') =>
  formatDateTitle(dates, 'D MMM', emptyText);
