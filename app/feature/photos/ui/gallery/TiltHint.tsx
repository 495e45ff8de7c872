import { Image, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';

const tiltHintImages = imageTable({
  toLandscape: require('../images/toLandscape.png'),
  toPortrait: require('../images/toPortrait.png'),
});

/** Points; less while the phone stands upright. */
export const HINT_HEIGHT = 76;

/** Tells that a phone on its side compares two days, and turns it. */
export function TiltHint({ isLandscape, onPress }: { isLandscape: boolean; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Touchable onPress={onPress} style={[styles.band, isLandscape && { height: HINT_HEIGHT, paddingBottom: bottom }]}>
      <Image source={tiltHintImages[isLandscape ? 'toPortrait' : 'toLandscape']} tintColor={colors.white} />
      <Label style={styles.text}>{isLandscape ? texts.tapToPortrait : texts.tapToCompare}</Label>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: colors.photoWithOpacity,
  },
  text: { fontSize: 14, color: colors.white },
});
