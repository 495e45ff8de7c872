import {
  defer,
  finalize,
  ignoreElements,
  merge,
  mergeMap,
  Subject,
  throttle,
  timer,
  type Observable,
  type OperatorFunction,
} from 'rxjs';
import { byKey } from './epic';

const PACE = 1000;

/**
 * Works at once for the first value, then at most once a second and never twice at a time. Whatever came meanwhile is
 * answered by one more run, for the last of it: so the result is never older than the last value.
 */
export const paced =
  <Value, Result>(work: (value: Value) => Observable<Result>): OperatorFunction<Value, Result> =>
  (value$) =>
    defer(() => {
      const free$ = new Subject<void>();
      return value$.pipe(
        throttle(() => free$, { leading: true, trailing: true }),
        mergeMap((value) => merge(work(value), timer(PACE).pipe(ignoreElements())).pipe(finalize(() => free$.next()))),
      );
    });

/** The same for each key by itself. */
export const pacedBy = <Value, Result>(
  keyOf: (value: Value) => unknown,
  work: (value: Value) => Observable<Result>,
): OperatorFunction<Value, Result> => byKey(keyOf, paced(work));
