import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { deleteItem, saveMove } from '@/feature/calendar/changeItem';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { cardio } from '@/ui/texts/tracking';
import { deleteCardio, deleteCardioEntry, moveCardio, updateCardio } from './actions';

const { errorDelete, errorNoConnection } = dialogs;

const deleteEpic: AppEpic = (action$, store, { cardioService }) =>
  action$.pipe(
    ofAction(deleteCardio),
    checkConnectionBefore(({ payload: { id, userID } }) => {
      // The form of its results stands above its screen, and closes with it.
      const isFormShown = watchTop(store, 'CardioInputsData');
      return deleteItem(
        store,
        { id, type: 'cardio' },
        {
          send: () => cardioService.delete(userID, id),
          screens: ['Cardio', 'CardioInputsData'],
          planned: store.getState().cardio.cardioById[id]?.status === 'scheduled' && {
            now: () => cardioService.get(userID, id),
            show: () => [updateCardio(id, userID)],
          },
          deleted: () => (isFormShown() ? [navigateBack()] : []),
          forget: deleteCardioEntry(id),
        },
      );
    }, `${errorDelete}. ${errorNoConnection}`),
  );

const moveEpic: AppEpic = (action$, _store, { cardioService }) =>
  action$.pipe(
    ofAction(moveCardio),
    checkConnectionBefore(({ payload: { item } }) => {
      const { id, userID, newDate } = item;
      return saveMove(
        () => cardioService.set(userID, { id, date: newDate }),
        { ...item, type: 'cardio' },
        {
          failure: cardio.errorUnableToSave,
          moved: [updateCardio(id, userID)],
        },
      );
    }),
  );

export const cardioChangeEpics = combineEpics(deleteEpic, moveEpic);
