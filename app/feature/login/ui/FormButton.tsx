import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from '@/ui/components/Button';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  text: string;
  disabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The button below a sign-in form, which also shows that it is disabled. */
export function FormButton({ disabled = false, buttonStyle, ...rest }: Props) {
  const { backgroundColor, backgroundColorDisabled, text } = useTheme().buttons.general;
  return (
    <Button
      {...rest}
      disabled={disabled}
      buttonStyle={[
        buttonStyle,
        { backgroundColor: disabled ? (backgroundColorDisabled ?? colors.lightBlueWithOpacity) : backgroundColor },
      ]}
      textStyle={{ color: disabled ? text.disabledColor : text.color }}
    />
  );
}
