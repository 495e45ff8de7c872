import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import type { PictureSequenceProps } from './types';

/** Plays pictures one after the other, over and over. */
export function PictureSequence({ frames, framesPerSecond, startFrame = 0, style }: PictureSequenceProps) {
  const [frame, setFrame] = useState(startFrame);
  useEffect(() => {
    const timer = setInterval(() => setFrame((last) => last + 1), 1000 / framesPerSecond);
    return () => clearInterval(timer);
  }, [framesPerSecond]);
  return <Image source={frames[frame % frames.length]} fadeDuration={0} style={style} />;
}
