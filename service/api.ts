import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { findTrespass } from './access';
import { FileAnswer } from './call';
import type { Data } from './data';
import { FILES_PATH, MEDIA_PATH } from './data/files';
import { Refusal, type Body } from './fields';
import { sendFile } from './files';
import { operations } from './operations';
import { openOperations } from './operations/signIn';
import { readRequest } from './request';
import type { Steering } from './steering';
import { readUnits } from './units';

/** Apps need the whole address of a file: the one under which they reached the service. */
const toJSON = (body: unknown, host = '') =>
  JSON.stringify(body, (_name, value: unknown) =>
    typeof value === 'string' && (value.startsWith(MEDIA_PATH) || value.startsWith(FILES_PATH))
      ? `http://${host}${value}`
      : value,
  );

export function refuse(response: ServerResponse, error: unknown) {
  const { status, code, message } =
    error instanceof Refusal ? error : new Refusal(error instanceof URIError ? 400 : 500, String(error));
  if (!response.headersSent) response.writeHead(status, { 'content-type': 'application/json' });
  response.end(JSON.stringify({ code, message }));
  return status;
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
  const user = data.account(data.sessions.userOf(headers.authorization?.split(' ').at(-1) ?? '') ?? 0);
  let body: Body = {};

  const findAnswer = async () => {
    const content = await readRequest(request, query);
    body = content.body;
    const { delay = 0, status, message = '', code = status } = steering.disturbanceOf(operation) ?? {};
    if (delay > 0) await wait(delay);
    if (status !== undefined) throw new Refusal(status, message, code);

    const open = Object.hasOwn(openOperations, operation) && openOperations[operation];
    if (open) return open({ data, ...content, header: (name) => headers[name] });
    const found = Object.hasOwn(operations, operation) && operations[operation];
    if (!found) {
      const mistake = `There is no operation ${operation}`;
      steering.mistakes.add(mistake);
      throw new Refusal(404, mistake);
    }
    if (!user) throw new Refusal(401, 'The access token is unknown or has expired');
    const trespass = findTrespass({ data, body, user, operation });
    if (trespass) {
      if (trespass.isMistake) steering.mistakes.add(trespass.reason);
      throw new Refusal(403, trespass.reason);
    }
    return found({ data, ...content, units: readUnits(headers.units, body), user });
  };

  let status = 200;
  try {
    const answer = await findAnswer();
    if (answer instanceof FileAnswer) await sendFile(request, response, answer.content);
    else
      response
        .writeHead(200, { 'content-type': 'application/json' })
        .end(toJSON(answer === undefined ? {} : answer, headers.host));
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(`"${operation}" failed:`, error);
    status = refuse(response, error);
  }
  steering.record({
    time: data.clock.now().format('HH:mm:ss.SSS'),
    operation,
    method: request.method ?? '',
    userID: user?.id ?? null,
    headers,
    body,
    status,
  });
}
