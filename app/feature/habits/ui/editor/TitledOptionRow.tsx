import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '@/ui/components/list/ListItem';
import { ItemValue, ListDivider, ListRightArrow, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { useSteady } from '@/ui/components/useSteady';

interface Props {
  title: string;
  value: string;
  /** A picker around the row gives it. */
  onPress?: () => void;
}

const Row = memo(({ title, value, onPress }: Required<Props>) => (
  <ListTouchable accessibilityLabel={`${title}, ${value}`} onPress={onPress}>
    <ListItem>
      <View style={styles.row}>
        <View style={styles.title}>
          <ListTitle>{title}</ListTitle>
        </View>
        <ItemValue text={value} />
        <ListRightArrow />
      </View>
    </ListItem>
  </ListTouchable>
));

/** One setting of a habit, and what it is set to. */
export function TitledOptionRow({ title, value, onPress = () => undefined }: Props) {
  const { press } = useSteady({ press: onPress });
  return <Row title={title} value={value} onPress={press} />;
}

export const OptionDivider = () => <ListDivider offset={16} />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 0, flexGrow: 1, marginRight: 12 },
});
