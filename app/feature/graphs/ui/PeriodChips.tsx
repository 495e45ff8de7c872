import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  options: readonly { text: string; months: number }[];
  selected: number;
  onPress: (months: number) => void;
  disabled?: boolean;
}

/** How long a period the graph below shows. */
export function PeriodChips({ options, selected, onPress, disabled = false }: Props) {
  const linkColor = useTheme().buttons.link.text.color ?? colors.graphDateSelected;
  return (
    <View role="radiogroup" aria-label="Period" style={[styles.row, disabled && styles.disabled]}>
      {options.map(({ text, months }) => {
        const isSelected = months === selected;
        return (
          <Touchable
            key={months}
            role="radio"
            aria-checked={isSelected}
            accessibilityLabel={text}
            disabled={disabled}
            onPress={() => onPress(months)}
            style={styles.option}
          >
            <View style={[styles.chip, isSelected && { backgroundColor: linkColor }]}>
              <Label
                numberOfLines={1}
                fontWeight={isSelected ? 'bold' : 'regular'}
                style={[styles.text, { color: isSelected ? colors.white : linkColor }]}
              >
                {text}
              </Label>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 4, backgroundColor: colors.white },
  disabled: { opacity: 0.5 },
  option: { minHeight: FINGER, justifyContent: 'center' },
  chip: { height: 28, justifyContent: 'center', paddingHorizontal: 7, borderRadius: 14 },
  text: { fontSize: 13, lineHeight: 18 },
});
