import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { habit as texts } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { getHandImageByPortionType, getPortionTypeByHabitType } from '../../display';
import { HABIT_TYPES } from '../../library';
import { handPortionImages } from '../handPortionImages';
import { OptionDivider } from './TitledOptionRow';

const ALL = ['thumb', 'fist', 'cup', 'palm'] as const;

/** What the client will see of the guide: the hand of the one food group, or all four. */
export function HandPortionGuide({ type }: { type: string }) {
  const hasAll = type === HABIT_TYPES.followPortionGuides;
  const hands = hasAll ? ALL : getPortionTypeByHabitType(type).map(({ id }) => getHandImageByPortionType(id));
  return (
    <View style={styles.block}>
      <View style={hasAll ? styles.below : styles.beside}>
        <View style={hasAll && styles.hands}>
          {hands.map((hand) => (
            <Image key={hand} source={handPortionImages[hand]} style={styles.hand} />
          ))}
        </View>
        <Label style={[styles.text, !hasAll && styles.textBeside]}>
          {texts.nutrtionPortionGuides.showHandFistPortionGuideDescription}
        </Label>
      </View>
      <OptionDivider />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.white },
  below: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  hands: { flexDirection: 'row', justifyContent: 'space-between' },
  hand: { width: 72, height: 48, resizeMode: 'contain' },
  text: { fontSize: 13, lineHeight: 18, color: colors.gray },
  textBeside: { flex: 1 },
});
