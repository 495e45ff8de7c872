import { concat, EMPTY, map, mergeMap, of, type Observable, type ObservableInput } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { ask } from '@/base/effects/ask';
import { sendChange, type Refusal } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import type { AppEpic } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { trainingPlanStrings as texts } from '@/ui/texts/trainingPlans';
import * as actions from './actions';
import { getNextPlanBut } from './model';

/** Why the service refuses the dates of a phase. */
const OVERLAPS = { previous: 1100, next: 1101 };

const tellRefusal = (refusal: Refusal): Observable<Action> =>
  of(showInfo('', refusal?.message || texts.errorUnableToSave));

/** Sends one change, and tells the form that waits for it how it went. */
const change = <Answer>(
  form: string | undefined,
  send: () => ObservableInput<Answer>,
  toActions: (answer: Answer) => Action[],
  refuse: (refusal: Refusal) => Observable<Action> = tellRefusal,
): Observable<Action> => {
  const tell = (progress: 'sent' | 'saved' | null) =>
    form === undefined ? EMPTY : of(actions.planFormProgress(progress && { form, isSaved: progress === 'saved' }));
  return of(null).pipe(
    checkConnectionBefore(() =>
      concat(
        tell('sent'),
        sendChange(
          send,
          // The refresh among these comes first: the form closes once it is over.
          (answer) => concat(toActions(answer), tell('saved')),
          (refusal) => concat(tell(null), refuse(refusal)),
        ),
      ),
    ),
  );
};

const add: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.addPlan),
    mergeMap(({ plan, form }) => {
      const user = User.openAccountId(store.getState());
      return change(
        form,
        () => trainingPlanService.add(user, plan),
        ({ id }) => [
          actions.selectTrainingPlan(id, user),
          actions.refreshTrainingAndMealPlan(),
          actions.setPlanType(0),
        ],
      );
    }),
  );

const save: AppEpic = (action$, _store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.savePlan),
    mergeMap(({ plan, pushBackFlag = false, form }) =>
      change(
        form,
        () => trainingPlanService.set$(plan, pushBackFlag).pipe(map(({ data }) => data)),
        () => [actions.refreshTrainingAndMealPlan()],
        (refusal) => {
          if (refusal?.code === OVERLAPS.previous)
            return of(showInfo(texts.startDateOverlapTitle, texts.startDateOverlapMessage));
          if (refusal?.code !== OVERLAPS.next) return tellRefusal(refusal);
          return ask(texts.endDateOverlapTitle, texts.endDateOverlapMessage, [
            { text: dialogs.cancel, style: 'cancel' },
            { text: 'Continue', actions: [actions.savePlan({ plan, pushBackFlag: true, form })] },
          ]);
        },
      ),
    ),
  );

const duplicate: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.saveAsPlan),
    mergeMap(({ plan: { id = 0, ...plan }, form }) => {
      const user = User.openAccountId(store.getState());
      return change(
        form,
        () => trainingPlanService.saveAs(id, plan),
        (copy) => [actions.selectTrainingPlan(copy.id, user), actions.refreshTrainingAndMealPlan()],
      );
    }),
  );

const remove: AppEpic = (action$, store, { trainingPlanService }) =>
  action$.pipe(
    ofAction(actions.deletePlan),
    mergeMap(({ planId, moveUp, nextPlanId, form }) => {
      const user = User.openAccountId(store.getState());
      const isTimeOff = nextPlanId !== undefined;
      return change(
        form,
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
      return change(
        undefined,
        () => trainingPlanService.extend(user, planId, duration, durationType),
        () => [actions.selectTrainingPlan(planId, user), actions.refreshTrainingAndMealPlan()],
      );
    }),
  );

export const changePlanEpics = combineEpics(add, save, duplicate, remove, extend);
