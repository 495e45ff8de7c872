import { useWindowDimensions } from 'react-native';
import BarChart from '@/ui/components/charts/BarChart';
import type { AxisLabel } from '@/ui/components/charts/model';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** Of each day the seconds awake and asleep by turns, back from 6 pm. */
  nights: readonly (readonly number[])[];
  labels: readonly AxisLabel[];
}

const DAY = 86400;
/** From the bottom, where a sleep day ends, to the evening before. */
const TIMES = ['6pm', '2pm', '10am', '6am', '2am', '10pm', '6 pm'];

/** When somebody slept, as bars between two evenings. */
export function SleepTimesChart({ nights, labels }: Props) {
  const { width, height } = useWindowDimensions();
  const { color } = useTheme().graph.data.line;
  return (
    <BarChart
      label="Sleep Times"
      width={width}
      height={height * 0.3}
      bars={nights.map((y, index) => ({ x: index + 1, y }))}
      barWidth={0.6}
      colorOf={(_bar, part) => (part % 2 === 0 ? colors.transparent : color)}
      frame={{
        x: [0.7, nights.length + 0.4],
        y: {
          min: 0,
          max: DAY,
          count: TIMES.length,
          toText: (value) => TIMES[Math.round((value / DAY) * (TIMES.length - 1))] ?? '',
        },
        labels,
      }}
    />
  );
}
