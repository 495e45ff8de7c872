import { catchError, EMPTY, type ObservableInput, type OperatorFunction } from 'rxjs';
import { UserLeftError } from '@/api/httpClient';
import { crashReporter } from '@/platform/crashReporter';

const MISTAKES = [TypeError, RangeError, ReferenceError, SyntaxError];

/**
 * Ends a failure inside its own stream, so that the effect lives on, and gives what is wanted then: by default nothing.
 * Requests fail, and what throws a plain `Error` meant it. What only a mistake of ours throws is recorded. Once the user
 * has left, nothing follows.
 */
export const orFail = <Value, Instead = never>(
  instead: (error: unknown) => ObservableInput<Instead> = () => EMPTY,
): OperatorFunction<Value, Value | Instead> =>
  catchError((error: unknown) => {
    if (error instanceof UserLeftError) return EMPTY;
    if (MISTAKES.some((Mistake) => error instanceof Mistake)) crashReporter.recordError(error);
    return instead(error);
  });
