import type { Observable } from 'rxjs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { whileBusy } from '@/base/effects/whileBusy';
import { removeCalendarItem } from '@/feature/calendar/actions';
import { deleteItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { fms } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import { deleteFMS, fmsInProgress, fmsRemoved, moveFMS, updateFms } from './actions';

const { errorDelete, errorMove, errorNoConnection } = dialogs;

export const whileInProgress = (store: StateReader<RootState>, work: (userID: number) => Observable<Action>) =>
  whileBusy(store, [fmsInProgress(true), fmsInProgress(false)], work);

const deleteEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(deleteFMS),
    checkConnectionBefore(({ payload: { id } }) => {
      const isOnTop = watchTop(store, 'FMS', 'FMSEdit');
      return deleteItem(
        (work$) => whileInProgress(store, () => work$),
        () => fmsService.delete(id),
        () => [removeCalendarItem(id, 'fms'), ...(isOnTop() ? [navigateBack()] : [])],
        fmsRemoved(id),
      );
    }, `${errorDelete}. ${errorNoConnection}`),
  );

const moveEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(moveFMS),
    checkConnectionBefore(({ payload }) => {
      const { id, newDate } = payload;
      const move$ = saveMove(() => fmsService.set({ id, date: newDate }), payload, {
        clear: (replaced) => fmsService.delete(replaced),
        cleared: (replaced) => [fmsRemoved(replaced)],
        failure: fms.errorUnableToSave,
        moved: [updateFms(id)],
      });
      return whileInProgress(store, () => move$);
    }, `${errorMove}. ${errorNoConnection}`),
  );

export const fmsChangeEpics = combineEpics(moveEpic, deleteEpic);
