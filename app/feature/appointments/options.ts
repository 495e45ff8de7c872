import { isTablet } from '@/core/appState';
import { os } from '@/platform/os';
import { APIFormat, dayjs } from '@/ui/format/day';
import type { AppointmentSaveData, AppointmentType, Times } from './model';
import { getRepeatedDates, WEEK_DAYS, type RepeatRule } from './repeat';
import { onDay, toTimes } from './times';

/** What the editor offers. An option holds the id of what was chosen. */
export interface AppointmentOptions {
  appointmentTypeID: number;
  /** Local, "YYYY-MM-DD HH:mm:ss". */
  startTime: string;
  /** Minutes. */
  duration: number;
  repeat: number;
  every: number;
  /** Several weekdays, from Monday, 0, to Sunday, 6. */
  repeatOn: readonly number[];
  repeatFor: number;
  forNext: number;
}
export type OptionKey = keyof AppointmentOptions;

export interface OptionItem {
  id: number;
  title: string;
}
export interface OptionRow {
  ownKey: OptionKey;
  title: string;
  data: readonly OptionItem[];
}

/** So many clients take part in a group appointment; in any other, one. */
export const clientsLimit = 6;
export const limitOf = (type?: { isGroupAppointment?: boolean | undefined }) =>
  type?.isGroupAppointment ? clientsLimit : 1;

/** So many clients stand on one page. */
export const getTileSize = () => (os === 'ios' && isTablet() ? 6 : 4);

/** Minutes of those lengths that can be booked. */
const durationData = new Map([
  [15, '15 min'],
  [30, '30 min'],
  [45, '45 min'],
  [60, '1 hour'],
  [90, '1 hour 30 min'],
  [120, '2 hours'],
]);
const DEFAULT_DURATION = 30;
/** Of an appointment of this type. */
export const durationOf = ({ duration = DEFAULT_DURATION }: Partial<AppointmentType> = {}) =>
  durationData.has(duration) ? duration : DEFAULT_DURATION;

const REPEAT = { never: 0, weekly: 1, monthlyOnDate: 2, monthlyOnWeekday: 3 };
const toItems = (titles: readonly string[]): OptionItem[] => titles.map((title, id) => ({ id, title }));
const count = (first: number, last: number, unit: string) =>
  Array.from({ length: last - first + 1 }, (_, index) => {
    const value = first + index;
    return `${value} ${unit}${value > 1 ? 's' : ''}`;
  });

/** By hand: phones have no `Intl.PluralRules`. */
const ENDINGS: Partial<Record<number, string>> = { 1: 'st', 2: 'nd', 3: 'rd', 21: 'st', 22: 'nd', 23: 'rd', 31: 'st' };
const toOrdinal = (day: number) => `${day}${ENDINGS[day] ?? 'th'}`;

const WEEKS = toItems(count(1, 4, 'week'));
const FIRST_MONTHS = 2;
const EVERY: Partial<Record<number, OptionItem[]>> = {
  [REPEAT.weekly]: WEEKS,
  // The days of the month in which the app was started.
  [REPEAT.monthlyOnDate]: toItems(Array.from({ length: dayjs().daysInMonth() }, (_, index) => toOrdinal(index + 1))),
  [REPEAT.monthlyOnWeekday]: toItems(['First', 'Last'].flatMap((which) => WEEK_DAYS.map((day) => `${which} ${day}`))),
};
const rows = {
  repeat: {
    ownKey: 'repeat',
    title: 'Repeat',
    data: toItems(['Never', 'Weekly', 'Monthly (same date)', 'Monthly (same day)']),
  },
  repeatOn: { ownKey: 'repeatOn', title: 'Repeat on', data: toItems(WEEK_DAYS) },
  repeatFor: { ownKey: 'repeatFor', title: 'Repeat for', data: WEEKS },
  forNext: { ownKey: 'forNext', title: 'For the next', data: toItems(count(FIRST_MONTHS, 12, 'month')) },
} satisfies Partial<Record<OptionKey, OptionRow>>;
export const repeatOnRow: OptionRow = rows.repeatOn;

/** The last type comes first. */
const toTypeItems = (types: readonly AppointmentType[]): OptionItem[] =>
  types.length > 0
    ? types.map(({ appointmentTypeID: id, name: title }) => ({ id, title })).reverse()
    : [{ id: NO_TYPE, title: 'No app type' }];
export const NO_TYPE = -1;

/** What can be chosen: how often it repeats only for a new appointment, the rest of that as it is needed. */
export function getOptionRows(
  { duration, repeat }: AppointmentOptions,
  types: readonly AppointmentType[],
  isNew: boolean,
): OptionRow[] {
  const every: OptionRow = { ownKey: 'every', title: 'Every', data: EVERY[repeat] ?? [] };
  const ofRepeat =
    repeat === REPEAT.never
      ? []
      : repeat === REPEAT.weekly
        ? [every, rows.repeatOn, rows.repeatFor]
        : [every, rows.forNext];
  return [
    { ownKey: 'appointmentTypeID', title: 'Type', data: toTypeItems(types) },
    { ownKey: 'startTime', title: 'Start time', data: [] },
    {
      ownKey: 'duration',
      title: 'Duration',
      data: [{ id: duration, title: durationData.get(duration) ?? `${duration} min` }],
    },
    ...(isNew ? [rows.repeat, ...ofRepeat] : []),
  ];
}

function toRule({ repeat, every, repeatOn, repeatFor, forNext }: AppointmentOptions): RepeatRule | null {
  const months = forNext + FIRST_MONTHS;
  switch (repeat) {
    case REPEAT.weekly:
      return { frequency: 'weekly', weeks: repeatFor + 1, every: every + 1, weekDays: repeatOn };
    case REPEAT.monthlyOnDate:
      return { frequency: 'monthlyOnDate', months, day: every + 1 };
    case REPEAT.monthlyOnWeekday:
      return { frequency: 'monthlyOnWeekday', months, which: every < 7 ? 'first' : 'last', weekDay: every % 7 };
    default:
      return null;
  }
}

/** What is saved of an appointment, and when it takes place: a single one at its start, else as often as it repeats. */
export function prepareSavingData(
  options: AppointmentOptions,
  clients: readonly { id: number }[],
  notes: string | null,
  actionInfo: { isVideoCall?: boolean },
): { data: AppointmentSaveData; dates: Times[] } {
  const { appointmentTypeID, startTime, duration } = options;
  const rule = toRule(options);
  const dates = rule ? getRepeatedDates(dayjs(startTime).format(APIFormat), rule) : [startTime];
  return {
    data: {
      appointmentTypeID,
      notes,
      attendents: clients.map(({ id }) => ({ userID: id })),
      actionInfo,
      ...(rule && { isRecurring: true }),
    },
    dates: dates.map((date) => toTimes(onDay(date, startTime), duration)),
  };
}
