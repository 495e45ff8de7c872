import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { changeItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { fms } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import { deleteFMS, moveFMS } from './actions';

const { errorDelete, errorMove, errorNoConnection } = dialogs;

const deleteEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(deleteFMS),
    checkConnectionBefore(({ payload: { id } }) => {
      const isOnTop = watchTop(store);
      return changeItem(
        () => fmsService.delete(id),
        () => [removeCalendarItem(id, 'fms'), ...(isOnTop() ? [navigateBack()] : [])],
      );
    }, `${errorDelete}. ${errorNoConnection}`),
  );

const moveEpic: AppEpic = (action$, _store, { fmsService }) =>
  action$.pipe(
    ofAction(moveFMS),
    checkConnectionBefore(({ payload }) => {
      const { id, newDate, replace } = payload;
      const save = async () => {
        await fmsService.set({ id, date: newDate });
        if (replace !== undefined) await fmsService.delete(replace);
      };
      return saveMove(save, payload, { failure: fms.errorUnableToSave });
    }, `${errorMove}. ${errorNoConnection}`),
  );

export const fmsChangeEpics = combineEpics(deleteEpic, moveEpic);
