import { Image, StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { Pressable } from '@/platform/pressable';
import { Label } from '@/ui/components/Label';
import { FINGER } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { reactionNames } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import type { MessageReaction, ReactionKind } from '../../model';
import { getFormattedReactions } from '../../reactions';
import { miniReactionImages } from '../reactionImages';
import { RollingCounter } from './RollingCounter';

/** More kinds than this share one pill. */
const MOST_CHIPS = 2;
const MOST_COUNTED = 99;
const LINE = 18;

const Count = ({ value }: { value: number }) =>
  value > MOST_COUNTED ? (
    <Label style={styles.count}>{`${MOST_COUNTED}+`}</Label>
  ) : (
    <RollingCounter value={value} lineHeight={LINE} textStyle={styles.count} />
  );

interface Props {
  reactions: readonly MessageReaction[];
  onClick: (kind: ReactionKind) => void;
  onLongClick: () => void;
  onPressIn: () => void;
}

/** How often each reaction was given to a message. */
export function MiniReactions({ reactions, onClick, onLongClick, onPressIn }: Props) {
  const me = useAppSelector(User.signedInId);
  const groups = getFormattedReactions(reactions);
  const touch = (kind: ReactionKind, count: number, isOwn: boolean) => ({
    role: 'checkbox' as const,
    accessibilityLabel: `${reactionNames[kind]} ${count}`,
    'aria-checked': isOwn,
    onPress: () => onClick(kind),
    onLongPress: onLongClick,
    accessibilityActions: [{ name: 'longpress', label: 'Who has reacted' }],
    onAccessibilityAction: onLongClick,
    onPressIn,
  });
  const icon = (kind: ReactionKind) => <Image source={miniReactionImages[kind]} style={styles.icon} />;

  if (new Set(reactions.map(({ reaction }) => reaction)).size > MOST_CHIPS) {
    return (
      <View style={[styles.chip, styles.pill]}>
        {groups.map(({ type, users }) => {
          const isOwn = users.includes(me);
          return (
            <Pressable
              key={type}
              {...touch(type, users.length, isOwn)}
              hitSlop={PART_SLOP}
              style={({ pressed }) => [styles.part, pressed && styles.pressed]}
            >
              <View style={[styles.ring, isOwn && styles.own]}>{icon(type)}</View>
            </Pressable>
          );
        })}
        <Count value={reactions.length} />
      </View>
    );
  }
  return groups.map(({ type, users }) => {
    const isOwn = users.includes(me);
    return (
      <Pressable
        key={type}
        {...touch(type, users.length, isOwn)}
        hitSlop={SLOP}
        style={({ pressed }) => [styles.chip, isOwn && styles.own, pressed && styles.pressed]}
      >
        {icon(type)}
        <Count value={users.length} />
      </Pressable>
    );
  });
}

// From within the border.
const SLOP = { top: 9, bottom: 9, left: 3, right: 3 };
const PART_SLOP = { top: 9, bottom: 9 };

const styles = StyleSheet.create({
  chip: {
    height: 28,
    minWidth: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 9,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.dashboardBg,
    backgroundColor: colors.dashboardBg,
  },
  own: { borderColor: colors.lightBlue, backgroundColor: colors.accentTint },
  // A narrow screen has no room for all kinds in a line.
  pill: { height: 'auto', maxWidth: '100%', flexWrap: 'wrap', gap: 0, paddingLeft: 0, paddingRight: 10 },
  part: { width: FINGER, height: 26, alignItems: 'center', justifyContent: 'center' },
  ring: { padding: 4, borderWidth: 1, borderColor: 'transparent', borderRadius: 13 },
  pressed: { opacity: 0.5 },
  icon: { width: 16, height: 16 },
  count: { fontSize: 13, lineHeight: LINE, color: colors.dark },
});
