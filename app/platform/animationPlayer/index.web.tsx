import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import type { AnimationDocument, AnimationPlayerProps } from './types';

async function load(source: AnimationDocument, container: Element): Promise<AnimationItem> {
  const { default: player } = await import('lottie-web/build/player/lottie_light');
  // It writes into the document that it plays.
  return player.loadAnimation({ container, animationData: structuredClone(source), autoplay: false });
}

export function AnimationPlayer({ source, segment, loop = true, onEnd, style }: AnimationPlayerProps) {
  const box = useRef<HTMLDivElement>(null);
  const [item, setItem] = useState<AnimationItem>();
  const [first, last] = segment ?? [source.ip, source.op - 1];
  const onComplete = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    const container = box.current;
    if (!container) return;
    const loading = load(source, container);
    let isGone = false;
    void loading.then((loaded) => {
      if (isGone) return;
      loaded.addEventListener('complete', () => onComplete());
      setItem(loaded);
    });
    return () => {
      isGone = true;
      void loading.then((loaded) => loaded.destroy());
    };
  }, [source]);
  useEffect(() => {
    if (!item) return;
    item.setLoop(loop);
    // It stops one frame before the end that it is given.
    item.playSegments([first, last + 1], true);
  }, [item, first, last, loop]);

  return (
    <View style={style}>
      <div ref={box} aria-hidden style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
