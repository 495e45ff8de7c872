import { StyleSheet } from 'react-native';
import { colors } from '../theme/colors';
import { Label } from './Label';
import { Touchable } from './Touchable';

/** Ends a page with what takes leave: signing out, deleting. */
export const MoreBottomButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Label numberOfLines={1} style={styles.text}>
      {text}
    </Label>
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    height: 48,
    marginHorizontal: 50,
    marginBottom: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.lightGray3,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  text: { fontSize: 17, color: colors.red },
});
