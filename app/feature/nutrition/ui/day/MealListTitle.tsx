import { StyleSheet } from 'react-native';
import { Label } from '@/ui/components/Label';
import { mealsDetail as texts } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';

export const MealListTitle = () => (
  <Label role="heading" style={styles.title}>
    {texts.title}
  </Label>
);

const styles = StyleSheet.create({
  title: { padding: 16, fontSize: 20, lineHeight: 26, color: colors.dark },
});
