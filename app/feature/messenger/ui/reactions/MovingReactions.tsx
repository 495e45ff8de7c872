import { useEffect, useState } from 'react';
import type { ReactionKind } from '../../model';
import { pictureOf } from '../reactionImages';
import { ReactionPictures, type ReactionPicturesProps } from './ReactionPictures';
import { reactionsSequence } from './reactionFrames';

const FRAMES_A_SECOND = 24;

const frameOf = (kind: ReactionKind, frame: number) => {
  const frames = reactionsSequence[pictureOf[kind]];
  return frames[frame % frames.length];
};

/** All reactions in motion, over and over. */
export default function MovingReactions(props: Omit<ReactionPicturesProps, 'find'>) {
  const [frame, setFrame] = useState(1);
  useEffect(() => {
    const timer = setInterval(() => setFrame((last) => last + 1), 1000 / FRAMES_A_SECOND);
    return () => clearInterval(timer);
  }, []);
  return <ReactionPictures {...props} find={(kind) => frameOf(kind, frame)} />;
}
