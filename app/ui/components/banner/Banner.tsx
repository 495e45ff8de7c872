import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { Touchable } from '../Touchable';

export const bannerImages: Record<'sleep' | 'close' | 'warning', ImageSourcePropType> = {
  sleep: require('./images/sleep.png'),
  close: require('./images/close.png'),
  warning: require('./images/warning.png'),
};

interface Props {
  leftIcon?: ImageSourcePropType;
  text?: string;
  onBannerPress: () => void;
  /** A control beside the text, such as a closing one. */
  rightButtonComponent?: () => ReactNode;
  /** Of the border and the icon; the theme's link colour without it. */
  color?: string;
}

/** An outlined notice that can be touched. */
export function Banner({ leftIcon, text = '', onBannerPress, rightButtonComponent, color = '' }: Props) {
  const linkColor = useTheme().buttons.link.text.color;
  const tint = color || linkColor;
  return (
    <View style={[styles.row, styles.frame, { borderColor: tint }]}>
      <Touchable onPress={() => onBannerPress()} style={[styles.row, styles.touchable]}>
        <Image source={leftIcon} tintColor={tint} style={styles.icon} />
        <View style={styles.text}>
          <Label style={{ fontSize: 13, color: colors.dark }}>{text}</Label>
        </View>
      </Touchable>
      {rightButtonComponent?.()}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  frame: { borderRadius: 10, borderWidth: 1, overflow: 'hidden' },
  touchable: { alignSelf: 'stretch' },
  icon: { width: 18, height: 18, marginHorizontal: 10 },
  text: { flex: 1, marginVertical: 5, marginRight: 10 },
});
