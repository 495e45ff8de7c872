import { asyncScheduler, Observable, Subject, throttleTime } from 'rxjs';
import type { UploadResponse } from '@/platform/transfer/types';
import { codeOf } from './answers';
import { RequestError } from './httpClient';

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
function refuse(response: UploadResponse, target: Target): void {
  const { status } = response;
  const data = contentOf(response);
  if (status >= 200 && status < 300 && codeOf(data) === 0) return;
  const config = { ...target, body: {}, timeout: 0 };
  throw new RequestError(`Upload failed with status code ${status}`, config, { data, status, headers: {}, config });
}

/**
 * Sends a file when it is subscribed. Unsubscribing cancels the transfer; one that the system cancelled ends without a
 * result.
 */
export const upload$ = <Progress, Result>({ start, progress, every, finish, ...target }: Upload<Progress, Result>) =>
  new Observable<Progress | Result>((out) => {
    const controller = new AbortController();
    const percents = throttled(every, (percent: number) => progress && out.next(progress(percent)));
    start({
      ...target,
      signal: controller.signal,
      onProgress: (done, total) => percents.report(total > 0 ? (done / total) * 100 : 0),
    })
      .then((response) => {
        percents.stop();
        refuse(response, target);
        for (const result of finish(response)) out.next(result);
        out.complete();
      })
      .catch((error: Error) => (error.name === 'AbortError' ? out.complete() : out.error(error)));
    return () => {
      percents.stop();
      controller.abort();
    };
  });
