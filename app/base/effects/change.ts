import { defer, map, mergeMap, of, type Observable, type ObservableInput } from 'rxjs';
import type { Result } from '@/api/answers';
import { showInfo } from '@/base/alerts/actions';
import { dialogs } from '@/ui/texts/dialogs';
import { checkConnectionBefore } from './checkConnection';
import type { Action } from './epic';
import { orFail } from './orFail';
import { getErrorResponseData } from './request';

type Change = <Answer extends object>(
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => ObservableInput<Action>,
  failure?: string,
) => Observable<Action>;

/** `changeAtService` for effects that do more once they know of the connection. */
export const sendChange: Change = (send, toActions, failure = dialogs.errorSave) => {
  const refuse = (message?: string) => ({ refusal: showInfo(dialogs.error, message || failure) });
  return defer(send).pipe(
    map((answer) => {
      const { code, message }: Result = answer;
      return code ? refuse(message) : { answer };
    }),
    orFail((error) => of(refuse(getErrorResponseData(error)?.message))),
    // What fails from here on is no refusal: the change is made.
    mergeMap((end) => ('answer' in end ? defer(() => toActions(end.answer)).pipe(orFail()) : of(end.refusal))),
  );
};

/**
 * Changes something at the service: asks for the connection, sends, and gives what follows from the answer. A refusal is
 * told in the service's own words, or in the given ones when it has none. Any code but 0 refuses, whatever the status.
 */
export const changeAtService: Change = (...change) => of(null).pipe(checkConnectionBefore(() => sendChange(...change)));
