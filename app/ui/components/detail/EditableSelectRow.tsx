import { StyleSheet } from 'react-native';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { Touchable } from '../Touchable';
import { DetailItem, DetailLabel } from './details';

interface Props<Value extends string | number> {
  title: string;
  item: Value;
  onPress?: () => void;
  formateText?: (item: Value) => string;
  /** Another value can be chosen. */
  editable?: boolean;
}

/** A row of a form whose value is chosen elsewhere: in a sheet or on another screen. */
export function EditableSelectRow<Value extends string | number>({
  title,
  item,
  onPress,
  formateText = String,
  editable = false,
}: Props<Value>) {
  const linkColor = useTheme().buttons.link.text.color ?? colors.lightBlue;
  const text = formateText(item);
  return (
    <Touchable accessibilityLabel={`${title}, ${text}`} disabled={!editable} onPress={() => onPress?.()}>
      <DetailItem>
        <DetailLabel>{title}</DetailLabel>
        <Label numberOfLines={1} style={[styles.value, { color: editable ? linkColor : colors.dark }]}>
          {text}
        </Label>
      </DetailItem>
    </Touchable>
  );
}

const styles = StyleSheet.create({ value: { fontSize: 16, lineHeight: 22, minHeight: 22 } });
