import { concat, defer, EMPTY, map, mergeMap, of, timer, type Observable, type ObservableInput } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange, toRefuse, type Failure } from '@/base/effects/change';
import { toEntryError } from '@/base/effects/entryErrors';
import type { Action, StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isGone } from '@/base/effects/request';
import { navigateBack } from '@/navigation/actions';
import type { RouteName } from '@/navigation/model';
import { watchTop } from '@/navigation/watchTop';
import type { RootState } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs, moveItem as texts } from '@/ui/texts/dialogs';
import { calendarUndo, refreshCalendar, removeCalendarItem, type MoveRequest } from './actions';
import { busyItem, type CalendarItemKind } from './model';

/**
 * Changes something of a day at the service. However that ends, the calendar then shows what the service has: a row that
 * was taken away or moved in vain comes back, even if the days cannot be loaded anew. Most changes are deletions.
 */
export const changeItem = <Answer>(
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => ObservableInput<Action> = () => [],
  failure: Failure = (refusal) => [showInfo(dialogs.errorDelete, refusal?.message)],
): Observable<Action> =>
  concat(
    sendChange(send, toActions, (refusal) => concat(of(calendarUndo()), toRefuse(failure)(refusal))),
    of(refreshCalendar()),
  );

/** So long the closing screen still shows what was deleted, in milliseconds. */
const CLOSING_TIME = 1000;

interface Planned {
  now: () => ObservableInput<{ id: number; status: string } | null | undefined>;
  /** By the id that it has now. */
  show: (id: number) => Action[];
}

/** What its open page shows as still to do may have been done since. Then it is not deleted, but shown. */
export const deleteUnlessDone = ({ now, show }: Planned, delete$: Observable<Action>): Observable<Action> =>
  defer(now).pipe(
    mergeMap((item) => (item && item.status !== 'scheduled' ? [...show(item.id), refreshCalendar()] : delete$)),
    // Unless it is gone, there may be results.
    orFail((error) => (toEntryError(error) === 'ENTRY_DELETED' ? delete$ : [showInfo(dialogs.errorDelete)])),
  );

interface Deletion<Answer> {
  send: () => ObservableInput<Answer>;
  /** Those that show the item: the one that is still on top then closes. */
  screens: RouteName[];
  /** Of an item that its open page shows as still to do. */
  planned?: Planned | false;
  /** Follows from the answer. */
  deleted?: (answer: Answer) => Action[];
  /** Forgets the item, once its screen has closed. */
  forget?: Action;
  failure?: Failure;
}

/** Deletes an item whose screen may be open. */
export const deleteItem = <Answer>(
  store: StateReader<RootState>,
  { id, type }: { id: number; type: CalendarItemKind },
  { send, screens, planned = false, deleted = () => [], forget, failure }: Deletion<Answer>,
): Observable<Action> =>
  defer(() => {
    const isShown = watchTop(store, ...screens);
    let isDeleted = false;
    const toActions = (answer: Answer) => {
      isDeleted = true;
      return [removeCalendarItem(id, type), ...deleted(answer), ...(isShown() ? [navigateBack()] : [])];
    };
    const delete$ = changeItem(send, toActions, failure);
    return concat(
      whileBusy(busyItem(type, id), planned && isShown() ? deleteUnlessDone(planned, delete$) : delete$),
      defer(() => (isDeleted && forget ? timer(CLOSING_TIME).pipe(map(() => forget)) : EMPTY)),
    );
  });

interface Moved extends Pick<MoveRequest, 'id' | 'showInfoBlock' | 'replace'> {
  type: CalendarItemKind;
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
  { id, type, showInfoBlock, replace }: Moved,
  { clear, cleared = () => [], failure = dialogs.errorMove, moved = [] }: Move<Answer>,
): Observable<Action> =>
  whileBusy(
    busyItem(type, id),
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
      (refusal) => {
        const more = isGone(refusal) ? dialogs.errorGone : replace !== undefined && texts.nothingReplaced;
        return [showInfo('', more ? `${failure}. ${more}` : failure)];
      },
    ),
  );
