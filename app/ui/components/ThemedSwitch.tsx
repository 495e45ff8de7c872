import { Switch } from '@/platform/switch';
import { useTheme } from '../theme/theme';

interface Props {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  accessibilityLabel?: string;
}

export function ThemedSwitch(props: Props) {
  const { backgroundColor } = useTheme().buttons.general;
  return <Switch {...props} trackColor={{ true: backgroundColor }} />;
}
