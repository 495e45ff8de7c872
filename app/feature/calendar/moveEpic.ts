import { filter, mergeMap, of } from 'rxjs';
import { showInfo, showPromt } from '@/base/alerts/actions';
import { ask } from '@/base/effects/ask';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { withConnectionCheck } from '@/base/effects/request';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic } from '@/root/types';
import { dayjs } from '@/ui/format/day';
import { dialogs, moveItem as texts } from '@/ui/texts/dialogs';
import { calendarForceUpdate, calendarMove, moveItem } from './actions';
import { getMoveAction } from './itemActions';
import { kindOf } from './kinds';
import { isItem, type CalendarItem } from './model';

/** Moves an item at once, or asks first where its new day has room for one only. A row that cannot move goes back. */
export const moveItemEpic: AppEpic = (action$, _store, { calendarService }) =>
  action$.pipe(
    ofAction(moveItem),
    filter(({ payload: { date, newDate } }) => date !== newDate),
    withConnectionCheck(),
    mergeMap(([{ payload: item }, isOnline]) => {
      if (!isOnline) return [calendarForceUpdate(), showInfo('', dialogs.errorNoConnection)];
      const move = [calendarMove(item), getMoveAction(item), qdUsageThrowEvent(EVENT_ACTION.CALENDAR_REORDER)];
      const kinds = kindOf(item.type)?.oneADay;
      if (!kinds) return move;
      return calendarService.getDay$(item.userID, item.newDate).pipe(
        mergeMap((day) => {
          const existing = day?.items?.find(
            (other): other is CalendarItem =>
              other.type !== 'appointmentV2' && kinds.includes(other.type) && !isItem(item.id, item.type)(other),
          );
          if (!existing) return of(...move);
          return ask(
            texts.dialogTitle,
            texts.buildDialogMessage(existing.type, dayjs(item.newDate).format('DD MMM YYYY')),
            [
              { text: dialogs.cancel, style: 'cancel', actions: [calendarForceUpdate()] },
              { text: 'Replace', actions: [getMoveAction({ ...item, replace: existing.id }, existing)] },
            ],
          );
        }),
        orFail(() => [calendarForceUpdate(), showPromt(texts.errorCantMove)]),
      );
    }),
  );
