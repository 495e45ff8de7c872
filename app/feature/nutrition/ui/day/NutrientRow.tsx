import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { meals as texts } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import type { SubstanceInfo } from '../../day';

const star = require('../images/star.png') as ImageSourcePropType;

function Column({ title, value, valueSize, color, hasStar = false }: ColumnProps) {
  const size = { fontSize: valueSize, lineHeight: Math.round(valueSize * 1.25) };
  return (
    <View style={styles.column}>
      <Label style={styles.title}>{title}</Label>
      <View style={styles.value}>
        <Label style={[size, { color }]}>{value}</Label>
        {hasStar && <Icon source={star} color={color} style={styles.star} />}
      </View>
    </View>
  );
}
interface ColumnProps {
  title: string;
  value: string;
  valueSize: number;
  color: string;
  hasStar?: boolean;
}

/** What is left until the goal, or how far it was exceeded. */
function toneOf({ remaining, isWithinDeviation }: SubstanceInfo): string {
  if (isWithinDeviation) return colors.green;
  const left = parseFloat(remaining);
  if (left < 0) return colors.pink;
  return left > 0 ? colors.grayAluminium : colors.dark;
}

interface Props {
  info: SubstanceInfo;
  valueSize: number;
  /** Runs upwards at the left edge. */
  label?: string;
  /** Of the strip at the right edge. */
  color?: string;
}

/** One substance: its goal, what was eaten, and what remains. */
export function NutrientRow({ info, valueSize, label = '', color = colors.gray }: Props) {
  const { goal, eaten, remaining, isWithinDeviation } = info;
  return (
    <View style={styles.row}>
      <View style={styles.side}>{label !== '' && <Label style={styles.label}>{label}</Label>}</View>
      {goal !== '' && <Column title={texts.goalText} value={goal} valueSize={valueSize} color={colors.dark} />}
      <Column title={texts.eatenText} value={eaten} valueSize={valueSize} color={colors.dark} />
      {remaining !== '' && (
        <Column
          title={texts.remainingText}
          value={remaining}
          valueSize={valueSize}
          color={toneOf(info)}
          hasStar={isWithinDeviation}
        />
      )}
      <View style={[styles.strip, { backgroundColor: color }]} />
    </View>
  );
}

const HEIGHT = 72;
const SIDE = 40;
const styles = StyleSheet.create({
  row: { height: HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { width: SIDE, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  label: {
    width: HEIGHT,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: colors.gray,
    transform: [{ rotate: '-90deg' }],
  },
  column: { flex: 1, alignItems: 'center' },
  title: { marginBottom: 2, fontSize: 13, lineHeight: 18, color: colors.gray3 },
  value: { flexDirection: 'row', alignItems: 'center' },
  star: { width: 16, height: 16, marginLeft: 4 },
  strip: { width: 4, height: HEIGHT - 8 },
});
