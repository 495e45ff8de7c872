import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

const MARK = 48;

interface Props {
  /** It stops what it has begun. */
  stop: boolean;
  onTake: () => void;
  onStop: () => void;
}

export const ShutterButton = ({ stop, onTake, onStop }: Props) => (
  <Touchable aria-label={stop ? 'Stop timer' : 'Take photo'} onPress={stop ? onStop : onTake} style={styles.ring}>
    <View style={stop ? styles.stop : styles.take} />
  </Touchable>
);

const styles = StyleSheet.create({
  ring: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 30,
    borderColor: colors.white,
  },
  take: { width: MARK, height: MARK, borderRadius: MARK / 2, backgroundColor: colors.white },
  /** Its corners keep clear of the ring. */
  stop: { width: (0.8 * MARK) / Math.SQRT2, height: (0.8 * MARK) / Math.SQRT2, backgroundColor: colors.white },
});
