import { area, curveMonotoneX, line } from 'd3-shape';
import { createElement, useId } from 'react';
import { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import type { ChartPoint } from './model';

interface Props {
  lines: readonly (readonly ChartPoint[])[];
  toX: (x: number) => number;
  toY: (y: number) => number;
  height: number;
  color: string;
  lineWidth: number;
  /** The colours below the lines, from top to bottom. */
  ground: readonly { offset: number; color: string; opacity: number }[];
  /** A dot on each point. */
  dotColor?: string | undefined;
}

const RADIUS = { most: 5, least: 2 };
/** Dots that stand close together are smaller. */
const radiusOf = (xs: readonly number[]) => {
  const gap = (Math.max(...xs) - Math.min(...xs)) / Math.max(xs.length - 1, 1);
  return xs.length > 1 ? Math.min(Math.max(gap / 2, RADIUS.least), RADIUS.most) : RADIUS.most;
};

/** Smooth lines, each above a coloured ground. */
export function Curves({ lines, toX, toY, height, color, lineWidth, ground, dotColor }: Props) {
  const gradient = useId();
  const xOf = ({ x }: ChartPoint) => toX(x);
  const yOf = ({ y }: ChartPoint) => toY(y);
  const lineOf = line<ChartPoint>(xOf, yOf).curve(curveMonotoneX);
  const areaOf = area<ChartPoint>(xOf, height, yOf).curve(curveMonotoneX);
  return (
    <>
      {createElement(
        // Its types for browsers know no children.
        Defs,
        null,
        <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
          {ground.map(({ offset, color: stopColor, opacity }) => (
            <Stop key={offset} offset={offset} stopColor={stopColor} stopOpacity={opacity} />
          ))}
        </LinearGradient>,
      )}
      {lines.map((one, index) => {
        // A single point makes no line.
        const dots = one.length === 1 ? color : dotColor;
        const radius = radiusOf(one.map(xOf));
        return [
          <Path key={`ground ${index}`} d={areaOf([...one]) ?? ''} fill={`url(#${gradient})`} />,
          <Path key={`line ${index}`} d={lineOf([...one]) ?? ''} fill="none" stroke={color} strokeWidth={lineWidth} />,
          dots !== undefined &&
            one.map((point, place) => (
              <Circle key={`dot ${index} ${place}`} cx={xOf(point)} cy={yOf(point)} r={radius} fill={dots} />
            )),
        ];
      })}
    </>
  );
}
