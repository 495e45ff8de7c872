import { mergeMap, type OperatorFunction } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import { nextFile, uploadProgress } from './actions';

/** Passes the progress of an upload on. Its end gives what follows from it, and the next file's turn. */
export const whenSent = <Sent extends object>(
  follow: (sent: Sent) => Action[],
): OperatorFunction<Sent | ReturnType<typeof uploadProgress>, Action> =>
  mergeMap((report) =>
    uploadProgress.match(report) ? [report] : [uploadProgress(100), ...follow(report as Sent), nextFile()],
  );
