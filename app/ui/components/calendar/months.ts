import { APIFormat, dayjs, type Dayjs } from '../../format/day';

/** How a day is marked. Neighbours of one colour join into a band, which starts and ends where this says so. */
export interface DayMark {
  selected?: boolean;
  color?: string;
  startingDay?: boolean;
  endingDay?: boolean;
  textColor?: string;
}
/** By day, as "YYYY-MM-DD". */
export type MarkedDates = Readonly<Record<string, DayMark>>;

interface Month {
  title: string;
  /** Mondays first; null where a week reaches into another month. */
  weeks: (string | null)[][];
}

const WEEK = 7;
const dayAfter = (day: string, count: number) => dayjs(day).add(count, 'day').format(APIFormat);

/** Marks days so that consecutive ones form a band. */
export function markPeriods(days: readonly string[], look: DayMark): MarkedDates {
  const all = new Set(days);
  return Object.fromEntries(
    days.map((day) => [
      day,
      { ...look, startingDay: !all.has(dayAfter(day, -1)), endingDay: !all.has(dayAfter(day, 1)) },
    ]),
  );
}

const emptyCells = (first: Dayjs) => (first.day() + WEEK - 1) % WEEK;

export const countWeeks = (first: Dayjs) => Math.ceil((emptyCells(first) + first.daysInMonth()) / WEEK);

export function buildMonth(first: Dayjs): Month {
  const before = emptyCells(first);
  const dayAt = (cell: number) => {
    const date = cell - before + 1;
    return date < 1 || date > first.daysInMonth() ? null : first.date(date).format(APIFormat);
  };
  return {
    title: first.format('MMMM YYYY'),
    weeks: Array.from({ length: countWeeks(first) }, (_week, week) =>
      Array.from({ length: WEEK }, (_day, day) => dayAt(week * WEEK + day)),
    ),
  };
}
