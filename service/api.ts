import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import type { Data } from './data';
import { Refusal, type Body } from './fields';
import { operations } from './operations';
import { signInOperations } from './operations/signIn';
import type { Steering } from './steering';

const LARGEST_BODY = 200_000_000;

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size > LARGEST_BODY) throw new Refusal(413, 'The request is too large');
    parts.push(part);
  }
  return Buffer.concat(parts);
}

async function readRecord(request: IncomingMessage): Promise<Body> {
  const text = String(await readBody(request));
  try {
    const body: unknown = text ? JSON.parse(text) : {};
    if (typeof body === 'object' && body !== null && !Array.isArray(body)) return body as Body;
  } catch {
    // Refused below.
  }
  throw new Refusal(400, 'The request must be a JSON record');
}

/** Files are handed out by their path; apps need the whole address, under which they reached the service. */
const PATH = /^\/service\/(media|files)\//;
export function toJSON(body: unknown, { headers }: IncomingMessage) {
  return JSON.stringify(body, (_name, value: unknown) =>
    typeof value === 'string' && PATH.test(value) ? `http://${headers.host}${value}` : value,
  );
}

/** Answers one operation, such as "message/reply". */
export async function answerOperation(
  data: Data,
  steering: Steering,
  operation: string,
  query: URLSearchParams,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const headers = request.headers as Record<string, string>;
  const token = headers.authorization?.split(' ').at(-1) ?? '';
  const user = data.account(data.sessions.userOf(token) ?? 0);
  let body: Body = {};

  const findAnswer = async () => {
    body = await readRecord(request);
    const { delay = 0, status, message = '', code = status } = steering.disturbanceOf(operation) ?? {};
    if (delay > 0) await wait(delay);
    if (status !== undefined) throw new Refusal(status, message, code);

    const open = signInOperations[operation];
    if (open) return open({ data, body, header: (name) => headers[name] });
    const found = operations[operation];
    if (!found) {
      steering.unknownOperations.add(operation);
      throw new Refusal(404, `There is no operation "${operation}"`);
    }
    if (!user) throw new Refusal(401, 'The access token is unknown or has expired');
    return found({ data, body, user });
  };

  const [status, answer] = await findAnswer().then(
    (found) => [200, found ?? {}] as const,
    (error: unknown) => {
      if (error instanceof Refusal) return [error.status, { code: error.code, message: error.message }] as const;
      console.error(`"${operation}" failed:`, error);
      return [500, { code: 500, message: String(error) }] as const;
    },
  );
  steering.record({
    time: data.clock.now().format('HH:mm:ss.SSS'),
    operation,
    method: request.method ?? '',
    userID: user?.id ?? null,
    query: Object.fromEntries(query),
    headers,
    body,
    status,
  });
  response.writeHead(status, { 'content-type': 'application/json' }).end(toJSON(answer, request));
}
