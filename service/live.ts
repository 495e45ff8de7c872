import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import type { Data, Tell } from './data';

/** No frame of the protocol: the other side gives the connection up with an error. */
const BROKEN_FRAME = Buffer.from([0xff, 0x00]);

/** The live channel to the open apps. */
export function createLive() {
  const connections = new Set<{ userID: number; socket: WebSocket; stream: Duplex }>();
  const server = new WebSocketServer({ noServer: true });
  const live = {
    /** False: new connections are refused. */
    open: true,
    connections,
    tell: ((event, userIDs) => {
      const text = JSON.stringify(event);
      for (const { userID, socket } of connections) if (userIDs?.includes(userID) ?? true) socket.send(text);
    }) satisfies Tell,

    connect(data: Data, request: IncomingMessage, stream: Duplex, head: Buffer, accessToken: string) {
      const user = data.account(data.sessions.userOf(accessToken) ?? 0);
      if (!user || !live.open) {
        stream.end(`HTTP/1.1 ${user ? '503 Service Unavailable' : '401 Unauthorized'}\r\nconnection: close\r\n\r\n`);
        return;
      }
      server.handleUpgrade(request, stream, head, (socket) => {
        const connection = { userID: user.id, socket, stream };
        connections.add(connection);
        socket.on('close', () => connections.delete(connection));
        socket.on('error', () => socket.terminate());
        socket.on('message', (frame: Buffer) => {
          const { type, threadID } = readFrame(frame);
          const thread = data.messages.thread(Number(threadID));
          const { firstName } = user.profile;
          if (type === 'msg.typing' && thread?.members.includes(user.id))
            live.tell({ type, threadID: thread.threadID, user: { id: user.id, firstName } }, thread.members);
        });
      });
    },

    /** Breaks every connection, so that the apps see an error. */
    breakConnections() {
      for (const { socket, stream } of connections) {
        stream.write(BROKEN_FRAME);
        setTimeout(() => socket.terminate(), 50).unref();
      }
    },
    close() {
      for (const { socket } of connections) socket.terminate();
      server.close();
    },
  };
  return live;
}
export type Live = ReturnType<typeof createLive>;

/** Empty frames keep the connection alive; what is no JSON record is ignored like them. */
export function readFrame(frame: Buffer): Record<string, unknown> {
  try {
    return Object(JSON.parse(String(frame)));
  } catch {
    return {};
  }
}
