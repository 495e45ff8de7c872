import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Label } from '@/ui/components/Label';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { summary } from '@/ui/texts/summary';
import { colors } from '@/ui/theme/colors';
import { summaryLayout } from './layout';

const images = imageTable({
  share: require('./images/ic-share.png'),
  shadowShare: require('./images/sharePrimary.png'),
  close: require('./images/ic-close.png'),
  shadowClose: require('./images/close.png'),
});

interface Props {
  close: () => void;
  share?: () => void;
  showCloseIcon?: boolean;
  showShareIcon?: boolean;
  /** Over what may be light. */
  shadow?: boolean;
}

export function SummaryHeader({ close, share, showCloseIcon = false, showShareIcon = false, shadow = false }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { top }]}>
      <AnimatedVisibility visible={showCloseIcon} duration={350} styleBuilder={fade}>
        <Touchable accessibilityLabel="Close" onPress={close} style={styles.button}>
          <Image source={shadow ? images.shadowClose : images.close} />
        </Touchable>
      </AnimatedVisibility>
      <View style={styles.space} />
      <AnimatedVisibility visible={showShareIcon} duration={350} styleBuilder={fade}>
        <Touchable onPress={share} style={styles.button}>
          <Image source={shadow ? images.shadowShare : images.share} />
          <Label style={[styles.text, shadow && styles.shadow]}>{summary.share}</Label>
        </Touchable>
      </AnimatedVisibility>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: summaryLayout.HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
  },
  space: { flex: 1, pointerEvents: 'none' },
  button: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { fontSize: 16, color: colors.white },
  shadow: { textShadowColor: colors.shadowWithOpacity, textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 },
});
