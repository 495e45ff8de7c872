import { StyleSheet, View } from 'react-native';
import { Rect } from 'react-native-svg';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { ChartFrame, type FrameProps } from './ChartFrame';
import type { Marker } from './model';

interface Bar {
  x: number;
  /** Several are stacked, the first one at the bottom. */
  y: number | readonly number[];
  marker?: Marker;
}

interface Props extends FrameProps {
  bars: readonly Bar[];
  /** By the bar's place in the list, and the part's place in its stack. */
  colorOf: (bar: number, part: number) => string;
  /** 1 leaves no room between neighbours. */
  barWidth?: number;
  /** What the parts of a stack mean. */
  legend?: readonly { text: string; color: string }[];
}

const LEGEND_HEIGHT = 24;
const sumOf = (parts: readonly number[]) => parts.reduce((sum, part) => sum + part, 0);

/** Upright bars. What one of them tells is shown when it is touched. */
export default function BarChart({ bars, colorOf, barWidth = 0.3, legend, height, ...frame }: Props) {
  const stacks = bars.map(({ x, y, marker }) => ({ x, marker, parts: typeof y === 'number' ? [y] : y }));
  return (
    <View>
      <ChartFrame
        {...frame}
        height={legend ? height - LEGEND_HEIGHT : height}
        points={stacks.map(({ parts, ...bar }) => ({ ...bar, y: sumOf(parts) }))}
      >
        {({ toX, toY }) =>
          stacks.flatMap(({ x, parts }, bar) =>
            parts.map((size, part) => {
              const bottom = sumOf(parts.slice(0, part));
              return (
                <Rect
                  key={`${x} ${part}`}
                  x={toX(x - barWidth / 2)}
                  width={toX(barWidth) - toX(0)}
                  y={toY(bottom + size)}
                  height={Math.max(toY(bottom) - toY(bottom + size), 0)}
                  fill={colorOf(bar, part)}
                />
              );
            }),
          )
        }
      </ChartFrame>
      {legend && (
        <View style={styles.legend}>
          {legend.map(({ text, color }) => (
            <View key={text} style={styles.entry}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Label style={styles.text}>{text}</Label>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { height: LEGEND_HEIGHT, flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 10 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  text: { fontSize: 10, lineHeight: 14, color: colors.gray3 },
});
