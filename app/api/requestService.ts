import dayjs from 'dayjs';
import { Observable } from 'rxjs';
import { appVersion, RequestTimeout } from '@/core/config';
import { DEFAULT_UNITS, type UserUnits } from '@/core/units';
import { device } from '@/platform/device';
import { os } from '@/platform/os';
import { send, UserLeftError, type Answer, type Headers, type RequestConfig } from './httpClient';
import type { ServerConfig } from './serverConfig';

export interface RequestOptions {
  /** Below the service's base address, with or without a slash before it; a whole address is used as it is. */
  url: string;
  method?: string;
  /** They win over the common ones. */
  headers?: Headers;
  body?: object;
  /** Milliseconds. */
  timeout?: number;
  signal?: AbortSignal;
  /** Goes in nobody's name, and no token is renewed for it. */
  isAnonymous?: boolean;
  validateStatus?: (status: number) => boolean;
}

export interface ApiResponse<Data = unknown> extends Answer<Data> {
  /** As the browser's own answers have it; `data` says the same. */
  json(): Promise<Data>;
}

/** Gives the headers with which what has failed is sent once more, or throws. */
export type ResponseInterceptor = (error: unknown) => Headers | Promise<Headers>;

/** What tells the service which app this is. */
export const clientHeaders: Headers = {
  Accept: 'application/json',
  'Content-Type': 'application/json',
  'QD-Platform': os,
  'QD-OSVersion': device.osVersion,
  'QD-AppVersion': appVersion,
};

export const fetchJsonCompat = <Data>(answer: Answer<Data>): ApiResponse<Data> => ({
  ...answer,
  json() {
    console.warn('You are using .json() to access response body. You should use .data instead');
    return Promise.resolve(answer.data);
  },
});

/** What only asks, and so may be sent again. */
const isQuestion = (url: string) => /\/get[^/]*$/i.test(url);

/** The one way to the business's service. */
export function createRequestService(
  urlScheme: ServerConfig,
  initialHeaders: Headers = { ...clientHeaders, Units: JSON.stringify(DEFAULT_UNITS) },
) {
  // Replaced as a whole, so that a request under way keeps the headers with which it was sent.
  let headers = initialHeaders;
  let interceptor: ResponseInterceptor | null = null;
  /** Aborted when the user leaves; the next one has another. */
  let untilSignOut = new AbortController();

  const toAddress = (url: string) =>
    /^([a-z][a-z\d+.-]*:)?\/\//i.test(url) ? url : `${urlScheme.host}/${url.replace(/^\/+/, '')}`;

  /** The common headers, the local time, and these. */
  const buildHeaders = (extra: Headers = {}): Headers => ({
    ...headers,
    dateToday: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    ...extra,
  });

  /** Sends a request or a file. What carries a token goes once more when the interceptor has new headers for it. */
  async function deliver<Result>(
    config: RequestConfig,
    transmit: (config: RequestConfig) => Promise<Result>,
  ): Promise<Result> {
    const { signal: ended } = untilSignOut;
    try {
      const result = await transmit(config).catch(async (error: unknown) => {
        // The next user's token must not send it again.
        if (!interceptor || !config.headers.Authorization || ended.aborted) throw error;
        const headers = await interceptor(error);
        if (config.signal?.aborted) throw error;
        return transmit({ ...config, headers });
      });
      if (!ended.aborted) return result;
    } catch (error) {
      if (!ended.aborted) throw error;
    }
    throw new UserLeftError('The user has left', config);
  }

  const units = () => JSON.parse(headers.Units ?? '{}') as Partial<UserUnits>;
  /** Those in which answers measure. */
  const answerUnits = () => {
    const { unitWeight, unitDistance, unitBodystats } = units();
    return [unitWeight, unitDistance, unitBodystats];
  };

  async function fetch<Data = unknown>(options: RequestOptions): Promise<ApiResponse<Data>> {
    const { url, method = 'POST', headers: extra, body = {}, timeout = RequestTimeout, isAnonymous, ...rest } = options;
    const ofUser = buildHeaders(extra);
    const { Authorization: _token, ...ofNobody } = ofUser;
    const sent = isAnonymous ? ofNobody : ofUser;
    const config: RequestConfig = { url: toAddress(url), method, headers: sent, body, timeout, ...rest };
    const asked = answerUnits();
    const answer = await deliver(config, send<Data>);
    const now = answerUnits();
    if (now.join() === asked.join() || !isQuestion(url)) return fetchJsonCompat(answer);
    // The user's units have changed meanwhile: a weight or length would be taken for one in those of now.
    const inUnits = Object.entries(body).map(([name, value]: [string, string]) => [
      name,
      name.startsWith('unit') ? (now[asked.indexOf(value)] ?? value) : value,
    ]);
    return fetch({ ...options, body: Object.fromEntries(inUnits) as object });
  }

  /** Sends at each subscription. Unsubscribing cancels the request, of which nothing is heard any more. */
  const fetch$ = <Data = unknown>(options: RequestOptions) =>
    new Observable<ApiResponse<Data>>((out) => {
      const controller = new AbortController();
      const { signal: ended } = untilSignOut;
      const stopWaiting = () => out.complete();
      ended.addEventListener('abort', stopWaiting);
      fetch<Data>({ ...options, signal: controller.signal }).then(
        (answer) => {
          out.next(answer);
          out.complete();
        },
        (error: unknown) => out.error(error),
      );
      return () => {
        ended.removeEventListener('abort', stopWaiting);
        if (!ended.aborted) controller.abort();
      };
    });

  return {
    ...urlScheme,
    urlScheme,
    /** The common headers as they are now. */
    get headers() {
      return headers;
    },
    /** Takes the place of the one before: there is never more than one. */
    addResponseInterceptor(added: ResponseInterceptor): void {
      interceptor = added;
    },
    removeResponseInterceptor(): void {
      interceptor = null;
    },
    updateHeaders(changed: Headers): void {
      headers = { ...headers, ...changed };
    },
    removeHeader(name: string): void {
      const { [name]: _removed, ...others } = headers;
      headers = others;
    },
    /**
     * The user has left. What was sent until now still reaches the service, but its answers reach nobody: streams end
     * at once, promises fail.
     */
    abandonAnswers(): void {
      untilSignOut.abort();
      untilSignOut = new AbortController();
    },
    /** The user's units, which go into the bodies that carry measurements. */
    units,
    buildHeaders,
    deliver,
    fetch,
    fetch$,
  };
}
export type RequestService = ReturnType<typeof createRequestService>;
