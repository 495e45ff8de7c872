import { mergeMap, of, type Observable, type OperatorFunction } from 'rxjs';
import { withConnectionCheck } from './request';
import type { Action } from './epic';
import { dialogs } from '@/ui/texts/dialogs';
import { showInfo } from '@/base/alerts/actions';

/** Goes on only while the phone is online. Otherwise the user is told, and the value is dropped. */
export const checkConnectionBefore =
  <Value>(
    toActions: (value: Value) => Observable<Action>,
    message: string = dialogs.errorNoConnection,
  ): OperatorFunction<Value, Action> =>
  (value$) =>
    value$.pipe(
      withConnectionCheck(),
      mergeMap(([value, isOnline]) => (isOnline ? toActions(value) : of(showInfo('', message)))),
    );
