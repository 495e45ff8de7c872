import { APIDateTimeFormat, APIFormat, dayjs, DisplayDateFormat, relativeDay, type DateValue, type Today } from './day';

/** @public */
export { APIDateTimeFormat, APIFormat, DAY, DisplayDateFormat } from './day';

export const DisplayDateTimeFormat = 'DD MMM YYYY, h:mm a';
export const DisplayMonthYearFormat = 'MMM YYYY';
export const DisplayDayMonthFormat = 'DD MMM';
export const DisplayMonthFormat = 'MMMM';
export const DisplayTimeFormat = 'HH:mm';

/** A text is local time, unless it is said to be UTC. */
export const getDateMoment = (value: DateValue, isUtc = false) =>
  isUtc ? dayjs.utc(value).local() : typeof value === 'string' ? dayjs(value) : value;

const inFormat = (format: string) => (value: DateValue) => getDateMoment(value).format(format);

export const getAPIFormattedDate = inFormat(APIFormat);
/** @public */
export const getAPIFormattedDateTime = inFormat(APIDateTimeFormat);
export const getFormattedDateOnly = inFormat(DisplayDateFormat);
export const getFormattedMonthYear = inFormat(DisplayMonthYearFormat);
export const getFormattedDayMonth = inFormat(DisplayDayMonthFormat);
export const getFormattedMonth = inFormat(DisplayMonthFormat);

export const convertToUtc = (value: DateValue) => getDateMoment(value).utc().format(APIDateTimeFormat);

/** "Today", "Yesterday", "Tomorrow", else the date. */
export function getDayLabel(value: DateValue, today: Today): string {
  const date = getDateMoment(value);
  return relativeDay(date, today) ?? date.format(DisplayDateFormat);
}

export const getFormatDateTime = (value: DateValue, isUtc = false) =>
  getDateMoment(value, isUtc).format(DisplayDateTimeFormat);
/** @public */
export const getFormatTimeOnly = (value: DateValue, isUtc = false) =>
  getDateMoment(value, isUtc).format(DisplayTimeFormat);
