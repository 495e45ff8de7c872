import { APIDateTimeFormat, APIFormat, dayjs } from '@/ui/format/day';

// What the phone's health store measured, made ready for the service.

interface Sample {
  endDate: string;
}

/** For how many days back the health store is read at first. */
const DAYS_BACK = 14;

export const getDate = (date: string) => dayjs(date).format(APIFormat);
export const getStartAndEndDate = () => ({
  startDate: dayjs().subtract(DAYS_BACK, 'day').startOf('day').format(APIDateTimeFormat),
  endDate: dayjs().endOf('day').format(APIDateTimeFormat),
});

/** The sample that ended last, for each date. */
export function formatToLastItemByDate<One extends Sample>(samples: readonly One[]): (One & { date: string })[] {
  const days = new Map<string, One & { date: string }>();
  for (const sample of samples) {
    const date = getDate(sample.endDate);
    const last = days.get(date);
    if (!last || dayjs(sample.endDate).isAfter(last.endDate)) days.set(date, { ...sample, date });
  }
  return [...days.values()];
}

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
