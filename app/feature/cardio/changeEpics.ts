import { concat, map, of, timer } from 'rxjs';
import * as User from '@/base/account/selectors';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { popToTop } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { cardio } from '@/ui/texts/tracking';
import { deleteCardio, deleteCardioEntry, moveCardio, updateCardio } from './actions';

const { errorAdd, errorNoConnection } = dialogs;

/** So long the closing screen still shows it, in milliseconds. */
const CLOSING_TIME = 1000;
const deleteEpic: AppEpic = (action$, store, { cardioService }) =>
  action$.pipe(
    ofAction(deleteCardio),
    checkConnectionBefore(({ payload: { id } }) => {
      // Its screen, which knows whose it is, closes first.
      const client = User.getClientContext(store.getState());
      return concat(
        of(popToTop(), removeCalendarItem(id, 'cardio')),
        changeItem(() => cardioService.delete(client, id)),
        timer(CLOSING_TIME).pipe(map(() => deleteCardioEntry(id))),
      );
    }, `${errorAdd}. ${errorNoConnection}`),
  );

const moveEpic: AppEpic = (action$, _store, { cardioService }) =>
  action$.pipe(
    ofAction(moveCardio),
    checkConnectionBefore(({ payload: { item } }) => {
      const change = { id: item.id, date: item.newDate };
      const save = () => cardioService.set(item.userID, change);
      return saveMove(save, item, { failure: cardio.errorUnableToSave, moved: [updateCardio(item.id)] });
    }),
  );

export const cardioChangeEpics = combineEpics(deleteEpic, moveEpic);
