import { useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from '../theme/colors';
import { Label } from './Label';
import { TOUCH_MARGIN, Touchable } from './Touchable';

interface Props {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Shown in place of the text. */
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
  disabled?: boolean;
  linkColors?: { textColor?: string; pressedColor?: string; disabledColor?: string };
  textColor?: string;
  style?: StyleProp<ViewStyle>;
  linkButtonStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** The plain link of the app: a text, or a picture, that can be touched. */
export function TextLinkButton({
  text = '',
  textStyle,
  icon,
  iconStyle,
  onPress,
  disabled = false,
  linkColors = {},
  textColor,
  style,
  linkButtonStyle,
  accessibilityLabel = text,
}: Props) {
  const [isPressed, setPressed] = useState(false);
  const { textColor: restColor = textColor, pressedColor, disabledColor = colors.lightBlueWithOpacity } = linkColors;
  const color = disabled ? disabledColor : isPressed ? (pressedColor ?? restColor) : restColor;
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      hitSlop={TOUCH_MARGIN}
      onPress={() => onPress?.()}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={[style, linkButtonStyle]}
    >
      {icon === undefined ? (
        <Label style={[BASE, textStyle, color !== undefined && { color }]}>{text}</Label>
      ) : (
        <Image source={icon} style={iconStyle} />
      )}
    </Touchable>
  );
}

const BASE: TextStyle = { fontSize: 16, color: colors.lightBlue };
