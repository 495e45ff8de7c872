import { readFile } from 'node:fs/promises';
import { request as startRequest, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect } from 'node:net';
import { extname, join, normalize } from 'node:path';
import type { Duplex } from 'node:stream';

export const FILE_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wav': 'audio/wav',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.ts': 'video/mp2t',
  '.pdf': 'application/pdf',
  '.wasm': 'application/wasm',
};
export const typeOf = (name: string) => FILE_TYPES[extname(name).toLowerCase()] ?? 'application/octet-stream';

/** Serves everything that is not the service's own. */
export interface WebApp {
  respond(request: IncomingMessage, response: ServerResponse, path: string): Promise<void>;
  upgrade(request: IncomingMessage, stream: Duplex, head: Buffer): void;
}

/** Once asked, browsers tell with each picture how sharp their screen is. Only some do. */
const ASKING = { 'accept-ch': 'Sec-CH-DPR' };

/** The app's pictures lie in three sizes. Phones choose by themselves; the browser version only knows the smallest. */
function toSharpest(path: string, { headers }: IncomingMessage): string {
  const scale = Math.min(Math.ceil(Number(headers['sec-ch-dpr'] ?? 1)), 3);
  return scale > 1 ? path.replace(/\.png$/, `@${scale}x.png`) : path;
}

/** The browser version, built into a folder. Paths of the app's own links get its start page. */
export const fromFolder = (folder: string): WebApp => ({
  async respond(request, response, path) {
    const name = extname(path) ? normalize(join('/', path)) : 'index.html';
    const read = (file: string) => readFile(join(folder, file)).catch(() => null);
    const content = (await read(toSharpest(name, request))) ?? (await read(name));
    response.writeHead(content ? 200 : 404, { ...ASKING, 'content-type': content ? typeOf(name) : 'text/plain' });
    response.end(content ?? `There is no ${name} in ${folder}.`);
  },
  upgrade: (_request, stream) => stream.end('HTTP/1.1 404 Not Found\r\nconnection: close\r\n\r\n'),
});

/** The app from its development server at this address, live reload included. */
export function fromServer(address: string): WebApp {
  const { hostname, port, host, origin } = new URL(address);
  const headersOf = (request: IncomingMessage) => ({
    ...request.headers,
    host,
    ...(request.headers.origin && { origin }),
  });
  return {
    respond: (request, response) =>
      new Promise((resolve) => {
        const { method, url = '' } = request;
        const path = toSharpest(url, request);
        const forwarded = startRequest({ hostname, port, method, path, headers: headersOf(request) }, (answer) => {
          response.writeHead(answer.statusCode ?? 502, { ...answer.headers, ...ASKING });
          answer.pipe(response).on('close', resolve);
        });
        forwarded.on('error', () => {
          if (!response.headersSent) response.writeHead(502, { 'content-type': 'text/plain' });
          response.end(`The development server does not answer at ${address}.`);
          resolve();
        });
        response.on('close', () => forwarded.destroy());
        request.pipe(forwarded);
      }),
    upgrade(request, stream, head) {
      const target = connect(Number(port || 80), hostname, () => {
        const headers = Object.entries(headersOf(request)).map(([name, value]) => `${name}: ${String(value)}\r\n`);
        target.write(`GET ${request.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
        target.write(head);
        target.pipe(stream).pipe(target);
      });
      target.on('error', () => stream.destroy());
      stream.on('error', () => target.destroy());
    },
  };
}
