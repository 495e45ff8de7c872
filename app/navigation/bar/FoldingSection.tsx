import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollapseArrow } from '@/ui/components/CollapseArrow';
import { ListItem, Size } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { colors } from '@/ui/theme/colors';
import type { DropDownRow, DropDownSection } from './HeaderDropDownMenu';

interface Props<Row extends DropDownRow> extends DropDownSection<Row> {
  onPress: (row: Row) => void;
}

/** Shows its rows once its title is touched. A section of one row is that row. */
export function FoldingSection<Row extends DropDownRow>({ title = '', data, onPress }: Props<Row>) {
  const [isOpen, setOpen] = useState(false);
  const [first] = data;
  const isSingle = data.length === 1;
  const press = () => {
    if (first && isSingle) onPress(first);
    else setOpen(!isOpen);
  };
  return (
    <>
      <ListTouchable accessibilityLabel={title} {...(!isSingle && { 'aria-expanded': isOpen })} onPress={press}>
        <ListItem size={Size.Settings}>
          <View style={styles.row}>
            <ListTitle>{title}</ListTitle>
            {!isSingle && <CollapseArrow isOpen={isOpen} tintColor={colors.gray3} />}
          </View>
        </ListItem>
      </ListTouchable>
      {isOpen &&
        data.map((row) => (
          <View key={row.text}>
            <ListDivider offset={30} />
            <ListTouchable accessibilityLabel={row.text} onPress={() => onPress(row)}>
              <ListItem size={Size.Settings}>
                <View style={styles.inset}>
                  <ListTitle>{row.text}</ListTitle>
                </View>
              </ListItem>
            </ListTouchable>
          </View>
        ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  inset: { paddingLeft: 14 },
});
