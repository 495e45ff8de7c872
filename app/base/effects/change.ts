import { defer, map, mergeMap, of, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { dialogs } from '@/ui/texts/dialogs';
import { checkConnectionBefore } from './checkConnection';
import type { Action } from './epic';
import { orFail } from './orFail';
import { getErrorResponseData, type Refusal } from './request';

/** What is told when the service gives no reason, or what follows in place of telling it. */
export type Failure = string | ((refusal: Refusal) => ObservableInput<Action>);

type Change = <Answer>(
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => ObservableInput<Action>,
  failure?: Failure,
) => Observable<Action>;

export const toRefuse = (failure: Failure = dialogs.errorSave) =>
  typeof failure === 'function'
    ? failure
    : (refusal: Refusal) => of(showInfo(dialogs.error, refusal?.message || failure));

/** `changeAtService` for effects that do more once they know of the connection. */
export const sendChange: Change = (send, toActions, failure) =>
  defer(send).pipe(
    map((answer) => ({ isMade: true as const, answer })),
    orFail((error) => of({ isMade: false as const, refusal: getErrorResponseData(error) })),
    // What fails from here on is no refusal: the change is made.
    mergeMap((end) =>
      end.isMade ? defer(() => toActions(end.answer)).pipe(orFail()) : toRefuse(failure)(end.refusal),
    ),
  );

/**
 * Changes something at the service: asks for the connection, sends, and gives what follows from the answer. A refusal is
 * told in the service's own words, or in the given ones when it has none.
 */
export const changeAtService: Change = (...change) => of(null).pipe(checkConnectionBefore(() => sendChange(...change)));
