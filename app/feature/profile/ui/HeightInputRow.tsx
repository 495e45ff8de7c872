import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { footToInches, IMPERIAL_UNITS, inchesToFoot, METRIC_UNITS, shortText } from '@/core/units';
import { DetailItem, DetailLabel } from '@/ui/components/detail/details';
import { fieldStyles } from '@/ui/components/detail/EditableInputRow';
import { Label } from '@/ui/components/Label';
import { FigureField } from '@/ui/components/form/FigureInput';
import { colors } from '@/ui/theme/colors';

interface Props {
  title: string;
  /** In the unit. */
  value: string;
  unit: string;
  valid?: boolean;
  onChangeText: (height: string) => void;
}

interface Part {
  /** For assistive tools. */
  label: string;
  unit: string;
  maxLength: number;
}

const METRIC: Part[] = [{ label: 'Centimetres', unit: METRIC_UNITS.unitBodystats, maxLength: 5 }];
const IMPERIAL: Part[] = [
  { label: 'Feet', unit: IMPERIAL_UNITS.unitHeight, maxLength: 1 },
  { label: 'Inches', unit: shortText(IMPERIAL_UNITS.unitBodystats), maxLength: 2 },
];

function toParts(height: string): string[] {
  const { foot, inches } = inchesToFoot(Number(height));
  return [String(foot), String(inches)];
}

/** A height in centimetres, or in feet and inches. */
export function HeightInputRow({ title, value, unit, valid = true, onChangeText }: Props) {
  const isImperial = unit === IMPERIAL_UNITS.unitBodystats;
  const toHeight = ([first = '', inches]: string[]) => (isImperial ? footToInches(first, inches) : first);
  // "0" and "" inches are the same height.
  const [typed, setTyped] = useState<string[]>([]);
  const texts = typed.length > 0 && toHeight(typed) === value ? typed : isImperial ? toParts(value) : [value];
  const change = (index: number, text: string) => {
    const next = texts.map((old, i) => (i === index ? text : old));
    setTyped(next);
    onChangeText(toHeight(next));
  };
  return (
    <DetailItem>
      <DetailLabel>{title}</DetailLabel>
      <View style={styles.row}>
        {(isImperial ? IMPERIAL : METRIC).map((part, i) => (
          <View key={part.unit} style={styles.row}>
            <FigureField
              accessibilityLabel={`${title}, ${part.label}`}
              aria-invalid={!valid}
              value={texts[i]}
              onChangeText={(text) => change(i, text)}
              maxLength={part.maxLength}
              hitSlop={{ top: 16, bottom: 8 }}
              style={[fieldStyles.field, styles.field, !valid && fieldStyles.invalid]}
            />
            <Label style={styles.unit}>{part.unit}</Label>
          </View>
        ))}
      </View>
    </DetailItem>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 0,
    width: 50,
    marginHorizontal: 0,
    paddingHorizontal: 0,
    textAlign: 'center',
    backgroundColor: colors.settingsBackground,
  },
  unit: { marginLeft: 8, marginRight: 16, fontSize: 16, color: colors.gray3 },
});
