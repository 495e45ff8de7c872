import { Image, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { os } from '@/platform/os';
import { colors } from '../../theme/colors';
import { Label } from '../Label';

interface TitleProps {
  children?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** 0 for as many as the text needs. */
  lines?: number;
}

/** The text of a row: by default one line, cut at its end. */
export const ListTitle = ({ children = '', labelStyle, lines = 1 }: TitleProps) => (
  <View style={styles.title}>
    <Label numberOfLines={lines} ellipsizeMode="tail" style={[styles.titleText, labelStyle]}>
      {children}
    </Label>
  </View>
);

/** The value at the right of a row. */
export const ItemValue = ({ text = '', noMargin = false }: { text?: string; noMargin?: boolean }) =>
  text === '' ? null : (
    <Label numberOfLines={1} style={[styles.value, !noMargin && styles.valueMargin]}>
      {text}
    </Label>
  );

export const ListRightArrow = () => <Image source={require('./images/icArrow.png')} style={styles.arrow} />;

interface DividerProps {
  /** The line starts this far from the left, after the icons. */
  offset?: number;
  color?: string | undefined;
  lineHeight?: number;
}

export const ListDivider = ({
  offset = 0,
  color = colors.listSeparatorColor,
  lineHeight = StyleSheet.hairlineWidth,
}: DividerProps) => (
  <View style={[styles.divider, { paddingLeft: offset }]}>
    <View style={{ height: lineHeight, backgroundColor: color }} />
  </View>
);

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  titleText: { fontSize: 17, color: colors.dark },
  value: { flexShrink: 1, fontSize: 16, color: colors.gray },
  valueMargin: { marginRight: 12 },
  arrow: { width: 12, height: 12 },
  divider: {
    backgroundColor: colors.white,
    paddingBottom: os === 'android' ? StyleSheet.hairlineWidth : 0,
  },
});
