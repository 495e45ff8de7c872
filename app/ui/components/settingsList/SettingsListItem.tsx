import { Image, StyleSheet, View, type ColorValue, type ImageSourcePropType } from 'react-native';
import { Icon } from '@/platform/icon';
import { useTheme } from '../../theme/theme';
import { ItemValue, ListRightArrow, ListTitle } from '../list/ListParts';
import { ListItem } from '../list/ListItem';
import { ListTouchable } from '../list/ListTouchable';
import { ThemedSwitch } from '../ThemedSwitch';

export interface SettingsListItemProps {
  title: string;
  onPress?: (() => void) | undefined;
  icon?: ImageSourcePropType | undefined;
  /** The text at the right, or how a switch stands. */
  value?: string | boolean | undefined;
  switchType?: boolean | undefined;
  onToggleSwitch?: ((value: boolean) => void) | undefined;
  disabled?: boolean | undefined;
  tintColor?: ColorValue | undefined;
  /** The icon keeps its own colours. */
  withoutTintColor?: boolean | undefined;
  /** Neither arrow nor switch, and nothing happens on a tap. */
  renderValueOnly?: boolean | undefined;
}

/** A row of a menu: it leads somewhere, switches something, or only tells a value. */
export function SettingsListItem({
  title,
  onPress,
  icon,
  value,
  switchType = false,
  onToggleSwitch,
  disabled = false,
  tintColor,
  withoutTintColor = false,
  renderValueOnly = false,
}: SettingsListItemProps) {
  const generalColor = useTheme().icons.general.color;
  const isSwitch = switchType && !renderValueOnly;
  const row = (
    <ListItem size="settings">
      <View style={[styles.row, disabled && styles.disabled]}>
        {icon !== undefined &&
          (withoutTintColor ? (
            <Image source={icon} style={styles.icon} />
          ) : (
            <Icon source={icon} color={tintColor ?? generalColor} style={styles.icon} />
          ))}
        <View style={styles.title}>
          <ListTitle lines={isSwitch ? 2 : 1}>{title}</ListTitle>
        </View>
        {isSwitch ? (
          <ThemedSwitch
            accessibilityLabel={title}
            value={value === true}
            disabled={disabled}
            onValueChange={(next) => onToggleSwitch?.(next)}
          />
        ) : (
          <ItemValue text={typeof value === 'string' ? value : ''} noMargin={renderValueOnly} />
        )}
        {!isSwitch && !renderValueOnly && <ListRightArrow />}
      </View>
    </ListItem>
  );
  if (isSwitch || renderValueOnly) return row;
  return (
    <ListTouchable disabled={disabled} onPress={() => onPress?.()}>
      {row}
    </ListTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  disabled: { opacity: 0.5 },
  icon: { width: 28, height: 28, marginRight: 16, resizeMode: 'contain' },
  title: { flex: 1, marginRight: 12, paddingVertical: 4 },
});
