import { Animated, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { useTheme } from '@/ui/theme/theme';
import { HeaderDropDownMenu, type DropDownProps, type DropDownRow } from './HeaderDropDownMenu';

interface Props<Row extends DropDownRow> extends DropDownProps<Row> {
  title?: string;
  subTitle?: string;
}

const ARROW: ImageSourcePropType = require('@/ui/components/headerDropdown/images/icArrowDown.png');

/** A title of a bar that opens a menu. Its arrow turns round while the menu is open. */
export function HeaderDropDownTitle<Row extends DropDownRow>({
  title = '',
  subTitle = '',
  onOpen,
  onClose,
  ...menu
}: Props<Row>) {
  const { color } = useTheme().appBar.button.text;
  const turn = useAnimatedValue(0);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <HeaderDropDownMenu
      {...menu}
      label={title}
      onOpen={() => {
        timing(turn, 1, 200).start();
        onOpen?.();
      }}
      onClose={() => {
        timing(turn, 0, 200).start();
        onClose?.();
      }}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <Label numberOfLines={1} fontWeight="bold" style={[styles.title, { color }]}>
            {title}
          </Label>
          {subTitle !== '' && (
            <Label numberOfLines={1} style={[styles.subTitle, { color }]}>
              {subTitle}
            </Label>
          )}
        </View>
        <Animated.Image source={ARROW} tintColor={color} style={[styles.arrow, { transform: [{ rotate }] }]} />
      </View>
    </HeaderDropDownMenu>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  texts: { flexShrink: 1, alignItems: 'center' },
  title: { fontSize: 17, lineHeight: 22 },
  subTitle: { fontSize: 12, lineHeight: 16 },
  arrow: { width: 16, height: 16 },
});
