import { asyncScheduler, Observable, Subject, throttleTime } from 'rxjs';
import type { UploadResponse } from '@/platform/transfer/types';
import { codeOf } from './answers';
import { isSuccess, RequestError, type RequestConfig } from './httpClient';
import type { RequestService } from './requestService';

/** Passes the first report on at once, then the latest one of each interval of so many milliseconds. */
export function throttled<Report>(every: number, pass: (report: Report) => void) {
  const reports = new Subject<Report>();
  const passing = reports.pipe(throttleTime(every, asyncScheduler, { leading: true, trailing: true })).subscribe(pass);
  return { report: (report: Report) => reports.next(report), stop: () => passing.unsubscribe() };
}

interface Target {
  method: 'POST' | 'PUT';
  url: string;
  headers: Record<string, string>;
}
interface Upload<Progress, Result> extends Target {
  start: (
    target: Target & { signal: AbortSignal; onProgress: (done: number, total: number) => void },
  ) => Promise<UploadResponse>;
  /** What the stream says at a percentage, and how many milliseconds apart. */
  progress?: ((percent: number) => Progress) | undefined;
  every: number;
  /** What the stream ends with. */
  finish: (response: UploadResponse) => Result[];
}

/** A storage answers in a language of its own: what is no JSON stays a text. */
export function contentOf({ body }: UploadResponse): unknown {
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

/** As any other request, an upload may be refused with a success status and a code. */
function assertTaken(response: UploadResponse, config: RequestConfig): void {
  const { status } = response;
  const data = contentOf(response);
  if (isSuccess(status) && codeOf(data) === 0) return;
  throw new RequestError(`Upload failed with status code ${status}`, config, { data, status, headers: {}, config });
}

/**
 * Sends a file when it is subscribed. Unsubscribing cancels the transfer; one that the system cancelled ends without a
 * result.
 */
export const upload$ = <Progress, Result>(
  { deliver }: Pick<RequestService, 'deliver'>,
  { start, progress, every, finish, ...target }: Upload<Progress, Result>,
) =>
  new Observable<Progress | Result>((out) => {
    const controller = new AbortController();
    const { signal } = controller;
    const percents = throttled(every, (percent: number) => progress && out.next(progress(percent)));
    const onProgress = (done: number, total: number) => percents.report(total > 0 ? (done / total) * 100 : 0);
    deliver({ ...target, body: {}, timeout: 0, signal }, async (config) => {
      const response = await start({ ...target, headers: config.headers, signal, onProgress });
      assertTaken(response, config);
      return response;
    })
      .then((response) => {
        percents.stop();
        for (const result of finish(response)) out.next(result);
        out.complete();
      })
      .catch((error: Error) => (error.name === 'AbortError' ? out.complete() : out.error(error)));
    return () => {
      percents.stop();
      controller.abort();
    };
  });
