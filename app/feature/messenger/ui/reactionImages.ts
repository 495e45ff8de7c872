import { imageTable } from '@/ui/media/imageTable';
import type { ReactionKind } from '../model';

/** Pictures of the reactions, larger than those of the bar. */
export const reactionIcons = imageTable({
  cheer: require('./images/reactions/cheer.png'),
  highFive: require('./images/reactions/highFive.png'),
  confetti: require('./images/reactions/confetti.png'),
  taunt: require('./images/reactions/taunt.png'),
  thumbUp: require('./images/reactions/thumbUp.png'),
  thumbDown: require('./images/reactions/thumbDown.png'),
});

/** Small ones for the bar under a message, by the kind that a reaction is stored with. */
export const miniReactionImages = imageTable({
  cheer: require('./images/miniReactions/cheer.png'),
  highFive: require('./images/miniReactions/highFive.png'),
  taunts: require('./images/miniReactions/taunts.png'),
  confetti: require('./images/miniReactions/confetti.png'),
  thumbsUp: require('./images/miniReactions/thumbsUp.png'),
  thumbsDown: require('./images/miniReactions/thumbsDown.png'),
});

/** By the kind that a reaction is stored with. */
export const pictureOf: Record<ReactionKind, keyof typeof reactionIcons> = {
  cheer: 'cheer',
  highFive: 'highFive',
  taunts: 'taunt',
  confetti: 'confetti',
  thumbsUp: 'thumbUp',
  thumbsDown: 'thumbDown',
};
