import { StyleSheet, View } from 'react-native';
import PieChart from '@/ui/components/charts/PieChart';
import { Label } from '@/ui/components/Label';
import { meals as texts } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import { convertPercentagesForRendering } from '../../day';
import type { NutritionDay } from '../../model';

const { macroColors } = colors;
const MACROS = [
  { macro: 'protein', name: texts.proteinText, color: macroColors.protein },
  { macro: 'fat', name: texts.fatText, color: macroColors.fat },
  { macro: 'carbs', name: texts.carbsText, color: macroColors.carbs },
] as const;

/** How protein, fat and carbs share the day. */
export function MacrosPieChart({ day }: { day: NutritionDay }) {
  const { isNullData = false } = day;
  const percents = convertPercentagesForRendering(day);
  const slices = MACROS.map(({ macro, name, color }) => ({ name, color, value: percents[macro] }));
  const isEmpty = isNullData || slices.every(({ value }) => value === 0);
  return (
    <View style={styles.chart}>
      <PieChart size={240} slices={isEmpty ? [] : slices} text={isNullData ? '0%' : undefined} />
      <View style={styles.legend}>
        {MACROS.map(({ name, color }) => (
          <View key={name} style={styles.entry}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Label style={styles.text}>{name}</Label>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { alignItems: 'center', paddingBottom: 24 },
  legend: { flexDirection: 'row', gap: 24 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 12, height: 12, borderRadius: 6 },
  text: { fontSize: 15, lineHeight: 20, color: colors.gray2 },
});
