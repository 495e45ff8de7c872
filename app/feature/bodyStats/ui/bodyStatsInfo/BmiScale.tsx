import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

/** From 15 to 40: a part stands for a tenth. */
const BANDS = [
  { name: 'Under', color: 'rgb(6,169,246)', parts: 35, from: '15', to: '' },
  { name: 'Normal', color: 'rgb(126,211,33)', parts: 65, from: '', to: '' },
  { name: 'Over', color: 'rgb(255,163,173)', parts: 50, from: '25', to: '' },
  { name: 'Obese', color: 'rgb(255,83,102)', parts: 100, from: '30', to: '40' },
];
const [LEAST, MOST] = [15, 40];

/** Where on the scale an index stands, from 0 to 1. */
export const placeOnScale = (index: number): number => Math.min(Math.max((index - LEAST) / (MOST - LEAST), 0), 1);

const MARGIN = 40;
const BUBBLE = 44;

/** The body mass index on its scale. */
export function BmiScale({ value }: { value: string }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  return (
    <View style={styles.scale}>
      <View style={[styles.marker, { left: placeOnScale(Number(value)) * width - BUBBLE / 2 }]}>
        <View style={styles.bubble}>
          <Label style={styles.value}>{value}</Label>
        </View>
        <View style={styles.point} />
      </View>
      <View style={styles.bands}>
        {BANDS.map(({ name, color, parts, from, to }) => (
          <View key={name} style={{ flex: parts }}>
            <View style={[styles.band, { backgroundColor: color }]} />
            <View style={styles.edges}>
              <Label style={styles.edge}>{from}</Label>
              <Label style={styles.edge}>{to}</Label>
            </View>
          </View>
        ))}
      </View>
      <View style={styles.legend}>
        {BANDS.map(({ name, color }) => (
          <View key={name} style={styles.entry}>
            <View style={[styles.square, { backgroundColor: color }]} />
            <Label style={styles.name}>{name}</Label>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scale: { marginHorizontal: MARGIN, paddingTop: 16 },
  marker: { width: BUBBLE, alignItems: 'center', marginBottom: 2 },
  bubble: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 8, backgroundColor: colors.gray2 },
  value: { fontSize: 10, color: colors.white },
  point: {
    borderTopWidth: 5,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderTopColor: colors.gray2,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
  },
  bands: { flexDirection: 'row' },
  band: { height: 24, borderRadius: 4 },
  edges: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 2 },
  edge: { fontSize: 10, color: colors.gray3 },
  legend: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  square: { width: 10, height: 10, borderRadius: 2 },
  name: { fontSize: 12, color: colors.gray2 },
});
