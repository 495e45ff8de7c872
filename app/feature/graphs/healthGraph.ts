import { getGraphDataByDates, type DayMap, type HealthDay } from '@/feature/healthData/days';
import { getUnitByHealthDataType } from '@/feature/healthData/kinds';
import { TYPE, type SleepDay } from '@/feature/healthData/model';
import type { Period } from '@/feature/healthData/periods';
import {
  bloodPressureDateList,
  calculateDataForDateList,
  calculateDataForGraphs,
  mapDataListToSleepTimeGraph,
  type DateListSection,
} from '@/feature/healthData/series';
import type { GraphPoint } from '@/ui/components/charts/model';
import { daysBetween } from '@/ui/format/dateHelper';
import { calculateYAxisInterval, generateXAxisLabel } from './axis';
import type { GraphSettings } from './series';

interface HealthGraph {
  /** Blood pressure has two. */
  series: GraphPoint[][];
  sections: DateListSection[];
  settings: GraphSettings;
  /** The times of sleep, day by day. */
  nights: number[][];
}

const isNight = (day: HealthDay | null | undefined): day is SleepDay => !!day && 'value' in day;

/** What the screen draws of the known days. */
export function toHealthGraph(type: string, days: DayMap, period: Period): HealthGraph {
  const units = getUnitByHealthDataType(type);
  const isPressure = type === TYPE.bloodPressure;
  const [main, second] = isPressure
    ? [getGraphDataByDates(days, period, 'systolic'), getGraphDataByDates(days, period, 'diastolic')]
    : [getGraphDataByDates(days, period), []];
  const series = [main, second]
    // Who measured only one half of a blood pressure has a 0 for the other.
    .map((list) => (isPressure ? list.filter(({ value }) => value > 0) : list))
    .map((list) => calculateDataForGraphs(list, { type, startDate: period.startDate, units }))
    .filter((points) => points.length > 0);
  return {
    series,
    sections: isPressure ? bloodPressureDateList(main, second, units) : calculateDataForDateList(main, units),
    settings: {
      yAxisInterval: calculateYAxisInterval(series.flat()),
      xAxisLabels: generateXAxisLabel(period.startDate, period.endDate),
      isPlusMinus: false,
      maxValue: daysBetween(period.startDate, period.endDate) + 1,
    },
    nights: type === TYPE.sleep ? mapDataListToSleepTimeGraph(Object.values(days).filter(isNight), period) : [],
  };
}
