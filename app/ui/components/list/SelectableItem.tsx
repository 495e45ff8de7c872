import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { ListItem, type ListItemSize } from './ListItem';
import { ListTitle } from './ListParts';
import { ListTouchable } from './ListTouchable';

interface Props {
  text: string;
  secondaryText?: string;
  /** Below the text; wants a large row. */
  subtext?: string;
  selected?: boolean;
  selectedIcon?: ImageSourcePropType;
  unselectedIcon?: ImageSourcePropType;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  /** In place of an icon. */
  iconComponent?: ReactNode;
  onPress?: () => void;
  /** A dynamic row shows the whole text. */
  size?: ListItemSize;
}

/** A row that can be chosen; the chosen one carries a mark in the accent colour. */
export function SelectableItem({
  text,
  secondaryText,
  subtext,
  selected = false,
  selectedIcon = require('./images/rectangle.png') as ImageSourcePropType,
  unselectedIcon,
  icon,
  iconStyle,
  iconComponent,
  onPress,
  size,
}: Props) {
  const { accentColor } = useTheme();
  const mark = selected ? selectedIcon : unselectedIcon;
  return (
    <ListTouchable role="checkbox" aria-checked={selected} disabled={!onPress} onPress={() => onPress?.()}>
      <ListItem size={size}>
        <View style={styles.row}>
          {icon === undefined ? iconComponent : <Image source={icon} style={[styles.icon, iconStyle]} />}
          <View style={[styles.text, size === 'dynamic' && styles.long]}>
            <ListTitle lines={size === 'dynamic' ? 0 : 1}>{text}</ListTitle>
            {subtext !== undefined && <Label style={styles.subtext}>{subtext}</Label>}
          </View>
          {secondaryText !== undefined && (
            <View style={styles.secondary}>
              <ListTitle>{secondaryText}</ListTitle>
            </View>
          )}
          {mark !== undefined && <Image source={mark} tintColor={accentColor} style={styles.mark} />}
        </View>
      </ListItem>
    </ListTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24, marginRight: 12, resizeMode: 'contain' },
  text: { flex: 1 },
  long: { paddingVertical: 8 },
  subtext: { marginTop: 2, fontSize: 14, lineHeight: 18, color: colors.gray },
  secondary: { maxWidth: '50%', marginLeft: 12 },
  mark: { width: 22, height: 22, marginLeft: 12, resizeMode: 'contain' },
});
