import { dayjs, DisplayDateFormat, relativeDay, type Dayjs, type Today } from '@/ui/format/day';
import type { CalendarWindow } from '@/feature/calendar/window';

/** So near to an end of the loaded days, another week is asked for. */
const MARGIN_HOURS = 240;

/** "THINGS TO DO TODAY"; the date of any other day stands below it already. */
export const toHeading = (day: Dayjs, today: Today) =>
  `THINGS TO DO ${relativeDay(day, today)?.toUpperCase() ?? ''}`.trim();
export const toDateText = (day: Dayjs) => day.format(DisplayDateFormat);

/** Whether a step back, or on, from this moment comes near the end of what is loaded. */
export const isNearStart = (day: Dayjs, { startDate }: Partial<CalendarWindow>) =>
  startDate === undefined || day.diff(startDate, 'hour') < MARGIN_HOURS;
export const isNearEnd = (day: Dayjs, { endDate }: Partial<CalendarWindow>) =>
  endDate === undefined || dayjs(endDate).diff(day, 'hour') < MARGIN_HOURS;
