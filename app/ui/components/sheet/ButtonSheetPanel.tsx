import { Animated, Image, StatusBar, StyleSheet, useWindowDimensions, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { PrimaryButton, SecondaryButton } from '../Button';
import { Layer } from '../overlay/Layer';
import { useBackButton } from '../useBackButton';
import { Backdrop } from './Backdrop';

export interface ButtonSheetItem {
  /** Also tells the items of a sheet apart. */
  text: string;
  /** Runs when the sheet is gone. */
  onPress: () => void;
  type: 'primary' | 'secondary';
  icon?: ImageSourcePropType;
}

const SheetButton = ({ text, onPress, type, icon }: ButtonSheetItem) => {
  const Themed = type === 'primary' ? PrimaryButton : SecondaryButton;
  const { color } = useTheme().buttons[type].text;
  return (
    <Themed
      text={text}
      onPress={() => onPress()}
      buttonStyle={styles.button}
      textStyle={[styles.text, icon !== undefined && styles.besideIcon]}
    >
      {icon !== undefined && <Image source={icon} tintColor={color} style={styles.icon} />}
    </Themed>
  );
};

interface Props {
  items: ButtonSheetItem[];
  /** From 0 to 1. */
  shown: Animated.Value;
  onClose: (then?: () => void) => void;
}

/** Large buttons over the dimmed app. */
export function ButtonSheetPanel({ items, shown, onClose }: Props) {
  useBackButton(onClose);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Layer aria-label="Options" style={StyleSheet.absoluteFill}>
      <StatusBar barStyle="light-content" backgroundColor={colors.black1} />
      <Backdrop shown={shown} color={colors.black1} opacity={0.9} onPress={onClose} />
      <Animated.View style={[styles.sheet, { bottom: bottom + 12, transform: [{ translateY }] }]}>
        {items.map((item) => (
          <SheetButton key={item.text} {...item} onPress={() => onClose(item.onPress)} />
        ))}
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  button: { marginTop: 8, marginHorizontal: 8, borderRadius: 16, justifyContent: 'center' },
  text: { fontSize: 18, fontWeight: '500' },
  besideIcon: { marginHorizontal: 36 },
  icon: { position: 'absolute', left: 22, width: 24, height: 24 },
});
