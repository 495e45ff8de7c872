import { Image, StyleSheet, View } from 'react-native';
import { isTablet } from '@/core/appState';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';
import { getHandImageByPortionType, type PortionEntry } from '../../display';
import { handPortionImages } from '../handPortionImages';
import { useButtonStrip } from './MainContainer';

/** What counts as a food group. */
export function PortionExamplesPage({ id, title, examples }: PortionEntry) {
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: useButtonStrip() }]}>
      <Label role="heading" fontWeight="bold" style={styles.title}>
        {title}
      </Label>
      <Image source={handPortionImages[getHandImageByPortionType(id)]} style={styles.hand} />
      <View style={styles.examples}>
        {examples.map((food) => (
          <View key={food.title} style={styles.row}>
            <Label fontWeight="bold" style={styles.food}>
              {'• '}
            </Label>
            <Label fontWeight="bold" style={[styles.food, styles.text]}>
              {food.title}
              {food.example && <Label style={styles.note}>{` (${food.example})`}</Label>}
            </Label>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: 16,
    paddingTop: isTablet() ? 128 : 32,
    paddingHorizontal: isTablet() ? 161 : 16,
  },
  title: { fontSize: 21, lineHeight: 28, color: colors.dark },
  hand: { width: 155, height: 103, resizeMode: 'contain' },
  examples: { alignSelf: 'stretch', gap: 8 },
  row: { flexDirection: 'row' },
  text: { flex: 1 },
  food: { fontSize: 17, lineHeight: 22, color: colors.dark },
  note: { fontSize: 17, color: colors.gray },
});
