import { useState } from 'react';
import { Animated, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { ListItem, Size } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { colors } from '@/ui/theme/colors';
import type { DropDownRow, DropDownSection } from './HeaderDropDownMenu';

const ARROW: ImageSourcePropType = require('@/ui/components/headerDropdown/images/icArrowDown.png');

interface Props<Row extends DropDownRow> extends DropDownSection<Row> {
  onPress: (row: Row) => void;
}

/** Shows its rows once its title is touched. A section of one row is that row. */
export function FoldingSection<Row extends DropDownRow>({ title = '', data, onPress }: Props<Row>) {
  const [isOpen, setOpen] = useState(false);
  const turn = useAnimatedValue(0);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  const [first] = data;
  const isSingle = data.length === 1;
  const press = () => {
    if (first && isSingle) return onPress(first);
    timing(turn, isOpen ? 0 : 1, 200).start();
    setOpen(!isOpen);
  };
  return (
    <>
      <ListTouchable accessibilityLabel={title} {...(!isSingle && { 'aria-expanded': isOpen })} onPress={press}>
        <ListItem size={Size.Settings}>
          <View style={styles.row}>
            <ListTitle>{title}</ListTitle>
            {!isSingle && (
              <Animated.Image
                source={ARROW}
                tintColor={colors.gray3}
                style={[styles.arrow, { transform: [{ rotate }] }]}
              />
            )}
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
  arrow: { width: 16, height: 16 },
  inset: { paddingLeft: 14 },
});
