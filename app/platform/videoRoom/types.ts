import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Participant {
  /** The user's id as a text. */
  identity: string;
  sid: string;
}

/** What somebody else sends. */
export interface Track {
  kind: 'audio' | 'video';
  participantSid: string;
  trackSid: string;
}

export interface VideoRoomHandle {
  flipCamera(): void;
  /** Both answer whether it is sent now. */
  setAudio(isOn: boolean): Promise<boolean>;
  setVideo(isOn: boolean): Promise<boolean>;
}

/** The room is entered when it is drawn, and left when it is not any more. Nothing is told after that. */
export interface VideoRoomProps {
  room: string;
  /** Lets one user in. */
  token: string;
  onConnect: (room: { roomSid: string; roomName: string; participants: Participant[] }) => void;
  onFail: () => void;
  onDisconnect: () => void;
  onEnter: (participant: Participant) => void;
  onLeave: (participant: Participant) => void;
  /** A track was added or switched on. */
  onTrackOn: (track: Track) => void;
  /** A track was removed or switched off. */
  onTrackOff: (track: Track) => void;
  ref?: Ref<VideoRoomHandle>;
}

export interface OwnVideoProps {
  style?: StyleProp<ViewStyle>;
}
export interface RemoteVideoProps extends OwnVideoProps {
  track: Track;
}
