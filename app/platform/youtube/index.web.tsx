import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { locate } from '../http';
import { buildPage, YOUTUBE } from './page';
import type { YouTubeEvent, YouTubeProps } from './types';
import { usePlayer } from './usePlayer';

/** The player stands in a frame that cannot reach the app. */
export function YouTube(props: YouTubeProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const tell = usePlayer(props, (name, seconds) => frame.current?.contentWindow?.postMessage({ name, seconds }, '*'));
  const onMessage = useEffectEvent(({ source, data }: MessageEvent<YouTubeEvent>) => {
    if (source === frame.current?.contentWindow) tell(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<YouTubeEvent>) => onMessage(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);
  return (
    <View style={props.style}>
      <iframe
        ref={frame}
        title="YouTube video"
        srcDoc={buildPage(props.videoId, locate(YOUTUBE))}
        sandbox="allow-scripts"
        allow="autoplay; fullscreen"
        style={{ flex: 1, width: '100%', border: 0 }}
      />
    </View>
  );
}
