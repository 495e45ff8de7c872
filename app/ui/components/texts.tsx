import type { ReactNode, Ref } from 'react';
import {
  StyleSheet,
  Text,
  type TextInput as TextInputView,
  View,
  type StyleProp,
  type TextInputProps,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { TextInput } from '@/platform/textInput';
import { colors } from '../theme/colors';
import { FAMILIES, Label } from './Label';

interface CenteredTextProps {
  text?: string;
  textStyles: StyleProp<TextStyle>;
  textWrapper?: StyleProp<ViewStyle>;
}

export const CenteredText = ({ text = '', textStyles, textWrapper = styles.noPadding }: CenteredTextProps) => (
  <View style={textWrapper}>
    <Label style={[styles.centered, textStyles]}>{text}</Label>
  </View>
);

export const PureSectionTitle = ({ children }: { children?: ReactNode }) => (
  <Label role="heading" style={styles.title}>
    {children}
  </Label>
);
export const SectionTitle = ({ children }: { children?: ReactNode }) => (
  <Label role="heading" style={[styles.title, styles.titleMargin]}>
    {children}
  </Label>
);

/** Figures. They are equally wide, so that a running clock does not tremble. */
export const NumberLabel = ({ style, ...rest }: TextProps & { ref?: Ref<Text> }) => (
  <Text allowFontScaling={false} {...rest} style={[styles.tabular, style, styles.number]} />
);

export const TextField = ({ style, ...rest }: TextInputProps & { ref?: Ref<TextInputView> }) => (
  <TextInput allowFontScaling={false} {...rest} style={[style, styles.field]} />
);

const styles = StyleSheet.create({
  noPadding: { padding: 0 },
  centered: { textAlign: 'center' },
  title: { fontSize: 17, lineHeight: 22, fontWeight: 'bold', color: colors.black },
  titleMargin: { marginVertical: 16 },
  tabular: { fontVariant: ['tabular-nums'] },
  number: { fontFamily: 'Akrobat-Bold', fontWeight: 'normal' },
  field: { fontFamily: FAMILIES.regular },
});
