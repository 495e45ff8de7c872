import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { PrimaryButton } from '@/ui/components/Button';

interface Props {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

export const ConnectButton = ({ text, onPress, disabled = false, textStyle }: Props) => (
  <PrimaryButton
    text={text.toUpperCase()}
    accessibilityLabel={text}
    onPress={onPress}
    disabled={disabled}
    textStyle={[styles.text, textStyle, disabled && styles.dimmed]}
  />
);

const styles = StyleSheet.create({ text: { fontWeight: 'bold' }, dimmed: { opacity: 0.4 } });
