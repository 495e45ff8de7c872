import { defer, map, mergeMap, type Observable, type OperatorFunction } from 'rxjs';
import { connectivity } from '@/platform/connectivity';
import { RequestError } from '@/api/httpClient';

/** What the service said when it refused a request; null when it said nothing. */
export type Refusal = { code?: number; message?: string } | null;

/** Whether it refused with a status or with a code makes no difference. */
export function getErrorResponseData(error: unknown): Refusal {
  const data = error instanceof RequestError ? error.response?.data : null;
  return data && typeof data === 'object' ? data : null;
}

/** The service answered, but refused or gave what cannot be read. Anything else may work a moment later. */
export const isAnswered = (error: unknown): boolean => error instanceof RequestError && error.response?.status === 200;

/** Whether the phone is online at this moment. */
export const isConnected = (): Observable<boolean> => defer(() => connectivity.isOnline());

/** Lays beside each value whether the phone is online. */
export const withConnectionCheck = <Value>(): OperatorFunction<Value, [Value, boolean]> =>
  mergeMap((value) => isConnected().pipe(map((isOnline): [Value, boolean] => [value, isOnline])));
