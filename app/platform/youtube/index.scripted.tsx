import { useEffect } from 'react';
import { View } from 'react-native';
import type { YouTubeProps } from './types';

/** What the player on the screen was given, whose events tests call. */
export const shown = { player: null as YouTubeProps | null };

export function YouTube(props: YouTubeProps) {
  useEffect(() => {
    shown.player = props;
    return () => {
      shown.player = null;
    };
  });
  return <View accessibilityLabel={`YouTube ${props.videoId}`} style={props.style} />;
}
