import LottieView, { type LottieViewProps } from 'lottie-react-native';
import { useEffect, useRef, type ComponentRef } from 'react';
import type { AnimationPlayerProps } from './types';

export function AnimationPlayer({ source, segment, loop = true, onEnd, style }: AnimationPlayerProps) {
  const player = useRef<ComponentRef<typeof LottieView>>(null);
  const [first, last] = segment ?? [source.ip, source.op - 1];
  useEffect(() => player.current?.play(first, last), [first, last, source]);
  return (
    <LottieView
      ref={player}
      source={source as LottieViewProps['source']}
      loop={loop}
      autoPlay={false}
      onAnimationFinish={(isCancelled) => {
        if (!isCancelled) onEnd?.();
      }}
      style={style}
    />
  );
}
