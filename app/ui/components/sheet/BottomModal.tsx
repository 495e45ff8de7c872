import { useEffect, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../theme/colors';
import { slideOut, timing, useAnimatedValue } from '../animate';
import { Layer } from '../overlay/Layer';
import { Portal } from '../overlay/portal';
import { TextLinkButton } from '../TextLinkButton';
import { useBackButton } from '../useBackButton';
import { Backdrop } from './Backdrop';

export interface BottomModalProps {
  /** Only the caller changes it, in `onSave` or `onCancel`. */
  visible?: boolean;
  /** Both are called when the sheet has slid out. */
  onSave?: () => void;
  onCancel?: () => void;
  saveButtonText?: string;
  cancelButtonText?: string;
  /** What assistive tools call it. */
  label?: string | undefined;
  durationIn?: number;
  durationOut?: number;
  children?: ReactNode;
}

const SLIDE = 300;

/** A sheet with "Cancel" and "Save" that slides up over a dimmed screen. */
export function BottomModal({
  visible = false,
  onSave,
  onCancel,
  saveButtonText = 'Save',
  cancelButtonText = 'Cancel',
  label = 'Choose',
  durationIn = 200,
  durationOut = 200,
  children,
}: BottomModalProps) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const shown = useAnimatedValue(0);
  useEffect(() => {
    if (visible) timing(shown, 1, durationIn).start();
    else shown.setValue(0);
  }, [visible, shown, durationIn]);
  const leave = (then?: () => void) => () => slideOut(shown, durationOut, () => then?.());
  useBackButton(leave(onCancel), visible);
  if (!visible) return null;
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [SLIDE, 0] });
  return (
    <Portal>
      <Layer aria-label={label} style={StyleSheet.absoluteFill}>
        <Backdrop shown={shown} onPress={leave(onCancel)} />
        <Animated.View style={[styles.sheet, { transform: [{ translateY }] }]}>
          <View style={styles.bar}>
            <TextLinkButton text={cancelButtonText} textStyle={styles.link} onPress={leave(onCancel)} />
            <TextLinkButton text={saveButtonText} textStyle={[styles.link, styles.save]} onPress={leave(onSave)} />
          </View>
          <View style={{ width, paddingBottom: bottom, backgroundColor: colors.white }}>{children}</View>
        </Animated.View>
      </Layer>
    </Portal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 11,
    backgroundColor: colors.white,
  },
  link: { marginHorizontal: 4, fontSize: 17, lineHeight: 44, color: colors.lightBlue },
  save: { fontWeight: '700' },
});
