import { dayjs, type Today } from '@/ui/format/day';

/** Times in minutes after midnight. */
export interface OpeningHours {
  /** An English weekday. */
  weekDay: string;
  openAt?: number | null;
  closeAt?: number | null;
}

/** One of the business's places, as the server describes it. */
export interface LocationRecord {
  name?: string;
  /** "physical" or "online"; absent is physical. */
  type?: string;
  address1?: string;
  phoneNumber?: string;
  /** In degrees; 0 is unknown. */
  lat?: number;
  lng?: number;
  hours?: OpeningHours[];
}

/** By the user whom the location is of. */
export type LocationState = Record<number, LocationRecord>;

/** As the opening hours name it. */
export const weekdayOf = (today: Today) => dayjs(today).format('dddd').toLowerCase();

export const getTodayHours = (hours: readonly OpeningHours[], today: Today) =>
  hours.find(({ weekDay }) => weekDay.toLowerCase() === weekdayOf(today));

const toTime = (minutes: number) => dayjs(new Date(2000, 0, 1, 0, minutes)).format('hh:mm A');

/** A place that opens at midnight counts as closed: the service says so of a free day. */
export const getFormattedHours = (entry?: OpeningHours) =>
  entry?.openAt && entry.closeAt ? { openAt: toTime(entry.openAt), closeAt: toTime(entry.closeAt) } : undefined;

export function hoursText(entry?: OpeningHours): string | undefined {
  const hours = getFormattedHours(entry);
  return hours && `${hours.openAt} - ${hours.closeAt}`;
}

/** Empty when the hours are not known. */
export function todayText({ hours = [] }: LocationRecord, today: Today): string {
  if (hours.length === 0) return '';
  const text = hoursText(getTodayHours(hours, today));
  return text ? `Today ${text}` : 'Closed today';
}
