import { map, mergeMap } from 'rxjs';
import { saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { refreshCalendar } from '@/feature/calendar/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import * as actions from '../actions';
import type { NewHabit } from '../model';
import { tellNotSaved } from './refusal';

interface Save {
  /** Of a plan that the service knows already. */
  id?: number | null | undefined;
  plan: NewHabit;
  isCustom?: boolean;
}

/** The form keeps what was entered until the service has it, and closes by itself. */
function save(action: Action, { id, plan, isCustom = false }: Save, { habitsService }: ServiceRegistry) {
  const { type, name, userID } = plan;
  const add = () => habitsService.add$(plan);
  return saveAtService(
    action,
    () => (id ? saveOrEnterAnew(() => habitsService.set$({ ...plan, id }), add) : add()),
    () => [
      ...(isCustom ? [actions.getCustomHabitList(userID)] : []),
      actions.updateHabitPlans(),
      refreshCalendar(),
      qdUsageThrowEvent(id ? EVENT_ACTION.HABIT_EDIT : EVENT_ACTION.HABIT_ADD, {
        type,
        ...(isCustom && { customText: name }),
      }),
    ],
    tellNotSaved,
    null,
  );
}

const custom: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.saveCustomHabit),
    mergeMap((action) => {
      const { currentHabitId: id, customHabit: plan } = action.payload;
      return save(action, { id, plan, isCustom: true }, services);
    }),
  );

const portionGuides: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.addPortionGuides, actions.setPortionGuides),
    mergeMap((action) => {
      const { habit: plan } = action.payload;
      return save(action, { id: actions.setPortionGuides.match(action) ? plan.id : null, plan }, services);
    }),
  );

const lesson: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.saveQuellorandHabit),
    mergeMap((action) => {
      const { currentHabitId: id, quellorandHabit: plan } = action.payload;
      return save(action, { id, plan }, services);
    }),
  );

const loadNames: AppEpic = (action$, _store, { habitsService }) =>
  action$.pipe(
    ofAction(actions.getCustomHabitList),
    mergeMap(({ payload: { userID } }) =>
      habitsService.getCustomTypeList$(userID).pipe(
        map(({ customTypes }) => actions.storeCustomTypeList(userID, customTypes)),
        orFail(),
      ),
    ),
  );

export const savingEpics = combineEpics(custom, portionGuides, lesson, loadNames);
