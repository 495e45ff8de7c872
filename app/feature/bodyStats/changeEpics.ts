import { map } from 'rxjs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { deleteItem, saveMove } from '@/feature/calendar/changeItem';
import type { AppEpic } from '@/root/types';
import { bodyStats } from '@/ui/texts/body';
import { bodyStatDeleted, deleteBodyStats, moveBodyStats, updateBodyStatsByID } from './actions';
import { celebrate } from './loading';

const deleteEpic: AppEpic = (action$, store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(deleteBodyStats),
    checkConnectionBefore(({ payload: { id, date, userID } }) =>
      deleteItem(
        store,
        { id, type: 'bodyStat' },
        {
          send: () => bodyStatsService.delete(userID, date, id),
          screens: ['BodyStatsInfo'],
          planned: store.getState().bodyStats.data[id]?.status === 'scheduled' && {
            now: () => bodyStatsService.getByID$(userID, id).pipe(map(({ data }) => data)),
            show: () => [updateBodyStatsByID(id, userID)],
          },
          deleted: ({ goal }) => celebrate(userID, goal),
          forget: bodyStatDeleted(id),
        },
      ),
    ),
  );

const moveEpic: AppEpic = (action$, _store, { bodyStatsService }) =>
  action$.pipe(
    ofAction(moveBodyStats),
    checkConnectionBefore(({ payload }) => {
      const { id, userID, newDate, replace } = payload;
      return saveMove(
        () => bodyStatsService.set({ userid: userID, id, date: newDate }),
        { ...payload, type: 'bodyStat' },
        {
          clear: (replaced) => bodyStatsService.delete(userID, undefined, replaced),
          cleared: (replaced) => [bodyStatDeleted(replaced)],
          failure: bodyStats.errorUnableToSave,
          moved: ({ goal }) => [
            updateBodyStatsByID(id, userID),
            ...(replace === undefined ? celebrate(userID, goal) : []),
          ],
        },
      );
    }),
  );

export const bodyStatsChangeEpics = combineEpics(deleteEpic, moveEpic);
