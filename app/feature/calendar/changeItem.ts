import { concat, defer, EMPTY, last, map, mergeMap, of, timer, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import type { Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { moveItem as texts } from '@/ui/texts/dialogs';
import { calendarForceUpdate, calendarUndo, refreshCalendar, type MoveRequest } from './actions';

/**
 * Changes something of a day at the service. However that ends, the calendar then shows what the service has: a row that
 * was taken away or moved in vain comes back, even if the days cannot be loaded anew.
 */
export const changeItem = <Answer>(
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => ObservableInput<Action> = () => [],
  onFailure: (refusal: Refusal) => Action[] = () => [],
): Observable<Action> =>
  concat(
    sendChange(send, toActions, (refusal) => [calendarUndo(), ...onFailure(refusal)]),
    of(refreshCalendar()),
  );

/** So long the closing screen still shows what was deleted, in milliseconds. */
const CLOSING_TIME = 1000;

/** Deletes an item whose screen may be open. Once that has closed, the app forgets the item. */
export function deleteItem<Answer>(
  whileInProgress: (work$: Observable<Action>) => Observable<Action>,
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => Action[],
  forget: Action,
): Observable<Action> {
  let isDeleted = false;
  const delete$ = changeItem(send, (answer) => {
    isDeleted = true;
    return toActions(answer);
  });
  return concat(
    whileInProgress(delete$),
    defer(() => (isDeleted ? timer(CLOSING_TIME).pipe(map(() => forget)) : EMPTY)),
  );
}

interface Move<Answer> {
  /** Deletes what the item replaces, where the service can only do so before. Else it is deleted after the save. */
  clearDay?: (() => ObservableInput<unknown>) | undefined;
  /** Follows when that is deleted, however the save ends. */
  cleared?: Action[];
  /** Told when the save fails. */
  failure?: string;
  /** Follows when it doesn't. */
  moved?: Action[] | ((answer: Answer) => Action[]);
}

/** Saves an item on its new day. */
export function saveMove<Answer>(
  send: () => ObservableInput<Answer>,
  { showInfoBlock }: Pick<MoveRequest, 'showInfoBlock'>,
  { clearDay, cleared = [], failure, moved = [] }: Move<Answer>,
): Observable<Action> {
  let isCleared = false;
  const clearAndSend = () =>
    defer(clearDay ?? (() => of(null))).pipe(
      last(),
      mergeMap(() => {
        isCleared = clearDay !== undefined;
        return send();
      }),
    );
  return changeItem(
    clearAndSend,
    (answer) => {
      if (showInfoBlock) InfoBlock.showMovedBlock();
      return [...cleared, ...(typeof moved === 'function' ? moved(answer) : moved)];
    },
    () => {
      const message = isCleared ? texts.errorNotReplaced : failure;
      const told = message === undefined ? [] : [calendarForceUpdate(), showInfo('', message)];
      return isCleared ? [...cleared, ...told] : told;
    },
  );
}
