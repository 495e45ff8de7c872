import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { os } from '@/platform/os';
import { colors } from '../theme/colors';
import { useTheme } from '../theme/theme';
import { Label } from './Label';
import { FINGER, Touchable } from './Touchable';

interface ButtonProps {
  text?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /** Stops presses. The look stays: callers that want a disabled one pass their own styles. */
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  rippleColor?: string;
  /** Drawn before the text. */
  children?: ReactNode;
  accessibilityLabel?: string;
}

const PILL_RADIUS = 100;

/** The pill-shaped button. */
export function Button({
  text = '',
  buttonStyle,
  textStyle,
  rippleColor = 'rgba(85, 85, 85, 0.8)',
  children,
  ...rest
}: ButtonProps) {
  const { borderRadius = PILL_RADIUS, height } = StyleSheet.flatten(buttonStyle) ?? {};
  const body = (
    <View style={[styles.body, height === undefined && styles.touchTarget, buttonStyle]}>
      {children}
      <Label style={[styles.text, textStyle]}>{text}</Label>
    </View>
  );
  const margin = typeof height === 'number' ? Math.max((FINGER - height) / 2, 0) : 0;
  // The clipping view bounds the ripple; around a low button it would cut off the touch area.
  if (os === 'ios' || margin > 0) {
    return (
      <Touchable {...rest} rippleColor={rippleColor} hitSlop={margin}>
        {body}
      </Touchable>
    );
  }
  return (
    <View style={[styles.clip, { borderRadius }]}>
      <Touchable {...rest} rippleColor={rippleColor}>
        {body}
      </Touchable>
    </View>
  );
}

/** Both take their colours and border from the theme, whatever the caller says. */
function ThemedButton({ kind, buttonStyle, textStyle, ...rest }: ButtonProps & { kind: 'primary' | 'secondary' }) {
  const { backgroundColor, border, text } = useTheme().buttons[kind];
  return (
    <Button
      {...rest}
      buttonStyle={[buttonStyle, { backgroundColor, borderWidth: border?.width, borderColor: border?.color }]}
      textStyle={[textStyle, { color: text.color }]}
    />
  );
}

export const PrimaryButton = (props: ButtonProps) => <ThemedButton kind="primary" {...props} />;
export const SecondaryButton = (props: ButtonProps) => <ThemedButton kind="secondary" {...props} />;

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  body: {
    minWidth: 164,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PILL_RADIUS,
    backgroundColor: colors.lightBlue,
  },
  touchTarget: { minHeight: FINGER, paddingVertical: 8 },
  text: { fontSize: 16, fontWeight: 'normal', letterSpacing: 0, textAlign: 'center', color: colors.white },
});
