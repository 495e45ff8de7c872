import { map, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { ask } from '@/base/effects/ask';
import { changeAtService } from '@/base/effects/change';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { trainingPlanStrings as texts } from '@/ui/texts/trainingPlans';
import * as actions from './actions';
import { getNextPlanBut } from './model';

/** Why the service refuses the dates of a phase. */
const OVERLAPS = { previous: 1100, next: 1101 };

const tellRefusal = (refusal: Refusal): Observable<Action> =>
  of(showInfo('', refusal?.message || texts.errorUnableToSave));

const add: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.addPlan),
    mergeMap((action) => {
      const user = User.openAccountId(store.getState());
      return saveAtService(
        action,
        () => trainingPlanService.add(user, action.plan),
        ({ id }) => [
          actions.selectTrainingPlan(id, user),
          actions.refreshTrainingAndMealPlan(),
          actions.setPlanType(0),
        ],
        tellRefusal,
      );
    }),
  );

const save: AppEpic = (action$, _store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.savePlan),
    mergeMap((action) =>
      saveAtService(
        action,
        () => trainingPlanService.set$(action.plan, action.pushBackFlag ?? false).pipe(map(({ data }) => data)),
        () => [actions.refreshTrainingAndMealPlan()],
        (refusal) => {
          if (refusal?.code === OVERLAPS.previous)
            return of(showInfo(texts.startDateOverlapTitle, texts.startDateOverlapMessage));
          if (refusal?.code !== OVERLAPS.next) return tellRefusal(refusal);
          return ask(texts.endDateOverlapTitle, texts.endDateOverlapMessage, [
            { text: dialogs.cancel, style: 'cancel' },
            { text: 'Continue', actions: [{ ...action, pushBackFlag: true }] },
          ]);
        },
      ),
    ),
  );

const duplicate: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.saveAsPlan),
    mergeMap((action) => {
      const user = User.openAccountId(store.getState());
      const { id = 0, ...plan } = action.plan;
      return saveAtService(
        action,
        () => trainingPlanService.saveAs(id, plan),
        (copy) => [actions.selectTrainingPlan(copy.id, user), actions.refreshTrainingAndMealPlan()],
        tellRefusal,
      );
    }),
  );

const remove: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.deletePlan),
    mergeMap((action) => {
      const { planId, moveUp, nextPlanId } = action;
      const user = User.openAccountId(store.getState());
      const isTimeOff = nextPlanId !== undefined;
      return saveAtService(
        action,
        () =>
          isTimeOff
            ? trainingPlanService.delete(user, 0, true, nextPlanId)
            : trainingPlanService.delete(user, planId, moveUp),
        () => {
          const { plans = [], selectedPlanId } = store.getState().trainingPlans[user] ?? {};
          const isShown = !isTimeOff && selectedPlanId === planId;
          const select = isShown ? [actions.selectTrainingPlan(getNextPlanBut(plans, planId), user)] : [];
          return [...select, actions.refreshTrainingAndMealPlan()];
        },
        () => of(showInfo('', texts.errorUnableToDelete)),
      );
    }),
  );

const extend: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.extendPlan),
    mergeMap(({ planId, duration, durationType }) => {
      const user = User.openAccountId(store.getState());
      return changeAtService(
        () => trainingPlanService.extend(user, planId, duration, durationType),
        () => [actions.selectTrainingPlan(planId, user), actions.refreshTrainingAndMealPlan()],
        tellRefusal,
      );
    }),
  );

export const changePlanEpics = combineEpics(add, save, duplicate, remove, extend);
