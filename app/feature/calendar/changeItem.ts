import { concat, of, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import type { Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { calendarForceUpdate, calendarUndo, refreshCalendar, type MoveRequest } from './actions';

/**
 * Changes something of a day at the service. However that ends, the calendar then shows what the service has: a row that
 * was taken away or moved in vain comes back, even if the days cannot be loaded anew.
 */
export const changeItem = <Answer>(
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => Action[] = () => [],
  onFailure: (refusal: Refusal) => Action[] = () => [],
): Observable<Action> =>
  concat(
    sendChange(send, toActions, (refusal) => [calendarUndo(), ...onFailure(refusal)]),
    of(refreshCalendar()),
  );

/** Saves an item on its new day. `failure` is told when that fails, `moved` follows when it doesn't. */
export const saveMove = (
  send: () => ObservableInput<unknown>,
  { showInfoBlock }: Pick<MoveRequest, 'showInfoBlock'>,
  { failure, moved = [] }: { failure?: string; moved?: Action[] },
): Observable<Action> =>
  changeItem(
    send,
    () => {
      if (showInfoBlock) InfoBlock.showMovedBlock();
      return moved;
    },
    () => (failure === undefined ? [] : [calendarForceUpdate(), showInfo('', failure)]),
  );
