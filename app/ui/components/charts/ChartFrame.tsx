import { scaleLinear } from 'd3-scale';
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { Line, Svg } from 'react-native-svg';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { measureOnPage } from '../measure';
import { MarkerBox, type MarkerLook } from './MarkerBox';
import { findTouched, shortFigure, ticksOf, type ChartPoint, type Frame, type Marker } from './model';

/** Where a value lies in the drawing. */
interface Plot {
  toX: (x: number) => number;
  toY: (y: number) => number;
  height: number;
}

export interface FrameProps {
  frame: Frame;
  /** With all labels. */
  width: number;
  height: number;
  /** What assistive tools read out. */
  label: string;
  marker?: MarkerLook | undefined;
  onMarkerPress?: ((marker: Marker) => void) | undefined;
}

interface Props extends FrameProps {
  /** Those with a marker answer a touch. New data take the open marker away. */
  points: readonly (ChartPoint & { marker?: Marker | undefined })[];
  children: (plot: Plot) => ReactNode;
}

/** More values than these nobody listens to. */
const MOST_SPOKEN = 31;

/** The name of a chart, and what its markers say. */
function toSpoken(label: string, points: Props['points']): string {
  const values = points.flatMap(({ marker }) =>
    marker ? [`${marker.date}: ${marker.value} ${marker.units}`.trim().replaceAll('\n', ', ')] : [],
  );
  return values.length > MOST_SPOKEN ? label : [label, ...values].join('; ');
}

const GUTTER = { left: 48, right: 20, top: 12, bottom: 28 };
/** So far may a dot or a line reach over the edge. */
const OVERHANG = 7;

/** Lines, labels and limits around what is drawn, and the marker of a touched point. */
export function ChartFrame(props: Props) {
  const { frame, width, height, label, marker, points, onMarkerPress, children } = props;
  const { xAxis, yAxis } = useTheme().graph;
  const touchArea = useRef<View>(null);
  const [touched, setTouched] = useState<Marker>();
  const plotWidth = width - GUTTER.left - GUTTER.right;
  const plotHeight = height - GUTTER.top - GUTTER.bottom;
  const toX = scaleLinear(frame.x, [0, plotWidth]);
  const toY = scaleLinear([frame.y.min, frame.y.max], [plotHeight, 0]);
  const { toText = shortFigure } = frame.y;
  const ticks = ticksOf(frame.y);
  const open = touched && points.find((point) => point.marker === touched);

  const touch = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    measureOnPage(touchArea.current, (place) => {
      const places = points.flatMap((point) => (point.marker ? [{ point, x: toX(point.x), y: toY(point.y) }] : []));
      const found = findTouched(places, { x: pageX - place.x, y: pageY - place.y });
      setTouched((before) => (found?.point.marker === before ? undefined : found?.point.marker));
    });

  return (
    <View style={{ width, height }}>
      <View role="img" aria-label={toSpoken(label, points)} style={StyleSheet.absoluteFill}>
        {ticks.map((value) => (
          <Label
            key={value}
            numberOfLines={1}
            style={[styles.value, { top: GUTTER.top + toY(value) - 8, color: yAxis.text.color }]}
          >
            {toText(value)}
          </Label>
        ))}
        <View style={styles.drawing}>
          <Svg
            width={plotWidth + 2 * OVERHANG}
            height={plotHeight + 2 * OVERHANG}
            viewBox={viewBoxOf(plotWidth, plotHeight)}
          >
            {ticks.map((value) => (
              <Line key={value} x1={0} x2={plotWidth} y1={toY(value)} y2={toY(value)} stroke={yAxis.grid.color} />
            ))}
            {children({ toX, toY, height: plotHeight })}
            {frame.limits?.map(({ value, color, isDashed = false }) => (
              <Line
                key={value}
                x1={0}
                x2={plotWidth}
                y1={toY(value)}
                y2={toY(value)}
                stroke={color}
                {...(isDashed && { strokeDasharray: '3 3' })}
              />
            ))}
          </Svg>
        </View>
        {frame.limits?.map(({ value, color, label: text }) =>
          text ? (
            <Label key={value} numberOfLines={1} style={[styles.limit, { top: GUTTER.top + toY(value) - 14, color }]}>
              {text}
            </Label>
          ) : null,
        )}
        <View style={styles.labels}>
          {frame.labels?.map(({ x, text }) => (
            <Label
              key={x}
              numberOfLines={1}
              style={[styles.label, { color: xAxis.text.color, left: toX(x) - LABEL_WIDTH / 2 }]}
            >
              {text}
            </Label>
          ))}
        </View>
      </View>
      {marker && (
        <View
          ref={touchArea}
          collapsable={false}
          style={styles.touchArea}
          onStartShouldSetResponder={() => true}
          onResponderRelease={touch}
        />
      )}
      {marker && open?.marker && (
        <View style={[styles.touchArea, styles.untouched]}>
          <MarkerBox
            look={marker}
            marker={open.marker}
            place={{ x: toX(open.x), y: toY(open.y), width: plotWidth, height: plotHeight }}
            onPress={onMarkerPress}
          />
        </View>
      )}
    </View>
  );
}

const viewBoxOf = (width: number, height: number) =>
  `${-OVERHANG} ${-OVERHANG} ${width + 2 * OVERHANG} ${height + 2 * OVERHANG}`;

/** Neighbours may lie over each other's edges: the text stands in the middle. */
const LABEL_WIDTH = 56;
const styles = StyleSheet.create({
  value: { position: 'absolute', left: 0, width: GUTTER.left - 8, fontSize: 12, lineHeight: 16, textAlign: 'right' },
  drawing: { position: 'absolute', left: GUTTER.left - OVERHANG, top: GUTTER.top - OVERHANG },
  limit: { position: 'absolute', left: GUTTER.left + 2, fontSize: 10, lineHeight: 13 },
  labels: {
    position: 'absolute',
    left: GUTTER.left,
    right: GUTTER.right,
    bottom: 0,
    height: GUTTER.bottom - 8,
  },
  label: { position: 'absolute', width: LABEL_WIDTH, fontSize: 12, lineHeight: 16, textAlign: 'center' },
  touchArea: {
    position: 'absolute',
    left: GUTTER.left,
    right: GUTTER.right,
    top: GUTTER.top,
    bottom: GUTTER.bottom,
  },
  untouched: { pointerEvents: 'box-none' },
});
