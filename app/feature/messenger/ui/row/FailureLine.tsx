import { StyleSheet } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { uploader } from '@/ui/texts/uploads';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  onPress: () => void;
  onPressIn: () => void;
}

/** Offers to send again what has failed. */
export const FailureLine = (touch: Props) => {
  const { errorColor } = useTheme();
  return (
    <Touchable {...touch} hitSlop={9} style={styles.line}>
      <Label style={[styles.text, { color: errorColor }]}>{uploader.failed}</Label>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-start', paddingVertical: 4 },
  text: { fontSize: 13, lineHeight: 18 },
});
