import { defer, map, mergeMap, type Observable, type OperatorFunction } from 'rxjs';
import { connectivity } from '@/platform/connectivity';
import { RESPONSE_CODES } from '@/api/answers';
import { RequestError } from '@/api/httpClient';
import { dialogs } from '@/ui/texts/dialogs';

/** What the service said when it refused a request; null when it said nothing. */
export type Refusal = { code?: number; message?: string } | null;

export const isGone = (refusal: Refusal): boolean => refusal?.code === RESPONSE_CODES.notFound;

/**
 * Whether it refused with a status or with a code makes no difference. Of what is gone it speaks by number, if at all:
 * people read that it was deleted.
 */
export function getErrorResponseData(error: unknown): Refusal {
  const data: unknown = error instanceof RequestError ? error.response?.data : null;
  const refusal = data && typeof data === 'object' ? (data as Refusal) : null;
  return isGone(refusal) ? { ...refusal, message: dialogs.errorGone } : refusal;
}

/** The service answered, but refused or gave what cannot be read. Anything else may work a moment later. */
export const isAnswered = (error: unknown): boolean => error instanceof RequestError && error.response?.status === 200;

/** Whether the phone is online at this moment. */
export const isConnected = (): Observable<boolean> => defer(() => connectivity.isOnline());

/** Lays beside each value whether the phone is online. */
export const withConnectionCheck = <Value>(): OperatorFunction<Value, [Value, boolean]> =>
  mergeMap((value) => isConnected().pipe(map((isOnline): [Value, boolean] => [value, isOnline])));
