import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join, normalize } from 'node:path';
import type { Data } from './data';
import { FILES_PATH, MEDIA_FOLDER, MEDIA_PATH, type StoredFile } from './data/files';
import { Refusal } from './fields';
import { readRequest } from './request';
import { typeOf } from './webApp';

/** Sends a file, or the part of it that a player asks for. */
export async function sendFile(request: IncomingMessage, response: ServerResponse, content: StoredFile['content']) {
  // "normalize" on an absolute path leaves no way out of the folder.
  const name = typeof content === 'string' ? normalize(join('/', content.slice(MEDIA_PATH.length))) : '';
  const bytes = typeof content === 'string' ? await readFile(join(MEDIA_FOLDER, name)).catch(() => null) : content;
  if (!bytes) throw new Refusal(404, 'There is no such file');

  const type = name ? typeOf(name) : guessType(bytes);
  const headers = { 'content-type': type, 'accept-ranges': 'bytes', 'cache-control': 'max-age=3600' };
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (first === '') {
    response.writeHead(200, { ...headers, 'content-length': bytes.length }).end(bytes);
    return;
  }
  const end = Math.min(last === '' ? Infinity : Number(last), bytes.length - 1);
  const part = bytes.subarray(Number(first), end + 1);
  if (part.length === 0) response.writeHead(416, { 'content-range': `bytes */${bytes.length}` }).end();
  else
    response
      .writeHead(206, {
        ...headers,
        'content-range': `bytes ${first}-${end}/${bytes.length}`,
        'content-length': part.length,
      })
      .end(part);
}

const guessType = (bytes: Buffer) =>
  bytes[0] === 0xff
    ? 'image/jpeg'
    : bytes[0] === 0x89
      ? 'image/png'
      : bytes.includes('ftyp')
        ? 'video/mp4'
        : bytes.includes('%PDF')
          ? 'application/pdf'
          : 'application/octet-stream';

/** The addresses that answers hand out: files to get, and places that take a video by PUT. */
export async function answerFile(data: Data, path: string, request: IncomingMessage, response: ServerResponse) {
  if (path.startsWith(MEDIA_PATH)) return sendFile(request, response, decodeURIComponent(path));
  const file = data.files.find(Number(path.slice(FILES_PATH.length)));
  if (!file) throw new Refusal(404, 'There is no such file');
  if (request.method !== 'PUT') return sendFile(request, response, file.content);
  const { files } = await readRequest(request, new URLSearchParams());
  file.content = files[0]?.content ?? null;
  response.writeHead(200).end();
}
