import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { OwnVideoProps, RemoteVideoProps, VideoRoomProps } from './types';

/** The room that is drawn, whose events a test tells, and what the user has switched. */
export const scriptedRoom = { now: null as VideoRoomProps | null, flips: 0, isAudioOn: true, isVideoOn: true };

export function VideoRoom(props: VideoRoomProps) {
  useEffect(() => {
    scriptedRoom.now = props;
    return () => {
      scriptedRoom.now = null;
    };
  });
  useImperativeHandle(props.ref, () => ({
    flipCamera: () => void (scriptedRoom.flips += 1),
    setAudio: (isOn) => Promise.resolve((scriptedRoom.isAudioOn = isOn)),
    setVideo: (isOn) => Promise.resolve((scriptedRoom.isVideoOn = isOn)),
  }));
  return null;
}

export const OwnVideo = ({ style }: OwnVideoProps) => <View accessibilityLabel="Own video" style={style} />;
export const RemoteVideo = ({ track, style }: RemoteVideoProps) => (
  <View accessibilityLabel={`Video ${track.trackSid}`} style={style} />
);
