import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { deleteItem, saveMove } from '@/feature/calendar/changeItem';
import type { AppEpic } from '@/root/types';
import { fms } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import { deleteFMS, fmsRemoved, moveFMS, updateFms } from './actions';
import { assessment } from './selectors';

const { errorDelete, errorMove, errorNoConnection } = dialogs;

const deleteEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(deleteFMS),
    checkConnectionBefore(({ payload: { id } }) => {
      const { status, userID = 0 } = assessment(store.getState(), id) ?? {};
      return deleteItem(
        store,
        { id, type: 'fms' },
        {
          send: () => fmsService.delete(id),
          screens: ['FMS', 'FMSEdit'],
          planned: status === 'scheduled' && {
            now: () => fmsService.get(userID, id),
            show: () => [updateFms(id, userID)],
          },
          forget: fmsRemoved(id),
        },
      );
    }, `${errorDelete}. ${errorNoConnection}`),
  );

const moveEpic: AppEpic = (action$, _store, { fmsService }) =>
  action$.pipe(
    ofAction(moveFMS),
    checkConnectionBefore(({ payload }) => {
      const { id, userID, newDate } = payload;
      return saveMove(
        () => fmsService.set({ id, date: newDate }),
        { ...payload, type: 'fms' },
        {
          clear: (replaced) => fmsService.delete(replaced),
          cleared: (replaced) => [fmsRemoved(replaced)],
          failure: fms.errorUnableToSave,
          moved: [updateFms(id, userID)],
        },
      );
    }, `${errorMove}. ${errorNoConnection}`),
  );

export const fmsChangeEpics = combineEpics(moveEpic, deleteEpic);
