import { StyleSheet, View } from 'react-native';
import { os } from '@/platform/os';
import { lazyView } from '@/ui/components/lazyView';
import { colors } from '@/ui/theme/colors';
import type { ReactionKind } from '../../model';
import { pictureOf, reactionIcons } from '../reactionImages';
import { ReactionPictures } from './ReactionPictures';

/** Hundreds of pictures, which only an open picker needs. */
const MovingReactions = lazyView(() => import('./MovingReactions'));

interface Props {
  onReactionPress: (kind: ReactionKind) => void;
}

/** Floats over its message, and offers all reactions. They move on iPhones. */
export const ReactionPicker = ({ onReactionPress }: Props) => (
  <View role="menu" style={styles.pill}>
    {os === 'ios' ? (
      <MovingReactions onReactionPress={onReactionPress} />
    ) : (
      <ReactionPictures find={(kind) => reactionIcons[pictureOf[kind]]} onReactionPress={onReactionPress} />
    )}
  </View>
);

const styles = StyleSheet.create({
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
