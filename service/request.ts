import type { IncomingMessage } from 'node:http';
import { Refusal, type Body } from './fields';

const LARGEST_BODY = 200_000_000;

export interface UploadedFile {
  name: string;
  type: string;
  content: Buffer;
}

type Part = string | { name: string; type: string; arrayBuffer(): Promise<ArrayBuffer> };

async function readBytes(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size > LARGEST_BODY) throw new Refusal(413, 'The request is too large');
    parts.push(part);
  }
  return Buffer.concat(parts);
}

function toRecord(text: string): Body {
  try {
    const body: unknown = text ? JSON.parse(text) : {};
    if (typeof body === 'object' && body !== null && !Array.isArray(body)) return body as Body;
  } catch {
    // Refused below.
  }
  throw new Refusal(400, 'The request must be a JSON record');
}

/** The record that a request sends, together with its query, and the files that come with it. */
export async function readRequest(
  request: IncomingMessage,
  query: URLSearchParams,
): Promise<{ body: Body; files: UploadedFile[] }> {
  const type = request.headers['content-type'] ?? '';
  const fromQuery: Body = Object.fromEntries(query);
  const bytes = await readBytes(request);

  if (type.startsWith('multipart/form-data')) {
    const answer = new Response(new Uint8Array(bytes), { headers: { 'content-type': type } });
    const parts = await answer.formData().catch(() => {
      throw new Refusal(400, 'The parts of the upload cannot be read');
    });
    const files: UploadedFile[] = [];
    let data = '';
    for (const [name, part] of parts as unknown as Iterable<[string, Part]>)
      if (typeof part !== 'string')
        files.push({ name: part.name, type: part.type, content: Buffer.from(await part.arrayBuffer()) });
      else if (name === 'data') data = part;
    return { body: { ...fromQuery, ...toRecord(data) }, files };
  }
  if (/^(image|video)\//.test(type)) return { body: fromQuery, files: [{ name: '', type, content: bytes }] };
  return { body: { ...fromQuery, ...toRecord(String(bytes)) }, files: [] };
}
