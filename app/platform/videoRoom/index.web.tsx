import { useEffect, useEffectEvent, useImperativeHandle, useRef, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { enterRoom, findStream, onStreams, OWN } from './connection.web';
import type { OwnVideoProps, RemoteVideoProps, VideoRoomProps } from './types';

/** A room of our own. It has nothing to show by itself. */
export function VideoRoom(props: VideoRoomProps) {
  const { room, token, ref } = props;
  const connection = useRef<ReturnType<typeof enterRoom>>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const enter = useEffectEvent(() => enterRoom({ room, token }, () => latest.current));
  useEffect(() => {
    const entered = enter();
    connection.current = entered;
    return () => entered.leave();
  }, [room, token]);
  useImperativeHandle(ref, () => ({
    flipCamera: () => void connection.current?.flipCamera(),
    setAudio: async (isOn) => (await connection.current?.setAudio(isOn)) ?? !isOn,
    setVideo: async (isOn) => (await connection.current?.setVideo(isOn)) ?? !isOn,
  }));
  return null;
}

function StreamView({ sid, isMuted, style }: OwnVideoProps & { sid: string; isMuted: boolean }) {
  const stream = useSyncExternalStore(onStreams, () => findStream(sid));
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (video.current) video.current.srcObject = stream;
  }, [stream]);
  return (
    <View style={style}>
      <video
        ref={video}
        autoPlay
        playsInline
        muted={isMuted}
        style={{ width: '100%', height: '100%', objectFit: 'contain' }}
      />
    </View>
  );
}

/** What the own camera sees. */
export const OwnVideo = ({ style }: OwnVideoProps) => <StreamView isMuted sid={OWN} style={style} />;
export const RemoteVideo = ({ track, style }: RemoteVideoProps) => (
  <StreamView isMuted={false} sid={track.participantSid} style={style} />
);
