import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { CastButtonProps, VideoProps } from './types';

/** What the video on the screen was given, whose events tests call, and where it was told to go. */
export const screen = { video: null as VideoProps | null, sought: [] as number[] };

export function Video(props: VideoProps) {
  useEffect(() => {
    screen.video = props;
  });
  useImperativeHandle(props.ref, () => ({
    seek: (seconds) => void screen.sought.push(seconds),
    presentFullScreen: () => undefined,
  }));
  return <View accessibilityLabel={props.uri} style={props.style} />;
}

export const CastButton = ({ style }: CastButtonProps) => <View accessibilityLabel="AirPlay" style={style} />;
