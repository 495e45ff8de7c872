import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { displayNutritionValue, getHandImageByPortionType, getPortionTypeByHabitType } from '../../display';
import type { NutritionPortion } from '../../model';
import { handPortionImages } from '../handPortionImages';

type Props = { type: string } & Partial<Pick<NutritionPortion, 'carbs' | 'protein' | 'fat' | 'veggies'>>;

/** How much of each food group belongs to a meal, by the measure of a hand. */
export function PortionHandsView({ type, carbs, protein, fat, veggies }: Props) {
  const portions = getPortionTypeByHabitType(type, carbs, protein, fat, veggies);
  const isAlone = portions.length === 1;
  return (
    <View style={isAlone ? styles.alone : styles.grid}>
      {portions.map(({ id, title, value }) => (
        <View key={id} style={!isAlone && styles.cell}>
          {!isAlone && <Label style={styles.title}>{title}</Label>}
          {isAlone && <Image source={handPortionImages[getHandImageByPortionType(id)]} style={styles.large} />}
          <Label style={isAlone ? styles.title : styles.amount}>{displayNutritionValue(id, value ?? 0)}</Label>
          {!isAlone && <Image source={handPortionImages[getHandImageByPortionType(id)]} style={styles.small} />}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  alone: { flexGrow: 1, justifyContent: 'center', paddingVertical: 12 },
  grid: { width: 250, flexDirection: 'row', flexWrap: 'wrap', marginTop: 12 },
  cell: { width: 125, height: 100, alignItems: 'center' },
  title: { fontSize: 17, lineHeight: 22, textAlign: 'center', color: colors.dark },
  amount: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  small: { width: 77, height: 51, resizeMode: 'contain' },
  large: { width: 120, height: 80, marginBottom: 8, resizeMode: 'contain' },
});
