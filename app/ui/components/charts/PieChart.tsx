import { arc, pie, type PieArcDatum } from 'd3-shape';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { Label } from '../Label';
import { measureOnPage } from '../measure';
import { MarkerBox } from './MarkerBox';

interface Slice {
  name: string;
  /** Percent. */
  value: number;
  color: string;
}

interface Props {
  /** Without any, an empty ring is drawn. */
  slices: readonly Slice[];
  size: number;
  /** Stands inside the ring. */
  text?: string | undefined;
}

/** Room for the values around the ring. */
const MARGIN = 36;
const HOLE = 0.7;
/** So far a touched slice moves out. */
const SHIFT = 5;

const layOut = pie<Slice>()
  .sort(null)
  .value(({ value }) => value);
const EMPTY_RING: Slice = { name: '', value: 100, color: colors.gray7 };

/** A ring whose slices tell what they are when they are touched. */
export default function PieChart({ slices, size, text }: Props) {
  const [touched, setTouched] = useState<string>();
  const ring = useRef<View>(null);
  const growth = useAnimatedValue(0);
  useEffect(() => timing(growth, 1, 900, Easing.out(Easing.cubic)).start(), [growth]);

  const isEmpty = slices.length === 0;
  const radius = size / 2 - MARGIN;
  const toPath = arc<PieArcDatum<Slice>>()
    .innerRadius(radius * HOLE)
    .outerRadius(radius);
  const arcs = layOut(isEmpty ? [EMPTY_RING] : slices.filter(({ value }) => value > 0));
  /** In the direction of a slice's middle, seen from that of the ring. */
  const away = ({ startAngle, endAngle }: PieArcDatum<Slice>, distance: number) => {
    const angle = (startAngle + endAngle) / 2;
    return { x: Math.sin(angle) * distance, y: -Math.cos(angle) * distance };
  };
  const open = isEmpty ? undefined : arcs.find(({ data }) => data.name === touched);
  /** The slice in the direction of the touch. */
  const touch = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    measureOnPage(ring.current, (place) => {
      const [x, y] = [pageX - place.x - size / 2, pageY - place.y - size / 2];
      const angle = (Math.atan2(x, -y) + 2 * Math.PI) % (2 * Math.PI);
      const name = arcs.find(({ startAngle, endAngle }) => angle >= startAngle && angle < endAngle)?.data.name;
      setTouched(name === touched || Math.hypot(x, y) > size / 2 ? undefined : name);
    });
  const marked = open && away(open, radius * 0.85);

  return (
    <Animated.View style={{ width: size, height: size, transform: [{ scale: growth }] }}>
      <View
        role="img"
        aria-label={text ?? slices.map(({ name, value }) => `${name} ${value}%`).join(', ')}
        style={StyleSheet.absoluteFill}
      >
        <Svg width={size} height={size} viewBox={`${-size / 2} ${-size / 2} ${size} ${size}`}>
          {arcs.map((one) => {
            const { name, color } = one.data;
            const { x, y } = away(one, one === open ? SHIFT : 0);
            return (
              <G key={name} x={x} y={y}>
                <Path d={toPath(one) ?? ''} fill={color} />
              </G>
            );
          })}
        </Svg>
        {!isEmpty &&
          arcs.map((one) => {
            const { x, y } = away(one, radius + 20);
            return (
              <Label
                key={one.data.name}
                style={[styles.value, { left: size / 2 + x - VALUE.width / 2, top: size / 2 + y - VALUE.height / 2 }]}
              >
                {`${one.data.value}%`}
              </Label>
            );
          })}
        {text !== undefined && (
          <View style={styles.middle}>
            <Label style={styles.text}>{text}</Label>
          </View>
        )}
      </View>
      {!isEmpty && (
        <View
          ref={ring}
          collapsable={false}
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderRelease={touch}
        />
      )}
      {open && marked && (
        <View style={styles.untouched}>
          <MarkerBox
            look={{ textSize: 12, color: colors.dark, borderColor: open.data.color }}
            marker={{ id: open.data.name, date: open.data.name, units: '', value: `${open.data.value}%` }}
            place={{ x: size / 2 + marked.x, y: size / 2 + marked.y, width: size, height: size }}
          />
        </View>
      )}
    </Animated.View>
  );
}

const VALUE = { width: 48, height: 18 };
const styles = StyleSheet.create({
  value: {
    ...VALUE,
    position: 'absolute',
    pointerEvents: 'none',
    fontSize: 14,
    lineHeight: VALUE.height,
    textAlign: 'center',
    color: colors.dark,
  },
  middle: { ...StyleSheet.absoluteFill, pointerEvents: 'none', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 20, lineHeight: 26, color: colors.grayAluminium },
  untouched: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
