import { StyleSheet } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';

/** Stands beside the rows that are there, for those that did not come. */
export const RetryRow = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.row}>
    <Label style={styles.text}>{`${dialogs.errorRetrieve}. Try again`}</Label>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 48, padding: 12, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, color: colors.lightBlue },
});
