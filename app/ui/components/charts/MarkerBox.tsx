import { StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { Touchable } from '../Touchable';
import type { Marker } from './model';

export interface MarkerLook {
  /** Of the value; the date stands smaller above it. */
  textSize: number;
  color: string;
  borderColor: string;
}

interface Props {
  look: MarkerLook;
  marker: Marker;
  /** The point, and the room around it. */
  place: { x: number; y: number; width: number; height: number };
  onPress?: ((marker: Marker) => void) | undefined;
}

const GAP = 12;

/** Tells about a point, beside it. */
export function MarkerBox({ look, marker, place, onPress }: Props) {
  const { date, value, units } = marker;
  const content = (
    <>
      <Label numberOfLines={1} style={styles.date}>
        {date}
      </Label>
      <Label style={{ fontSize: look.textSize, lineHeight: look.textSize * 1.2, color: look.color }}>
        {value}
        {units !== '' && <Label style={styles.units}>{` ${units}`}</Label>}
      </Label>
    </>
  );
  const isLow = place.y > place.height / 2;
  const style = [
    styles.box,
    {
      borderColor: look.borderColor,
      left: place.x,
      // At the left edge all of it stands to the right of the point, at the right edge to the left.
      transform: [{ translateX: `${(-100 * place.x) / place.width}%` as const }],
      ...(isLow ? { bottom: place.height - place.y + GAP } : { top: place.y + GAP }),
    },
  ];
  return onPress ? (
    <Touchable accessibilityLabel={`${date} ${value} ${units}`.trim()} onPress={() => onPress(marker)} style={style}>
      {content}
    </Touchable>
  ) : (
    <View style={style}>{content}</View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  date: { fontSize: 12, lineHeight: 16, color: colors.gray3 },
  units: { fontSize: 12 },
});
