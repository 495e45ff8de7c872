import { scaleLinear } from 'd3-scale';
import { area, curveMonotoneX, line } from 'd3-shape';
import { createElement, useEffect, useId } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { timing, useAnimatedValue } from '../animate';

export interface ChartPoint {
  x: number;
  y: number;
}

interface Props {
  /** Each in the order of x. All share one scale. */
  series: readonly (readonly ChartPoint[])[];
  width: number;
  height: number;
  color: string;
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

/** Smooth lines without axes, each above a coloured ground. They rise when they come. */
export default function LineChart({ series, width, height, color }: Props) {
  const gradient = useId();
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
  const lineOf = line<ChartPoint>(
    ({ x }) => toX(x),
    ({ y }) => toY(y),
  ).curve(curveMonotoneX);
  const areaOf = area<ChartPoint>(
    ({ x }) => toX(x),
    height,
    ({ y }) => toY(y),
  ).curve(curveMonotoneX);
  return (
    <Animated.View aria-hidden style={[styles.chart, { transform: [{ scaleY: rise }] }]}>
      <Svg width={width} height={height}>
        {createElement(
          // Its types for browsers know no children.
          Defs,
          null,
          <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor={color} stopOpacity={height > TALL ? 0.25 : 0.45} />
            <Stop offset={1} stopColor={color} stopOpacity={height > TALL ? 0 : 0.1} />
          </LinearGradient>,
        )}
        {lines.map((one, index) => [
          <Path key={`ground ${index}`} d={areaOf([...one]) ?? ''} fill={`url(#${gradient})`} />,
          <Path key={`line ${index}`} d={lineOf([...one]) ?? ''} fill="none" stroke={color} strokeWidth={1.5} />,
        ])}
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ chart: { transformOrigin: 'bottom' } });
