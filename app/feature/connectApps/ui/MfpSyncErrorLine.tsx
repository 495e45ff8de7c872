import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

export const MfpSyncErrorLine = ({ text, visible = false }: { text: string; visible?: boolean }) =>
  visible ? (
    <Label role="alert" style={{ fontSize: 15, lineHeight: 20, textAlign: 'center', color: colors.inputError }}>
      {text}
    </Label>
  ) : null;
