import { useRef } from 'react';
import { StyleSheet, View, type KeyboardTypeOptions, type TextInput } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { GROWING } from '@/platform/textInput';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { TextField } from '../texts';
import { FOCUS_INSIDE } from '../Touchable';
import { DetailItem, DetailLabel, Size } from './details';

interface Props {
  title: string;
  value?: string | number;
  /** Stands after the text. */
  unit?: string;
  /** What the value reads like in the field. */
  formateText?: (value: string | number) => string;
  valid?: boolean;
  editable?: boolean;
  keyboardType?: KeyboardTypeOptions;
  onChangeText?: (text: string) => void;
  onFocus?: () => void;
  multiline?: boolean;
  maxLength?: number;
  placeholder?: string;
}

/** A cell of a form: its label, and below it a text to be typed. */
export function EditableInputRow({
  title,
  value = '',
  unit = '',
  formateText = String,
  valid = true,
  editable = true,
  multiline = false,
  maxLength = 10_000,
  ...input
}: Props) {
  const field = useRef<TextInput>(null);
  return (
    // The whole cell leads to the field, which alone would be small for a finger.
    <Pressable accessible={false} focusable={false} disabled={!editable} onPress={() => field.current?.focus()}>
      <DetailItem size={multiline ? Size.Unbounded : Size.Small}>
        <DetailLabel>{title}</DetailLabel>
        <View style={styles.row}>
          <TextField
            {...input}
            ref={field}
            accessibilityLabel={title}
            aria-invalid={!valid}
            placeholderTextColor={colors.grayAluminium}
            value={formateText(value)}
            editable={editable}
            autoCapitalize="none"
            multiline={multiline}
            scrollEnabled={!multiline}
            maxLength={maxLength}
            style={[
              fieldStyles.field,
              multiline && styles.multiline,
              !editable && fieldStyles.disabled,
              !valid && fieldStyles.invalid,
            ]}
          />
          {unit !== '' && <Label style={styles.unit}>{unit}</Label>}
        </View>
      </DetailItem>
    </Pressable>
  );
}

/** How the value of a form's cell looks. */
export const fieldStyles = StyleSheet.create({
  field: {
    ...FOCUS_INSIDE,
    flex: 1,
    minHeight: 25,
    // The error's ground is larger than the text, whose place stays.
    marginTop: -1,
    marginBottom: -2,
    marginHorizontal: -6,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 4,
    fontSize: 16,
    color: colors.dark,
  },
  disabled: { color: colors.grayAluminium },
  invalid: { color: colors.white, backgroundColor: colors.inputError },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  multiline: { ...GROWING, minHeight: 72, textAlignVertical: 'top' },
  unit: { marginLeft: 16, fontSize: 16, color: colors.gray3 },
});
