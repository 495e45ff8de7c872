import { getStartEndDateByNumberOfMonth } from '@/feature/healthData/periods';
import { calculateDataForDateList, toGraphPoint, type DateListSection } from '@/feature/healthData/series';
import type { AxisLabel, GraphPoint } from '@/ui/components/charts/model';
import { APIFormat, dayjs } from '@/ui/format/day';
import { daysBetween } from '@/ui/format/dateHelper';
import { calculateYAxisInterval, generateXAxisLabel } from './axis';
import { formatGraphValue, isPlusMinus, type GraphValue } from './fmsSeries';
import { isFMS } from './model';

export interface GraphSettings {
  yAxisInterval: number;
  xAxisLabels: AxisLabel[];
  /** The values are "+" and "-". */
  isPlusMinus: boolean;
  /** The days of the period. */
  maxValue: number;
}
/** What the screen draws. */
export interface Graph {
  graphData: GraphPoint[];
  dateListData: DateListSection[];
  settings: GraphSettings;
}

interface Shown {
  type: string;
  selectedTab: string;
  /** Months. */
  dateFilter: number;
  unit: string;
}

/** The values, the earliest first, in whole months up to this one. */
export function toGraph(values: readonly GraphValue[], { type, selectedTab, dateFilter, unit }: Shown): Graph {
  const { startDate, endDate } = getStartEndDateByNumberOfMonth(dayjs(), dateFilter);
  const graphData = values.map(({ id, date, value }) =>
    toGraphPoint({ id, date, y: value, value: String(formatGraphValue(value, type)) }, startDate, unit),
  );
  return {
    graphData,
    dateListData: calculateDataForDateList(
      values.map((entry) => ({ ...entry, value: formatGraphValue(entry.value, type) })),
      unit,
    ),
    settings: {
      yAxisInterval: isFMS(selectedTab) ? 1 : calculateYAxisInterval(graphData),
      xAxisLabels: generateXAxisLabel(startDate, endDate),
      isPlusMinus: isPlusMinus(type),
      maxValue: daysBetween(startDate, endDate) + 1,
    },
  };
}

const MONTHS_PER_YEAR = 12;
/** The service gives assessments of at most a year at a time. The latest period comes first. */
export function toFmsPeriods(months: number): { startDate: string; endDate: string }[] {
  const length = Math.min(months, MONTHS_PER_YEAR);
  const ago = (count: number) => dayjs().subtract(count, 'month').format(APIFormat);
  return Array.from({ length: Math.ceil(months / length) }, (_, index) => ({
    startDate: ago(length * (index + 1)),
    endDate: ago(length * index),
  }));
}
