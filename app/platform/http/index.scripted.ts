export interface SentRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  /** The parsed JSON; undefined without a body. */
  body: unknown;
}
interface Answer {
  status?: number;
  body?: unknown;
  /** What comes in place of JSON. */
  text?: string;
}

/** Every request, in order, and what the service answers; tests set it. A promise answers later, a throw is no network. */
export const network = {
  sent: [] as SentRequest[],
  answer: (_request: SentRequest): Answer | Promise<Answer> => ({}),
};

export const locate = (url: string) => url;
export const addressOf = (url: string) => url;

export async function http(url: string, { method = 'GET', headers, body }: RequestInit): Promise<Response> {
  const request = {
    url,
    method,
    headers: headers as Record<string, string>,
    body: typeof body === 'string' ? (JSON.parse(body) as unknown) : undefined,
  };
  network.sent.push(request);
  const answer = await network.answer(request);
  const { status = 200 } = answer;
  return {
    ok: status >= 200 && status < 300,
    status,
    headers: new Headers({ 'content-type': 'application/json' }),
    text: async () => ('text' in answer ? answer.text : JSON.stringify('body' in answer ? answer.body : {})),
  } as Response;
}
