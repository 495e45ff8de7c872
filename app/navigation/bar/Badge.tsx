import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

export const Type = {
  messenger: 'messenger',
  userGroups: 'userGroups',
  talkingHead: 'talkingHead',
  navBar: 'navBar',
  tabBar: 'tabBar',
  filter: 'filter',
} as const;
type BadgeType = (typeof Type)[keyof typeof Type];

type Size = [width: number, height: number, borderRadius: number];

/** By the number of digits, the last for more. */
const ROUND: Size[] = [
  [18, 18, 12],
  [18, 18, 12],
  [18, 18, 12],
  [28, 18, 12],
];
const FLAT: Size[] = [
  [10, 10, 12],
  [18, 14, 22],
  [24, 14, 22],
  [28, 14, 22],
];
const LARGE: Size[] = [
  [26, 26, 32],
  [26, 26, 32],
  [44, 26, 32],
  [54, 26, 32],
];
const SIZES: Record<BadgeType, Size[]> = {
  messenger: ROUND,
  talkingHead: ROUND,
  filter: ROUND,
  navBar: FLAT,
  tabBar: FLAT,
  userGroups: LARGE,
};

function badgeSize(count: number, type: BadgeType) {
  const digits = count === 0 ? 0 : String(count).length;
  const [width, height, borderRadius] = SIZES[type][Math.min(digits, 3)] as Size;
  return { width, height, borderRadius };
}

interface Props {
  /** Zero is drawn as a shape without a number. */
  count: number;
  type?: BadgeType;
  color?: string | undefined;
  backgroundColor?: string;
  borderColor?: string;
  /** What assistive tools read in place of the figure. */
  label?: string;
}

export const Badge = ({
  count,
  type = Type.messenger,
  color = colors.white,
  backgroundColor = colors.red,
  borderColor,
  label,
}: Props) => (
  <View
    {...(label !== undefined && { role: 'img', 'aria-label': label })}
    style={[styles.badge, badgeSize(count, type), { backgroundColor }, borderColor && { borderWidth: 1, borderColor }]}
  >
    {count > 0 && (
      <Label fontWeight="medium" style={{ fontSize: type === Type.userGroups ? 18 : 10, color }}>
        {count > 99 ? '99+' : `${count}`}
      </Label>
    )}
  </View>
);

/** How many filters are applied. */
export function FilterBadge({ count, disable = false }: { count: number; disable?: boolean }) {
  const { color, disabledColor, backgroundColor, disabledBackgroundColor } = useTheme().filterBadge;
  const background = disable ? disabledBackgroundColor : backgroundColor;
  return (
    <Badge
      count={count}
      type={Type.filter}
      color={disable ? disabledColor : color}
      backgroundColor={background}
      borderColor={background}
    />
  );
}

/** Something new waits. */
export function NotificationBadge({
  count,
  disable = false,
  type,
}: Pick<Props, 'count' | 'type'> & { disable?: boolean }) {
  const { color, disableColor, backgroundColor, disabledBackgroundColor } = useTheme().notificationBadge;
  return (
    <Badge
      count={count}
      type={type}
      color={disable ? disableColor : color}
      backgroundColor={disable ? disabledBackgroundColor : backgroundColor}
      label={count > 0 ? `${count} unread` : 'New'}
    />
  );
}

const styles = StyleSheet.create({ badge: { alignItems: 'center', justifyContent: 'center' } });
