import { StyleSheet } from 'react-native';
import { colors } from '../theme/colors';
import { useTheme } from '../theme/theme';
import { Label } from './Label';
import { FINGER, Touchable } from './Touchable';

interface Props<Id extends string> {
  id?: Id;
  text?: string;
  selected?: boolean;
  onPress?: (id: Id) => void;
}

/** One of a row of equally wide buttons, of which one is selected. */
export function SideToggleButton<Id extends string>({ id, text = '', selected = false, onPress }: Props<Id>) {
  const { color = colors.lightBlue } = useTheme().buttons.link.text;
  return (
    <Touchable
      role="tab"
      aria-selected={selected}
      accessibilityLabel={text}
      onPress={() => onPress?.(id as Id)}
      style={[styles.button, { borderBottomColor: selected ? color : colors.lightGray3 }]}
    >
      <Label numberOfLines={1} style={[styles.text, { color }, !selected && styles.unselected]}>
        {text}
      </Label>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, height: FINGER, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 3 },
  text: { fontSize: 15, textAlign: 'center' },
  unselected: { color: colors.grayAluminium },
});
