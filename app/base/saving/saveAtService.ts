import { concat, defer, EMPTY, finalize, mergeMap, of, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { tellGivenUp } from '@/base/busy/whileBusy';
import { sendChange, toRefuse, type Failure } from '@/base/effects/change';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isConnected } from '@/base/effects/request';
import { dialogs } from '@/ui/texts/dialogs';
import { saveProgress } from './actions';

const formOf = (action: Action) => (action as { meta?: { form?: string } }).meta?.form;

/** For what needs no form any more, since it waits elsewhere until the service has it. */
export function toSaved(action: Action): Action[] {
  const form = formOf(action);
  return form === undefined ? [] : [saveProgress(form, 'sent'), saveProgress(form, 'saved')];
}

/** Forms whose save is under way. After a start two taps may have waited together for the effects. */
const sending = new Set<string>();

/**
 * `changeAtService` for what a form saves: the form that sent the action by `useSave` learns how it went. Without such a
 * form it is the same. With null in place of the words for a missing connection, the request is tried, and its failure told.
 */
export function saveAtService<Answer>(
  action: Action,
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => ObservableInput<Action>,
  failure?: Failure,
  offline: string | null = dialogs.errorNoConnection,
): Observable<Action> {
  const form = formOf(action);
  let isUnderWay = false;
  const tell = (step: 'sent' | 'saved' | null) =>
    defer(() => {
      if (form === undefined) return EMPTY;
      isUnderWay = step === 'sent';
      if (isUnderWay) sending.add(form);
      else sending.delete(form);
      return of(saveProgress(form, step));
    });
  const save$ = concat(
    tell('sent'),
    isConnected().pipe(
      mergeMap((isOnline) =>
        isOnline || offline === null
          ? sendChange(
              send,
              (answer) => concat(defer(() => toActions(answer)).pipe(orFail()), tell('saved')),
              // What follows may be a question, after which the form saves again.
              (refusal) => concat(tell(null), toRefuse(failure)(refusal)),
            )
          : concat(tell(null), of(showInfo('', offline))),
      ),
    ),
  );
  return defer(() => (form !== undefined && sending.has(form) ? EMPTY : save$)).pipe(
    finalize(() => {
      if (!isUnderWay || form === undefined) return;
      // Its effect was ended by the mistake of another one: the form must not wait for good.
      sending.delete(form);
      tellGivenUp(saveProgress(form, null));
    }),
  );
}
