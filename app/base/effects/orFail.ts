import { catchError, EMPTY, type ObservableInput, type OperatorFunction } from 'rxjs';
import { RequestError } from '@/api/httpClient';
import { crashReporter } from '@/platform/crashReporter';

/**
 * Ends a failure inside its own stream, so that the effect lives on, and gives what is wanted then: by default nothing.
 * A request that fails is part of life. Any other error is a mistake of ours, and is recorded.
 */
export const orFail = <Value, Instead = never>(
  instead: (error: unknown) => ObservableInput<Instead> = () => EMPTY,
): OperatorFunction<Value, Value | Instead> =>
  catchError((error: unknown) => {
    if (!(error instanceof RequestError)) crashReporter.recordError(error);
    return instead(error);
  });
