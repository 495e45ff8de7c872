import { APIDateTimeFormat, APIFormat, dayjs } from '@/ui/format/day';
import type { SleepInterval } from './model';

// What the phone's health store measured, made ready for the service.

export interface Sample {
  startDate?: string;
  endDate: string;
}

/** For how many days back the health store is read at first. */
const DAYS_BACK = 14;

export const getDate = (date: string) => dayjs(date).format(APIFormat);
export const getStartAndEndDate = () => ({
  startDate: dayjs().subtract(DAYS_BACK, 'day').startOf('day').format(APIDateTimeFormat),
  endDate: dayjs().endOf('day').format(APIDateTimeFormat),
});

function groupByDate<One extends Sample>(samples: readonly One[]): Map<string, One[]> {
  const days = new Map<string, One[]>();
  for (const sample of samples) {
    const date = getDate(sample.endDate);
    days.set(date, [...(days.get(date) ?? []), sample]);
  }
  return days;
}

export const sumQuantityByDate = (samples: readonly (Sample & { quantity: number })[] = []) =>
  [...groupByDate(samples)].map(([date, ofDay]) => ({
    date,
    quantity: ofDay.reduce((sum, { quantity }) => sum + quantity, 0),
  }));

/** The sample that ended last, for each date. */
export const formatToLastItemByDate = <One extends Sample>(samples: readonly One[] = []): (One & { date: string })[] =>
  [...groupByDate(samples)].map(([date, ofDay]) => ({
    ...ofDay.reduce((last, sample) => (dayjs(sample.endDate).isAfter(last.endDate) ? sample : last)),
    date,
  }));

/** One record a date, with what the last sample of each list tells of it. */
export function combineDataSource<Figures extends object>(
  ...lists: readonly (readonly (Sample & Partial<Figures>)[])[]
): (Sample & Partial<Figures> & { date: string })[] {
  const days = new Map<string, Sample & Partial<Figures> & { date: string }>();
  for (const sample of lists.flat()) {
    const date = getDate(sample.endDate);
    days.set(date, { ...days.get(date), ...sample, date });
  }
  return [...days.values()];
}

export const mapSleepData = (
  samples: readonly (Required<Sample> & { type: string })[] = [],
): { date: string; data: SleepInterval[] }[] =>
  [...groupByDate(samples)].map(([date, ofDay]) => ({
    date,
    data: ofDay.map(({ startDate, endDate, type }) => ({ startTime: startDate, endTime: endDate, type })),
  }));
