import { useState } from 'react';
import type { Participant, Track, VideoRoomProps } from '@/platform/videoRoom/types';
import type { CallRecord } from '../../videoCall/model';

type RoomEvents = Pick<VideoRoomProps, 'onConnect' | 'onEnter' | 'onLeave' | 'onTrackOn' | 'onTrackOff'>;

/** Who is in the room, and what they send. */
export function useRoom(userID: number) {
  const [record, setRecord] = useState<CallRecord>({});
  const [participants, setParticipants] = useState<Participant[]>([]);
  const [tracks, setTracks] = useState<Track[]>([]);
  const events: RoomEvents = {
    onConnect: ({ roomSid, roomName, participants: present }) => {
      setRecord({ roomSid, roomName });
      setParticipants(present);
    },
    onEnter: (participant) => setParticipants((present) => [...present, participant]),
    onLeave: ({ sid }) => {
      // Who comes back after a lost connection may be there again before the old one is gone.
      setParticipants((present) => present.filter((one) => one.sid !== sid));
      setTracks((sent) => sent.filter((one) => one.participantSid !== sid));
    },
    onTrackOn: (track) => setTracks((sent) => [...sent.filter(({ trackSid }) => trackSid !== track.trackSid), track]),
    onTrackOff: ({ trackSid }) => setTracks((sent) => sent.filter((one) => one.trackSid !== trackSid)),
  };
  return {
    record,
    events,
    /** Somebody else is there. */
    hasPartner: participants.some(({ identity }) => identity !== String(userID)),
    video: tracks.find(({ kind }) => kind === 'video'),
    hasAudio: tracks.some(({ kind }) => kind === 'audio'),
  };
}
