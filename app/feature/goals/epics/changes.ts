import { concat, EMPTY, mergeMap, of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { changeAtService, sendChange, toRefuse } from '@/base/effects/change';
import { saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { isGone } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import { units } from '@/base/settings/units';
import { refreshCalendar } from '@/feature/calendar/actions';
import { getNutritionGraphData } from '@/feature/nutrition/actions';
import { showSummaryCustomGoal } from '@/feature/summary/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from '../actions';
import { goalTypes } from '../model';

const remove: AppEpic = (action$, _store, { goalService }) =>
  action$.pipe(
    ofAction(actions.deleteGoal),
    mergeMap(({ payload: { id, userID, achieved } }) =>
      sendChange(
        () => goalService.delete$(id),
        () => [actions.fetchGoals(userID, achieved)],
        () => of(showInfo(dialogs.errorDelete)),
      ),
    ),
  );

const setProgress: AppEpic = (action$, store, { goalService }) =>
  action$.pipe(
    ofAction(actions.updateGoalProgress),
    mergeMap(({ payload: { id, userID, progressPercent } }) => {
      const isReached = progressPercent === 100;
      return changeAtService(
        () => goalService.setProgress$(id, progressPercent),
        () => [
          // The past ones may have been opened, and loaded, just before.
          isReached && watchTop(store, 'AllGoals')()
            ? actions.fetchAllGoals(userID)
            : actions.fetchGoals(userID, false),
          ...(isReached ? [showSummaryCustomGoal(userID), refreshCalendar()] : []),
        ],
        // One that is gone leaves the list.
        (refusal) => concat(toRefuse()(refusal), isGone(refusal) ? of(actions.fetchGoals(userID, false)) : EMPTY),
      );
    }),
  );

interface Save {
  /** Of a goal that the service knows already. */
  id: number | null | undefined;
  userID: number;
  type: string;
  fields: object;
  /** Beside the goals that are loaded anew. */
  more?: Action[];
}

/** The editor keeps what was entered until the service has it, and closes by itself. */
function save(action: Action, { id, userID, type, fields, more = [] }: Save, { goalService }: ServiceRegistry) {
  const add = () => goalService.add$(userID, type, fields);
  return saveAtService(
    action,
    () => (id ? saveOrEnterAnew(() => goalService.set$(id, fields), add) : add()),
    () => [actions.fetchGoals(userID, false), ...more],
  );
}

const saveCustom: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.saveCustomGoal),
    mergeMap((action) => {
      const { id, userID, text } = action.payload;
      return save(action, { id, userID, type: goalTypes.custom, fields: { text } }, services);
    }),
  );

const saveWeight: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.saveWeightGoal),
    mergeMap((action) => {
      const { id, userID, weightGoal, startWeight } = action.payload;
      const { unitWeight } = units(store.getState());
      const fields = { weightGoal, startWeight, startDate: getCurrentDate(), unitWeight };
      return save(action, { id, userID, type: goalTypes.weight, fields }, services);
    }),
  );

/** The graph of food draws the goal. */
const saveNutrition: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.saveNutritionGoal),
    mergeMap((action) => {
      const { id, userID, data } = action.payload;
      const graph = store.getState().nutritionReducer[userID];
      const more = graph ? [getNutritionGraphData(userID, graph.startDate, graph.endDate)] : [];
      return save(action, { id, userID, type: goalTypes.nutrition, fields: data, more }, services);
    }),
  );

export const changeEpics = combineEpics(remove, setProgress, saveCustom, saveWeight, saveNutrition);
