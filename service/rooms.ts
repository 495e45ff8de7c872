import { randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import type { Data } from './data';
import { readFrame } from './live';

export const ROOM_PATH = '/service/room';

interface Member {
  sid: string;
  /** The user's id as a text. */
  identity: string;
  room: string;
  socket: WebSocket;
}

/**
 * The browser's video rooms. Those who are in one learn of each other here, and pass on what their browsers need to
 * connect: `{ to, ...anything }` reaches the member `to` as `{ from, ...anything }`, and everybody else without `to`.
 */
export function createRooms({ rooms }: Pick<Data, 'rooms'>) {
  const members = new Set<Member>();
  const server = new WebSocketServer({ noServer: true });
  const othersOf = (member: Member) => [...members].filter((one) => one !== member && one.room === member.room);
  const describe = ({ sid, identity }: Member) => ({ sid, identity });
  const tell = (receivers: Member[], message: object) =>
    receivers.forEach(({ socket }) => socket.send(JSON.stringify(message)));

  return {
    connect(request: IncomingMessage, stream: Duplex, head: Buffer, token: string) {
      const pass = rooms.read(token);
      if (!pass) {
        stream.end('HTTP/1.1 401 Unauthorized\r\nconnection: close\r\n\r\n');
        return;
      }
      server.handleUpgrade(request, stream, head, (socket) => {
        const member: Member = { sid: `PA${randomUUID()}`, identity: String(pass.userID), room: pass.room, socket };
        members.add(member);
        tell([member], { type: 'entered', roomSid: `RM-${pass.room}`, participants: othersOf(member).map(describe) });
        tell(othersOf(member), { type: 'in', participant: describe(member) });
        socket.on('close', () => {
          members.delete(member);
          tell(othersOf(member), { type: 'out', participant: describe(member) });
        });
        socket.on('error', () => socket.terminate());
        socket.on('message', (frame: Buffer) => {
          const { to, ...message } = readFrame(frame);
          const receivers = othersOf(member).filter(({ sid }) => to === undefined || sid === to);
          tell(receivers, { ...message, from: member.sid });
        });
      });
    },
    close() {
      for (const { socket } of members) socket.terminate();
      server.close();
    },
  };
}
