import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollapseArrow } from '@/ui/components/CollapseArrow';
import { Label } from '@/ui/components/Label';
import { FINGER } from '@/ui/components/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { HeaderDropDownMenu, type DropDownProps, type DropDownRow } from './HeaderDropDownMenu';

interface Props<Row extends DropDownRow> extends DropDownProps<Row> {
  title?: string;
  subTitle?: string;
}

/** A title of a bar that opens a menu. Its arrow turns round while the menu is open. */
export function HeaderDropDownTitle<Row extends DropDownRow>({
  title = '',
  subTitle = '',
  onOpen,
  onClose,
  ...menu
}: Props<Row>) {
  const { color } = useTheme().appBar.button.text;
  const [isOpen, setOpen] = useState(false);
  return (
    <HeaderDropDownMenu
      {...menu}
      label={title}
      onOpen={() => {
        setOpen(true);
        onOpen?.();
      }}
      onClose={() => {
        setOpen(false);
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
        <CollapseArrow isOpen={isOpen} tintColor={color} />
      </View>
    </HeaderDropDownMenu>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: FINGER, flexDirection: 'row', alignItems: 'center', gap: 4 },
  texts: { flexShrink: 1, alignItems: 'center' },
  title: { fontSize: 17, lineHeight: 22 },
  subTitle: { fontSize: 12, lineHeight: 16 },
});
