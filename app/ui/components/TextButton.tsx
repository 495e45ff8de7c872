import { StyleSheet, type GestureResponderEvent, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../theme/colors';
import { Label } from './Label';
import { TOUCH_MARGIN, Touchable } from './Touchable';

interface Props {
  text?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  textColor?: string;
  textSize?: number;
  textWeight?: TextStyle['fontWeight'];
  style?: StyleProp<TextStyle>;
}

/** A plain text that can be touched. */
export const TextButton = ({
  text = '',
  textColor = colors.white,
  textSize = 14,
  textWeight = '300',
  style,
  ...rest
}: Props) => (
  <Touchable {...rest} hitSlop={TOUCH_MARGIN}>
    <Label style={[styles.text, { color: textColor, fontSize: textSize, fontWeight: textWeight }, style]}>{text}</Label>
  </Touchable>
);

const styles = StyleSheet.create({ text: { fontStyle: 'normal', letterSpacing: 0, textAlign: 'center' } });
