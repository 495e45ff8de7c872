import { scaleLinear } from 'd3-scale';
import { useEffect } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Svg } from 'react-native-svg';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { ChartFrame, type FrameProps } from './ChartFrame';
import { Curves } from './Curves';
import type { ChartPoint, GraphPoint } from './model';

interface Lines<Point> {
  /** Each in the order of x. All share one scale. */
  series: readonly (readonly Point[])[];
  color: string;
}
interface SmallProps extends Lines<ChartPoint> {
  width: number;
  height: number;
  frame?: undefined;
}
interface GraphProps extends Lines<GraphPoint>, FrameProps {
  /** A dot on each point. */
  dotColor?: string | undefined;
}

/** Smooth lines, each above a coloured ground: bare ones for a tile, or with a frame a graph that answers touches. */
export default function LineChart(props: SmallProps | GraphProps) {
  return props.frame ? <Graph {...props} /> : <Small {...props} />;
}

function Graph({ series, color, dotColor, ...frame }: GraphProps) {
  const [from, to] = frame.frame.x;
  const lines = series.map((points) => points.filter(({ x }) => x >= from && x <= to));
  return (
    <ChartFrame {...frame} points={lines.flat()}>
      {(plot) => (
        <Curves
          {...plot}
          lines={lines}
          color={color}
          lineWidth={2}
          dotColor={dotColor}
          ground={[
            { offset: 0, color: colors.dashboardBg, opacity: 1 },
            { offset: 0.5, color, opacity: 0.45 },
          ]}
        />
      )}
    </ChartFrame>
  );
}

/** Points that lie nearer to each other than this many units of the drawing cannot be told apart. */
const LEAST_STEP = 12;
/** A large ground needs less colour. */
const TALL = 60;

const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** Crowded points are drawn as their mean. */
function thinOut(points: readonly ChartPoint[], most: number): readonly ChartPoint[] {
  const size = Math.ceil(points.length / most);
  if (size <= 1) return points;
  // Counted from the end: what is latest weighs as much as all else.
  const first = points.length % size;
  return Array.from({ length: Math.floor(points.length / size) }, (_, index) => {
    const group = points.slice(first + index * size, first + (index + 1) * size);
    return { x: group.at(-1)?.x ?? 0, y: mean(group.map(({ y }) => y)) };
  });
}

function boundsOf(values: readonly number[]): [number, number] {
  const [least, most] = [Math.min(...values), Math.max(...values)];
  // What never changes runs through the middle.
  return least === most ? [least - 1, most + 1] : [least, most];
}

/** Lines without axes. They rise when they come. */
function Small({ series, width, height, color }: SmallProps) {
  const rise = useAnimatedValue(0);
  useEffect(() => {
    rise.setValue(0);
    timing(rise, 1, 1000, Easing.out(Easing.poly(4))).start();
  }, [series, rise]);
  const lines = series.map((one) => thinOut(one, width / LEAST_STEP));
  const points = lines.flat();
  if (points.length === 0) return null;
  const toX = scaleLinear(boundsOf(points.map(({ x }) => x)), [0, width]);
  const toY = scaleLinear(boundsOf(points.map(({ y }) => y)), [height * 0.9, 1]);
  const isTall = height > TALL;
  return (
    <Animated.View aria-hidden style={[styles.chart, { transform: [{ scaleY: rise }] }]}>
      <Svg width={width} height={height}>
        <Curves
          lines={lines}
          toX={toX}
          toY={toY}
          height={height}
          color={color}
          lineWidth={1.5}
          ground={[
            { offset: 0, color, opacity: isTall ? 0.25 : 0.45 },
            { offset: 1, color, opacity: isTall ? 0 : 0.1 },
          ]}
        />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ chart: { transformOrigin: 'bottom' } });
