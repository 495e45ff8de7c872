import { PictureSequence } from '@/platform/pictureSequence';
import type { ReactionKind } from '../../model';
import { pictureOf } from '../reactionImages';
import { reactionsSequence } from './reactionFrames';

export default function MovingReaction({ kind }: { kind: ReactionKind }) {
  return (
    <PictureSequence
      frames={reactionsSequence[pictureOf[kind]]}
      framesPerSecond={24}
      startFrame={1}
      style={{ width: 36, height: 36 }}
    />
  );
}
