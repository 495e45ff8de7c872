import { concat, defer, EMPTY, map, of, timer, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import type { Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs, moveItem as texts } from '@/ui/texts/dialogs';
import { calendarUndo, refreshCalendar, type MoveRequest } from './actions';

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
  /** Deletes what gives way, by its own id, once the item is safe on its new day. */
  clear?: (replaced: number, answer: Answer) => ObservableInput<unknown>;
  /** Follows when that is deleted. */
  cleared?: (replaced: number) => Action[];
  /** Told when the save fails. */
  failure?: string;
  /** Follows when it doesn't. */
  moved?: Action[] | ((answer: Answer) => Action[]);
}

/** Saves an item on its new day. What it replaces there is deleted afterwards, so that a failure loses nothing. */
export const saveMove = <Answer>(
  send: () => ObservableInput<Answer>,
  { showInfoBlock, replace }: Pick<MoveRequest, 'showInfoBlock' | 'replace'>,
  { clear, cleared = () => [], failure = dialogs.errorMove, moved = [] }: Move<Answer>,
): Observable<Action> =>
  changeItem(
    send,
    (answer) => {
      if (showInfoBlock) InfoBlock.showMovedBlock();
      const clear$ =
        clear && replace !== undefined
          ? sendChange(
              () => clear(replace, answer),
              () => cleared(replace),
              () => [showInfo('', texts.errorNotReplaced)],
            )
          : EMPTY;
      return concat(clear$, typeof moved === 'function' ? moved(answer) : moved);
    },
    () => [showInfo('', replace === undefined ? failure : `${failure}. ${texts.nothingReplaced}`)],
  );
