import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';

/** The name or the unit of a measure. */
export const GrayLabel = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <Label numberOfLines={1} ellipsizeMode="tail" style={[styles.text, style]}>
    {text}
  </Label>
);

const styles = StyleSheet.create({ text: { fontSize: 16, color: colors.gray } });
