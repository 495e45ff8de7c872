import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

/** Names the days that the menu adds to, and leads to others. */
export const AddToDateHeader = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable accessibilityLabel={`Add to ${title}`} onPress={onPress} style={styles.row}>
    <Label style={styles.text}>Add to</Label>
    <View style={styles.pill}>
      <Label style={styles.title}>{title}</Label>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    alignSelf: 'flex-end',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 12,
    marginRight: 16,
  },
  text: { marginRight: 20, fontSize: 20, color: colors.white },
  pill: { paddingVertical: 4, paddingHorizontal: 12, borderWidth: 1, borderRadius: 44, borderColor: colors.white },
  title: { fontSize: 18, color: colors.white },
});
