import { Image, StyleSheet, View } from 'react-native';
import { Circle, Svg } from 'react-native-svg';
import { colors } from '../../theme/colors';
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
  const thickness = large ? 2 : 1;
  const cancelSize = large ? 12 : 8;
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  return (
    <View
      role="progressbar"
      aria-valuenow={Math.round(progress * 100)}
      style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}
    >
      <View style={styles.ring}>
        <Svg width={size} height={size}>
          <Circle
            cx={size / 2}
            cy={size / 2}
            r={radius}
            fill="none"
            stroke={colors.lightBlue}
            strokeWidth={thickness}
            strokeDasharray={[progress * length, length]}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        </Svg>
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
