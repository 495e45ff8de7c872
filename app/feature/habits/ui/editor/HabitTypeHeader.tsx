import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { colors } from '@/ui/theme/colors';

/** What the habit is about. */
export const HabitTypeHeader = ({ title, description = '' }: { title: string; description?: string | undefined }) => (
  <ListItem size="dynamic">
    <View style={styles.texts}>
      <Label role="heading" fontWeight="medium" style={styles.title}>
        {title}
      </Label>
      <Label style={styles.description}>{description}</Label>
    </View>
  </ListItem>
);

const styles = StyleSheet.create({
  texts: { gap: 4, paddingVertical: 16 },
  title: { fontSize: 20, lineHeight: 26, color: colors.dark },
  description: { fontSize: 16, lineHeight: 22, color: colors.gray2 },
});
