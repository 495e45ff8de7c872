import type { Ref } from 'react';
import { Animated, StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';

export const FontWeight = { Regular: 'regular', Medium: 'medium', Bold: 'bold' } as const;
export type FontWeightName = (typeof FontWeight)[keyof typeof FontWeight];

export const FAMILIES: Record<FontWeightName, string> = {
  regular: 'BrandonText-Regular',
  medium: 'BrandonText-Medium',
  bold: 'BrandonText-Bold',
};

/** The weights that a style may ask for. All others leave the choice to the `fontWeight` property. */
const STYLE_WEIGHTS: Partial<Record<string, FontWeightName>> = {
  normal: 'regular',
  '400': 'regular',
  '500': 'medium',
  '700': 'bold',
  '800': 'bold',
  '900': 'bold',
  bold: 'bold',
};

const styles = StyleSheet.create({
  regular: { fontFamily: FAMILIES.regular },
  medium: { fontFamily: FAMILIES.medium },
  bold: { fontFamily: FAMILIES.bold },
});

/**
 * A text style whose boldness is expressed by the font family alone. Whatever can stay as it was created does: browsers
 * have a class for it, and need not set each of its members at each text.
 */
export function toFontStyle(style: StyleProp<TextStyle>, fontWeight: FontWeightName): StyleProp<TextStyle> {
  const { fontWeight: weight, ...base } = StyleSheet.flatten(style) ?? {};
  if (weight === undefined) return [style, styles[fontWeight]];
  return [base, styles[STYLE_WEIGHTS[String(weight)] ?? fontWeight]];
}

export interface LabelProps extends TextProps {
  fontWeight?: FontWeightName;
  ref?: Ref<Text>;
  /** Some callers hand over all they have; a text needs no theme. */
  theme?: unknown;
}

/** The app's one text control. Texts keep their size whatever the phone's font setting. */
export const Label = ({ fontWeight = FontWeight.Regular, style, theme: _theme, ...rest }: LabelProps) => (
  <Text allowFontScaling={false} {...rest} style={toFontStyle(style, fontWeight)} />
);

/** A label whose style values may be animated ones. */
export const AnimatedLabel = Animated.createAnimatedComponent(Label);
