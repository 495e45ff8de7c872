import { http } from '@/platform/http';

export type Headers = Record<string, string>;

/** A request as it was sent. It can be sent again from this. */
export interface RequestConfig {
  url: string;
  method: string;
  headers: Headers;
  /** Sent as JSON; a text goes as it is. */
  body: object | string;
  /** Milliseconds until it is given up. */
  timeout: number;
  /** Cancels it. */
  signal?: AbortSignal | undefined;
  /** Which answers count as a success: by default 200 to 299. */
  validateStatus?: ((status: number) => boolean) | undefined;
}

export interface Answer<Data = unknown> {
  data: Data;
  status: number;
  /** Their names are in lower case. */
  headers: Headers;
  config: RequestConfig;
}

/** Without `response` nothing came back: no network, too late, or cancelled. */
export class RequestError extends Error {
  override name = 'RequestError';
  // Who writes the error into a log does not write these: they hold tokens and personal data.
  readonly #config: RequestConfig;
  readonly #response: Answer | undefined;
  constructor(message: string, config: RequestConfig, response?: Answer) {
    super(message);
    this.#config = config;
    this.#response = response;
  }
  get config(): RequestConfig {
    return this.#config;
  }
  get response(): Answer | undefined {
    return this.#response;
  }
}

/** The user has left before the answer came: nobody waits for it, and nobody is to be told of it. */
export class UserLeftError extends RequestError {
  override name = 'UserLeftError';
}

export const isSuccess = (status: number) => status >= 200 && status < 300;

/** What is no JSON stays a text; an answer without a body is null. */
function parse(text: string): unknown {
  if (text === '') return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

async function exchange<Data>(config: RequestConfig, signal: AbortSignal): Promise<Answer<Data>> {
  const { url, method, headers, body, validateStatus = isSuccess } = config;
  const hasBody = method !== 'GET' && method !== 'HEAD';
  const content = typeof body === 'string' ? body : JSON.stringify(body);
  const response = await http(url, { method, headers, signal, ...(hasBody && { body: content }) });
  const received: Headers = {};
  response.headers.forEach((value, name) => {
    received[name.toLowerCase()] = value;
  });
  const answer = { data: parse(await response.text()) as Data, status: response.status, headers: received, config };
  if (validateStatus(response.status)) return answer;
  throw new RequestError(`Request failed with status code ${response.status}`, config, answer);
}

/** Sends one request, just as it is, and fails only with a `RequestError`. */
export function send<Data = unknown>(config: RequestConfig): Promise<Answer<Data>> {
  const { signal, timeout } = config;
  return new Promise((resolve, reject) => {
    const controller = new AbortController();
    const giveUp = (message: string) => {
      reject(new RequestError(message, config));
      controller.abort();
    };
    const onCancel = () => giveUp('Cancel requested');
    if (signal?.aborted) return onCancel();
    signal?.addEventListener('abort', onCancel);
    const timer = setTimeout(giveUp, timeout, `Timeout of ${timeout} ms exceeded`);
    exchange<Data>(config, controller.signal)
      .then(resolve, (error: unknown) =>
        reject(error instanceof RequestError ? error : new RequestError(`Network error: ${String(error)}`, config)),
      )
      .finally(() => {
        clearTimeout(timer);
        signal?.removeEventListener('abort', onCancel);
      });
  });
}
