import { StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { ListItem } from '../list/ListItem';
import { ListRightArrow } from '../list/ListParts';
import { ListTouchable } from '../list/ListTouchable';
import { GrayLabel } from './GrayLabel';

interface Props {
  title: string;
  value: string;
  unit: string;
  handlePress?: () => void;
  /** The row leads nowhere. */
  disableGraphs?: boolean;
  valid?: boolean;
}

/** A measure with its value, which may lead on to more. */
export function MeasureValueRow({ title, value, unit, handlePress, disableGraphs = true, valid = true }: Props) {
  const row = (
    <ListItem>
      <View style={styles.row}>
        <GrayLabel text={title} style={[styles.title, !valid && styles.invalid]} />
        <Label numberOfLines={1} style={styles.value}>
          {value}
        </Label>
        {value !== '' && <GrayLabel text={unit} />}
        {!disableGraphs && <ListRightArrow />}
      </View>
    </ListItem>
  );
  if (disableGraphs) return row;
  return (
    <ListTouchable accessibilityLabel={`${title} ${value} ${value && unit}`.trim()} onPress={handlePress}>
      {row}
    </ListTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flex: 1 },
  invalid: { color: colors.inputError },
  value: { fontSize: 18, color: colors.dark },
});
