import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  TwilioVideo,
  TwilioVideoLocalView,
  TwilioVideoParticipantView,
  type TrackEventCb,
} from 'react-native-twilio-video-webrtc';
import { playing } from '../audio/playing';
import type { OwnVideoProps, RemoteVideoProps, Track, VideoRoomProps } from './types';

const toTrack =
  (kind: Track['kind'], tell: (track: Track) => void): TrackEventCb =>
  ({ participant, track }) =>
    tell({ kind, participantSid: participant.sid, trackSid: track.trackSid });

/** A room of the hosted service. It has nothing to show by itself. */
export function VideoRoom({ room, token, ref, ...events }: VideoRoomProps) {
  const video = useRef<TwilioVideo>(null);
  useLayoutEffect(() => {
    const connection = video.current;
    playing.add(video);
    connection?.connect({
      roomName: room,
      accessToken: token,
      enableAudio: true,
      enableVideo: true,
      // In their place iPhones would be handed null, which they take for a mistake.
      encodingParameters: {},
    });
    return () => {
      playing.delete(video);
      // While the view is still there: without it the command would be lost.
      connection?.disconnect();
    };
  }, [room, token]);
  useImperativeHandle(ref, () => ({
    flipCamera: () => video.current?.flipCamera(),
    setAudio: async (isOn) => (await video.current?.setLocalAudioEnabled(isOn)) ?? !isOn,
    setVideo: async (isOn) => (await video.current?.setLocalVideoEnabled(isOn)) ?? !isOn,
  }));
  const { onTrackOn, onTrackOff } = events;
  return (
    <TwilioVideo
      ref={video}
      onRoomDidConnect={events.onConnect}
      onRoomDidFailToConnect={events.onFail}
      onRoomDidDisconnect={events.onDisconnect}
      onRoomParticipantDidConnect={({ participant }) => events.onEnter(participant)}
      onRoomParticipantDidDisconnect={({ participant }) => events.onLeave(participant)}
      onParticipantAddedVideoTrack={toTrack('video', onTrackOn)}
      onParticipantEnabledVideoTrack={toTrack('video', onTrackOn)}
      onParticipantRemovedVideoTrack={toTrack('video', onTrackOff)}
      onParticipantDisabledVideoTrack={toTrack('video', onTrackOff)}
      onParticipantAddedAudioTrack={toTrack('audio', onTrackOn)}
      onParticipantEnabledAudioTrack={toTrack('audio', onTrackOn)}
      onParticipantRemovedAudioTrack={toTrack('audio', onTrackOff)}
      onParticipantDisabledAudioTrack={toTrack('audio', onTrackOff)}
    />
  );
}

/** What the own camera sees. */
export const OwnVideo = ({ style }: OwnVideoProps) => (
  <TwilioVideoLocalView enabled applyZOrder scaleType="fit" style={style} />
);

export const RemoteVideo = ({ track: { participantSid, trackSid }, style }: RemoteVideoProps) => (
  <TwilioVideoParticipantView
    trackIdentifier={{ participantSid, videoTrackSid: trackSid }}
    scaleType="fit"
    style={style}
  />
);
