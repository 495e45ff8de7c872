import { keepSame } from '@/core/keepSame';
import { moved } from '@/ui/components/draggableSectionList/model';
import { APIFormat, dayjs, relativeDay, type Today } from '@/ui/format/day';
import { isBigScreen, type Units } from './itemTexts';
import type { CalendarDay } from './model';
import { toDayRows, type ItemRow } from './rows';
import { getEarlierDate, getLaterDate, type CalendarWindow } from './window';

/** The head of a day. */
export interface HeaderRow {
  key: string;
  type: 'header';
  /** "YYYY-MM-DD" */
  date: string;
  /** "Today" and the days around it, else "5 Mar". */
  buttonDate: string;
  /** "Monday" */
  day: string;
  isToday: boolean;
  isMonday: boolean;
  /** Nothing stands on the day. */
  empty: boolean;
}
export type CalendarRow = HeaderRow | ItemRow;

function toHeader(date: string, today: Today, empty: boolean): HeaderRow {
  const day = dayjs(date);
  return {
    key: date,
    type: 'header',
    date,
    buttonDate: relativeDay(day, today) ?? day.format('D MMM'),
    day: day.format('dddd'),
    isToday: date === today,
    isMonday: day.day() === 1,
    empty,
  };
}

/**
 * Makes the rows of a list: the head of each day of the window, and what stands on it. Rows that did not change are the
 * same as before, so that a list of a year draws only what is new. Each list has a builder of its own.
 */
export function createCalendarBuilder() {
  let madeFor = '';
  let headers = new Map<string, HeaderRow>();
  let itemsOf = new Map<string, { day: CalendarDay; rows: ItemRow[] }>();
  return (
    days: readonly CalendarDay[],
    // Three weeks until something is loaded.
    { startDate, endDate }: Partial<CalendarWindow>,
    today: Today,
    units: Units,
  ): CalendarRow[] => {
    const circumstances = [today, units.unitDistance, isBigScreen()].join();
    if (circumstances !== madeFor) {
      madeFor = circumstances;
      headers = new Map();
      itemsOf = new Map();
    }
    const headerOf = (date: string, empty: boolean) => {
      const key = `${date} ${empty}`;
      const header = headers.get(key) ?? toHeader(date, today, empty);
      headers.set(key, header);
      return header;
    };
    const rowsOf = (day: CalendarDay) => {
      const known = itemsOf.get(day.date);
      if (known?.day === day) return known.rows;
      const rows = keepSame(known?.rows ?? [], toDayRows(day, today, units), ({ key }) => key);
      itemsOf.set(day.date, { day, rows });
      return rows;
    };
    const byDate = new Map(days.filter(({ items }) => items.length > 0).map((day) => [day.date, day]));
    const last = endDate ?? getLaterDate(today);
    const rows: CalendarRow[] = [];
    for (
      let date = startDate ?? getEarlierDate(today);
      date <= last;
      date = dayjs(date).add(1, 'day').format(APIFormat)
    ) {
      const day = byDate.get(date);
      const items = day ? rowsOf(day) : [];
      rows.push(headerOf(date, items.length === 0), ...items);
    }
    return rows;
  };
}

// What a drag means. `to` is the row's place in the new order.

/**
 * The days between which it moves: it joins the one whose head is above it. A row that has only just been dragged there
 * still names its old day.
 */
export function getMoveDates(from: number, to: number, rows: readonly CalendarRow[]) {
  const isHead = ({ type }: CalendarRow) => type === 'header';
  const above = rows.slice(0, to < from ? to : to + 1).findLast(isHead);
  const dayBefore = dayjs(rows.find(isHead)?.date).subtract(1, 'day').format(APIFormat);
  return { date: rows[from]?.date ?? '', newDate: above?.date ?? dayBefore };
}

/** Habits stay, and so do most appointments. */
export const canMoveDates = (row: CalendarRow | undefined): row is ItemRow =>
  row !== undefined && row.type !== 'header' && row.canMove;

/** The rows after a drag, until the calendar brings its own. */
export const withMovedRow = (rows: readonly CalendarRow[], from: number, to: number): CalendarRow[] =>
  moved(rows, from, to).map((row, index, all) => {
    if (row.type !== 'header') return row;
    const empty = (all[index + 1]?.type ?? 'header') === 'header';
    return empty === row.empty ? row : { ...row, empty };
  });
