import { StyleSheet } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

/** As many lines as it needs. */
export const GoalTitle = ({ title }: { title: string }) => (
  <Label fontWeight="medium" style={styles.title}>
    {title}
  </Label>
);

const styles = StyleSheet.create({ title: { flexShrink: 1, fontSize: 17, lineHeight: 22, color: colors.dark } });
