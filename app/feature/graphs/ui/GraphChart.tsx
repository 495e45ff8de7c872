import { useWindowDimensions } from 'react-native';
import LineChart from '@/ui/components/charts/LineChart';
import type { GraphPoint, Limit, Marker } from '@/ui/components/charts/model';
import { useTheme } from '@/ui/theme/theme';
import { getDotsColor, getYAxisMaxMin } from '../axis';
import type { GraphSettings } from '../series';

interface Props {
  /** What is measured. */
  title: string;
  series: readonly (readonly GraphPoint[])[];
  settings: GraphSettings;
  /** The length of the shown period. */
  months: number;
  /** A value to reach, drawn as a line. */
  goal?: Limit | undefined;
  onMarkerPress?: (marker: Marker) => void;
}

/** Of the window's height. */
const CHART_SHARE = 0.4;

const toSign = (value: number) => (value === 0 ? '-' : value === 1 ? '+' : '');

/** A measure over time, in the colours of the theme. */
export function GraphChart({ title, series, settings, months, goal, onMarkerPress }: Props) {
  const { width, height } = useWindowDimensions();
  const { data, marker } = useTheme().graph;
  return (
    <LineChart
      label={`Graph: ${title}`}
      series={series}
      width={width}
      height={height * CHART_SHARE}
      color={data.line.color}
      dotColor={getDotsColor(width, months, data.circle.color)}
      frame={{
        x: [1, settings.maxValue],
        y: {
          ...getYAxisMaxMin(series.flat(), goal?.value),
          step: settings.yAxisInterval,
          ...(settings.isPlusMinus && { toText: toSign }),
        },
        labels: settings.xAxisLabels,
        limits: goal && [goal],
      }}
      marker={{ textSize: 24, color: marker.text.color, borderColor: data.line.color }}
      onMarkerPress={onMarkerPress}
    />
  );
}
