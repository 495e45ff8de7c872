import { openCamera } from '../camera/openCamera.web';
import type { Participant, Track, VideoRoomProps } from './types';

type Kind = Track['kind'];
type Message =
  | { type: 'entered'; roomSid: string; participants: Participant[] }
  | { type: 'in' | 'out'; participant: Participant }
  /** What one browser tells another so that they can connect, and what it does not send at the moment. */
  | { type: 'description'; from: string; description: RTCSessionDescriptionInit; off: Kind[] }
  | { type: 'candidate'; from: string; candidate: RTCIceCandidateInit | null }
  | { type: 'switch'; from: string; kind: Kind; isOn: boolean };

/** The pictures and sounds of the room that is open, for the views that show them. */
const streams = new Map<string, MediaStream>();
const listeners = new Set<() => void>();
export const OWN = 'own';
export const findStream = (sid: string) => streams.get(sid) ?? null;
export function onStreams(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
function setStream(sid: string, stream: MediaStream | null) {
  if (stream) streams.set(sid, stream);
  else streams.delete(sid);
  listeners.forEach((listener) => listener());
}

/** Two tabs talk to each other directly. The local service lets them find each other. */
export function enterRoom({ room, token }: Pick<VideoRoomProps, 'room' | 'token'>, tell: () => VideoRoomProps) {
  const peers = new Map<string, RTCPeerConnection>();
  const off = new Set<Kind>();
  let isOver = false;
  let isFront = true;
  let isEntered = false;
  const toTrack = (participantSid: string, kind: Kind): Track => ({
    kind,
    participantSid,
    trackSid: `${participantSid}-${kind}`,
  });

  const own = openCamera(isFront, true);
  void own.then((stream) => (isOver ? stop(stream) : setStream(OWN, stream)));
  const socket = new WebSocket(`${location.origin.replace(/^http/, 'ws')}/service/room?token=${token}`);
  const send = (message: object) => socket.readyState === WebSocket.OPEN && socket.send(JSON.stringify(message));

  async function connectTo(sid: string): Promise<RTCPeerConnection> {
    const known = peers.get(sid);
    if (known) return known;
    const peer = new RTCPeerConnection();
    peers.set(sid, peer);
    peer.onicecandidate = ({ candidate }) => send({ type: 'candidate', to: sid, candidate });
    peer.ontrack = ({ streams: [stream] }) => stream && setStream(sid, stream);
    const stream = await own;
    stream.getTracks().forEach((track) => peer.addTrack(track, stream));
    return peer;
  }
  async function describeTo(sid: string, peer: RTCPeerConnection) {
    await peer.setLocalDescription();
    send({ type: 'description', to: sid, description: peer.localDescription, off: [...off] });
  }

  async function answer(message: Message) {
    if (message.type === 'entered') {
      isEntered = true;
      const { roomSid, participants } = message;
      tell().onConnect({ roomSid, roomName: room, participants });
      for (const { sid } of participants) await describeTo(sid, await connectTo(sid));
    } else if (message.type === 'in') tell().onEnter(message.participant);
    else if (message.type === 'out') {
      const { sid } = message.participant;
      peers.get(sid)?.close();
      peers.delete(sid);
      setStream(sid, null);
      tell().onLeave(message.participant);
    } else if (message.type === 'switch') {
      const track = toTrack(message.from, message.kind);
      if (message.isOn) tell().onTrackOn(track);
      else tell().onTrackOff(track);
    } else if (message.type === 'description') {
      const { from, description } = message;
      const peer = await connectTo(from);
      await peer.setRemoteDescription(description);
      if (description.type === 'offer') await describeTo(from, peer);
      for (const kind of ['audio', 'video'] as const)
        if (!message.off.includes(kind)) tell().onTrackOn(toTrack(from, kind));
    } else if (message.type === 'candidate')
      await peers.get(message.from)?.addIceCandidate(message.candidate ?? undefined);
  }

  // One after the other: a candidate is of no use before its description.
  let last = Promise.resolve();
  socket.onmessage = ({ data }) => {
    last = last.then(() => (isOver ? undefined : answer(JSON.parse(String(data)) as Message))).catch(console.warn);
  };
  socket.onclose = () => {
    if (isOver) return;
    if (isEntered) tell().onDisconnect();
    else tell().onFail();
  };

  const change = (kind: Kind) => async (isOn: boolean) => {
    const stream = await own;
    const tracks = kind === 'audio' ? stream.getAudioTracks() : stream.getVideoTracks();
    tracks.forEach((track) => Object.assign(track, { enabled: isOn }));
    if (isOn) off.delete(kind);
    else off.add(kind);
    send({ type: 'switch', kind, isOn });
    return isOn;
  };
  return {
    setAudio: change('audio'),
    setVideo: change('video'),
    async flipCamera() {
      isFront = !isFront;
      const stream = await own;
      const [next] = (await openCamera(isFront, false)).getVideoTracks();
      if (!next) return;
      if (isOver) return next.stop();
      for (const track of stream.getVideoTracks()) {
        next.enabled = track.enabled;
        track.stop();
        stream.removeTrack(track);
      }
      stream.addTrack(next);
      for (const peer of peers.values())
        for (const sender of peer.getSenders()) if (sender.track?.kind === 'video') await sender.replaceTrack(next);
    },
    leave() {
      isOver = true;
      socket.close();
      peers.forEach((peer, sid) => {
        peer.close();
        setStream(sid, null);
      });
      setStream(OWN, null);
      void own.then(stop);
    },
  };
}

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());
