import { Image, StyleSheet, View } from 'react-native';
import { os } from '@/platform/os';
import { Pressable } from '@/platform/pressable';
import { lazyView } from '@/ui/components/lazyView';
import { reactionNames } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import type { ReactionKind } from '../../model';
import { pictureOf, reactionIcons } from '../reactionImages';

/** In the order in which they are offered. */
const OFFERED: readonly ReactionKind[] = ['cheer', 'highFive', 'confetti', 'taunts', 'thumbsUp', 'thumbsDown'];

const StillReaction = ({ kind }: { kind: ReactionKind }) => (
  <Image source={reactionIcons[pictureOf[kind]]} style={styles.picture} />
);
/** Its hundreds of pictures are only needed here. */
const MovingReaction = lazyView(() => import('./MovingReaction'));
const Picture = os === 'ios' ? MovingReaction : StillReaction;

interface Props {
  onReactionPress: (kind: ReactionKind) => void;
}

/** Floats over its message, and offers all reactions. They move on iPhones. */
export const ReactionPicker = ({ onReactionPress }: Props) => (
  <View role="menu" style={styles.pill}>
    {OFFERED.map((kind) => (
      <Pressable
        key={kind}
        role="menuitem"
        accessibilityLabel={reactionNames[kind]}
        onPress={() => onReactionPress(kind)}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      >
        <Picture kind={kind} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  touch: { width: 44, height: 44, padding: 4 },
  pressed: { opacity: 0.5 },
  picture: { width: 36, height: 36 },
  pill: {
    position: 'absolute',
    right: 16,
    bottom: 35,
    minWidth: 282,
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 27,
    borderColor: colors.lightGrayBorder,
    backgroundColor: colors.white,
    elevation: 6,
    shadowColor: colors.black,
    shadowOffset: { width: 0, height: 6 },
    shadowRadius: 16,
    shadowOpacity: 0.24,
  },
});
