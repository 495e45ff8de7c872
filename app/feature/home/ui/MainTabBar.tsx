import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NotificationBadge, Type } from '@/navigation/bar/Badge';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import type { UnreadCount } from '@/feature/messenger/model';
import { tabImages } from './tabImages';

/** By the tab's name. */
export type TabBadges = Partial<Record<string, UnreadCount | 0>>;

interface TabProps {
  name: string;
  label: string;
  isSelected: boolean;
  badge: UnreadCount | 0 | undefined;
  onPress: () => void;
}

function Tab({ name, label, isSelected, badge, onPress }: TabProps) {
  const { color, inactiveColor } = useTheme().bottomBar.button.text;
  const tint = isSelected ? color : inactiveColor;
  const isNarrow = useWindowDimensions().width < 360;
  const image = tabImages[name]?.[isSelected ? 'open' : 'closed'];
  const unread = badge && badge.unread ? (badge.count ?? 0) : null;
  const news = unread === null ? [] : [unread > 0 ? `${unread} unread` : 'unread'];
  return (
    <Touchable
      role="tab"
      aria-selected={isSelected}
      accessibilityLabel={[label, ...news].join(', ')}
      onPress={onPress}
      style={styles.tab}
    >
      <View>
        {image !== undefined && <Icon source={image} color={tint} style={styles.icon} />}
        {unread !== null && (
          <View style={styles.badge}>
            <NotificationBadge count={unread} type={Type.tabBar} />
          </View>
        )}
      </View>
      <Label
        numberOfLines={1}
        fontWeight={isSelected ? 'bold' : 'regular'}
        style={[styles.label, isNarrow && styles.small, { color: tint }]}
      >
        {label}
      </Label>
    </Touchable>
  );
}

interface Props {
  tabs: { name: string; label: string }[];
  /** The place of the open tab. */
  selected: number;
  badges?: TabBadges;
  onPress: (index: number) => void;
}

/** At the foot of the main screens and of a client's profile. */
export function MainTabBar({ tabs, selected, badges = {}, onPress }: Props) {
  const { backgroundColor } = useTheme().bottomBar;
  const { bottom } = useSafeAreaInsets();
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor, paddingBottom: bottom }]}>
      {tabs.map(({ name, label }, index) => (
        <Tab
          key={name}
          name={name}
          label={label}
          isSelected={index === selected}
          badge={badges[name]}
          onPress={() => onPress(index)}
        />
      ))}
    </View>
  );
}

/** Without the safe area below it. */
export const TAB_BAR_HEIGHT = 49;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.headerBorderBottom,
  },
  tab: { flex: 1, height: TAB_BAR_HEIGHT, alignItems: 'center', justifyContent: 'space-between', paddingVertical: 6 },
  icon: { width: 20, height: 20 },
  badge: { position: 'absolute', top: -5, left: 0, width: 40, alignItems: 'center', paddingLeft: 8 },
  label: { fontSize: 12, lineHeight: 16 },
  /** Five long ones fit side by side. */
  small: { fontSize: 10 },
});
