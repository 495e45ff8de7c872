import { concat, defer, EMPTY, map, merge, mergeMap, of, type Observable } from 'rxjs';
import { errorItemNotFound, showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { followItem, saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { isGone, type Refusal } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import { unitsShort } from '@/base/settings/units';
import { refreshCalendar } from '@/feature/calendar/actions';
import { toItemFailure } from '@/feature/calendar/itemFailure';
import { busyItem } from '@/feature/calendar/model';
import { commentClear, setNumberOfComments } from '@/feature/comments/actions';
import { commentsForWorkout } from '@/feature/comments/selectors';
import { showSummaryCardio } from '@/feature/summary/actions';
import { getClientSummaryObservable } from '@/feature/summary/clientTotals';
import { showSummary } from '@/feature/summary/kinds';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState } from '@/root/types';
import { dialogs } from '@/ui/texts/dialogs';
import { cardio } from '@/ui/texts/tracking';
import * as actions from './actions';
import { toInputs, toSavedStats } from './inputs';
import type { CardioEntry, CardioFields } from './model';
import { convertDataForRequest } from './stats';

const { errorAdd, errorSave, errorNoConnection } = dialogs;

const cardioOwner = (state: RootState, id: number) => User.ownerOf(state, state.cardio.cardioById[id]?.userID);

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openCardio),
    mergeMap(({ payload: { id, clientID } }): Action[] => [
      navigateTo('Cardio', { id, clientID, transition: { type: 'slideVertical' } }),
      qdUsageThrowEvent('dialog.cardio.open'),
    ]),
  );

const closeEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.closeCardio),
    map(() => navigateBack()),
  );

const loadEpic: AppEpic = (action$, store, { cardioService }) =>
  action$.pipe(
    ofAction(actions.updateCardio),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, userID = cardioOwner(store.getState(), id), isQuiet } }) => {
        const isOnTop = watchTop(store);
        const entry$ = defer(() => cardioService.get(userID, id)).pipe(
          mergeMap((entry): Action[] => {
            if (!entry)
              return [
                actions.storeCardioError(id, 'ENTRY_DELETED'),
                ...(isQuiet ? [] : [errorItemNotFound(cardio.errorNotFound, isOnTop())]),
                refreshCalendar(),
              ];
            const { status, numberOfComments = 0 } = entry;
            // What was said about a planned one waits on the phone.
            const count = status === 'scheduled' ? [] : [setNumberOfComments({ attachTo: id, numberOfComments })];
            return [actions.addCardioEntry({ ...entry, userID }), ...count];
          }),
          orFail((cause) => toItemFailure(cause, (error) => actions.storeCardioError(id, error), isQuiet)),
        );
        return isQuiet ? entry$ : whileBusy(busyItem('cardio', id), entry$);
      },
    ),
  );

const startEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.startWorkout),
    map(({ payload: { id, status } }) =>
      navigateTo('CardioTimerTracker', {
        id,
        status,
        transition: { type: 'none', disableGesture: true },
      }),
    ),
  );

/** The service may keep a changed session under a new id. */
function follow(state: RootState, oldId: number, id: number): Action[] {
  const entry = state.cardio.cardioById[oldId];
  if (!entry || id === oldId) return [];
  return [actions.addCardioEntry({ ...entry, id }), ...followItem(state, ['Cardio'], oldId, id)];
}

const tellNotSaved = (refusal: Refusal) =>
  of(showInfo('', isGone(refusal) ? dialogs.errorGone : cardio.errorUnableToSave));

/** Those that differ from what was known: the client may have changed the others since. */
const changedFrom = (known: CardioFields, fields: CardioFields): CardioFields =>
  Object.fromEntries(Object.entries(fields).filter(([name, value]) => value !== known[name as keyof CardioFields]));

/** Saves results, and celebrates what there is to celebrate: the celebration then ends the save, or what stands in for it. */
const saveEpic: AppEpic = (action$, store, services) => {
  const { cardioService } = services;
  const save = (
    action: Action,
    entry: CardioEntry,
    fields: CardioFields & Pick<CardioEntry, 'status'>,
    saved: Action[],
    offline: string,
    known: CardioFields = {},
  ): Observable<Action> => {
    const userID = User.ownerOf(store.getState(), entry.userID);
    const entered = { ...changedFrom(known, fields), status: fields.status };
    return saveAtService(
      action,
      () =>
        saveOrEnterAnew(
          () => cardioService.set(userID, { ...entered, id: entry.id }),
          async () => {
            const { id } = await cardioService.add(userID, entry.exerciseID, entry.date, entry.targetDetail);
            return cardioService.set(userID, { ...fields, id });
          },
        ),
      ({ id, brokenRecord: record, milestoneCardio }) => {
        const done = [...saved, ...follow(store.getState(), entry.id, id)];
        const end = actions.postSave(id);
        const keep = record ? actions.brokenRecord(record) : actions.removeRecords();
        if (!showSummary(entry.status, fields.status, record && [record])) return [...done, end];
        return concat(
          of(...done, actions.cardioMilestone(milestoneCardio), keep),
          getClientSummaryObservable(store.getState(), services, userID, [showSummaryCardio(id, userID)], [end]),
        );
      },
      tellNotSaved,
      offline,
    );
  };
  const entryOf = ({ payload: { id } }: { payload: { id: number } }) => store.getState().cardio.cardioById[id];
  return merge(
    action$.pipe(
      ofAction(actions.saveInputData),
      mergeMap((action): Observable<Action> => {
        const entry = entryOf(action);
        if (!entry) return EMPTY;
        const state = store.getState();
        const { id, data } = action.payload;
        const units = unitsShort(state);
        const toFields = (stats: actions.SavedStats) =>
          convertDataForRequest({ data: stats, units, exerciseID: entry.exerciseID });
        const fields = toFields(data);
        const known = toFields(toSavedStats(toInputs(entry, units.unitDistance)));
        const comments = commentsForWorkout(state, id);
        // Those that waited on the phone are with the service now.
        const saved = [commentClear({ attachTo: id })];
        return save(action, entry, { ...fields, comments }, saved, `${errorSave}. ${errorNoConnection}`, known);
      }),
    ),
    action$.pipe(
      ofAction(actions.changeStatus),
      mergeMap((action) => {
        const entry = entryOf(action);
        return entry ? save(action, entry, action.payload.data, [], `${errorAdd}. ${errorNoConnection}`) : EMPTY;
      }),
    ),
  );
};

const targetEpic: AppEpic = (action$, store, { cardioService }) =>
  action$.pipe(
    ofAction(actions.updateTargetDetail),
    mergeMap((action) => {
      const { id: oldId, data: targetDetail } = action.payload;
      return saveAtService(
        action,
        () => cardioService.set(cardioOwner(store.getState(), oldId), { id: oldId, targetDetail }),
        ({ id }) => [...follow(store.getState(), oldId, id), actions.postSave(id)],
        tellNotSaved,
        `${errorAdd}. ${errorNoConnection}`,
      );
    }),
  );

const postSaveEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.postSave),
    mergeMap(({ payload: { id } }): Action[] => [
      actions.removeRecords(),
      actions.removeMilestone(),
      actions.updateCardio(id),
      refreshCalendar(),
    ]),
  );

export const cardioEntryEpics = combineEpics(
  openEpic,
  closeEpic,
  loadEpic,
  startEpic,
  saveEpic,
  targetEpic,
  postSaveEpic,
);
