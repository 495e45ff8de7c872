import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { Pressable } from '@/platform/pressable';
import type { ReactionKind } from '../../model';

/** In the order in which they are offered. */
const OFFERED: readonly ReactionKind[] = ['cheer', 'highFive', 'confetti', 'taunts', 'thumbsUp', 'thumbsDown'];

export interface ReactionPicturesProps {
  find: (kind: ReactionKind) => ImageSourcePropType | undefined;
  onReactionPress: (kind: ReactionKind) => void;
}

export const ReactionPictures = ({ find, onReactionPress }: ReactionPicturesProps) =>
  OFFERED.map((kind) => (
    <Pressable
      key={kind}
      role="button"
      accessibilityLabel={kind}
      onPress={() => onReactionPress(kind)}
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
    >
      <Image source={find(kind)} fadeDuration={0} style={styles.picture} />
    </Pressable>
  ));

const styles = StyleSheet.create({
  touch: { padding: 4 },
  pressed: { opacity: 0.5 },
  picture: { width: 36, height: 36 },
});
