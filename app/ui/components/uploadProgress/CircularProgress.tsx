import { Image, StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import ProgressRing from '../progress/ProgressRing';
import { Touchable } from '../Touchable';
import { uploadProgressIcons } from './uploadProgressIcons';

interface ProgressDiscProps {
  /** From 0 to 1. */
  progress?: number;
  large?: boolean;
}

/** A ring that fills while something is sent, round a cancel mark. */
export function ProgressDisc({ progress = 0, large = false }: ProgressDiscProps) {
  const size = large ? 48 : 24;
  const cancelSize = large ? 12 : 8;
  return (
    <View
      role="progressbar"
      aria-label="Upload"
      aria-valuenow={Math.round(progress * 100)}
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}
    >
      <View style={styles.ring}>
        <ProgressRing progress={progress} size={size} thickness={large ? 2 : 1} trackColor={colors.lightGray} />
      </View>
      <Image source={uploadProgressIcons.cancel} style={{ width: cancelSize, height: cancelSize }} />
    </View>
  );
}

/** Touching it cancels. */
export const CircularProgress = ({ onPress, ...disc }: ProgressDiscProps & { onPress?: () => void }) => (
  <Touchable accessibilityLabel="Cancel upload" hitSlop={disc.large ? 0 : 10} onPress={() => onPress?.()}>
    <ProgressDisc {...disc} />
  </Touchable>
);

const styles = StyleSheet.create({
  ring: { position: 'absolute' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white },
});
