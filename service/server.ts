import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { answerOperation, refuse } from './api';
import { createControls } from './controls';
import { createData } from './data';
import { FILES_PATH, MEDIA_PATH } from './data/files';
import { answerFile } from './files';
import { createLive } from './live';
import { answerPage } from './pages';
import { createRooms, ROOM_PATH } from './rooms';
import { answerSite, SITE_PATH } from './site';
import { createSteering } from './steering';
import { fromFolder, fromServer } from './webApp';
import { answerYouTube, YOUTUBE_PATH } from './youtube';

export interface ServiceOptions {
  /** The folder of the app's browser version, or the address of its development server. */
  app?: string;
  /** The time at which the service believes to start; its data reach up to this day. */
  now?: Date;
  /** The sample accounts are as large as real ones grow. */
  isLarge?: boolean;
}

/** "/api.NAME.com/v03/AREA/OPERATION": apps keep the address of the real service behind this one's. */
const API_PATH = /^\/*(?:[\w-]+(?:\.[\w-]+)+\/+)?(v\d\d)\/+(.+?)\/*$/;

/** Names of this computer; an Android emulator calls it by its number. */
const OWN_HOST = /^(localhost|127\.0\.0\.1|\[::1\]|10\.0\.2\.2)(:\d+)?$/;

/** Pages of other sites, open in the same browser, must not steer the service or read the app's source. */
function isForeign({ headers: { host = '', origin } }: IncomingMessage): boolean {
  return !OWN_HOST.test(host) || (origin !== undefined && origin !== `http://${host}`);
}

/** Also for YouTube's player, whose frame has no origin: there is nothing to steer, and no source. */
const isForAll = (path: string) => path === YOUTUBE_PATH || path.startsWith(MEDIA_PATH);

/** A service of its own, in memory: the business's API, its live channel and files, and the app in a browser. */
export function createService({ app = 'dist-web', now, isLarge }: ServiceOptions = {}) {
  const live = createLive();
  const data = createData(live.tell, now, isLarge);
  const rooms = createRooms(data);
  const steering = createSteering(data, live);
  const answerControls = createControls(data, steering, live);
  const webApp = app.startsWith('http') ? fromServer(app) : fromFolder(app);

  const respond = async (request: IncomingMessage, response: ServerResponse) => {
    const [path = '', search = ''] = (request.url ?? '').split('?');
    const query = new URLSearchParams(search);
    const [, version, operation] = API_PATH.exec(path) ?? [];
    if (isForeign(request) && !isForAll(path)) response.writeHead(403).end();
    else if (version && operation)
      await (version === 'v01' ? answerPage : answerOperation)(data, steering, operation, query, request, response);
    else if (path.startsWith(MEDIA_PATH) || path.startsWith(FILES_PATH))
      await answerFile(data, path, request, response);
    else if (/^\/service(\/|$)/.test(path)) await answerControls(path, query, request, response);
    else if (path === YOUTUBE_PATH) answerYouTube(request.headers.host ?? '', response);
    else if (SITE_PATH.test(path)) answerSite(path.replace(SITE_PATH, '$1'), response);
    else await webApp.respond(request, response, decodeURIComponent(path));
  };

  const server = createServer((request, response) => {
    respond(request, response).catch((error: unknown) => refuse(response, error));
  });
  server.on('upgrade', (request, stream, head) => {
    const [path = '', search] = (request.url ?? '').split('?');
    if (isForeign(request)) stream.end('HTTP/1.1 403 Forbidden\r\nconnection: close\r\n\r\n');
    else if (/\/WebSocket\/GetConnection$/i.test(path))
      live.connect(data, request, stream, head, new URLSearchParams(search).get('accessToken') ?? '');
    else if (path === ROOM_PATH) rooms.connect(request, stream, head, new URLSearchParams(search).get('token') ?? '');
    else webApp.upgrade(request, stream, head);
  });

  return {
    server,
    data,
    ...steering,
    /** Sends a live event to the open apps: everybody's, or only those of these users. */
    tell: live.tell,
    /** Gives the address. Without a port it takes a free one. */
    async listen(port = 0): Promise<string> {
      server.listen(port, '127.0.0.1');
      await once(server, 'listening');
      return `http://localhost:${(server.address() as AddressInfo).port}`;
    },
    close(): void {
      live.close();
      rooms.close();
      server.close();
      server.closeAllConnections();
    },
  };
}
export type Service = ReturnType<typeof createService>;
