import { concat, defer, EMPTY, map, merge, mergeMap, of, type Observable } from 'rxjs';
import { errorItemNotFound, showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { toEntryError } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { unitsShort } from '@/base/settings/units';
import { refreshCalendar } from '@/feature/calendar/actions';
import { commentClear, setNumberOfComments } from '@/feature/comments/actions';
import { commentsForWorkout } from '@/feature/comments/selectors';
import { showSummaryCardio } from '@/feature/summary/actions';
import { getClientSummaryObservable } from '@/feature/summary/clientTotals';
import { showSummary } from '@/feature/summary/kinds';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack, navigateTo, setParams } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import { formatDate } from '@/ui/format/dayTitles';
import { DisplayDateFormat } from '@/ui/format/day';
import { dialogs } from '@/ui/texts/dialogs';
import { cardio } from '@/ui/texts/tracking';
import * as actions from './actions';
import type { CardioEntry, CardioFields } from './model';
import { convertDataForRequest } from './stats';

const { errorAdd, errorSave, errorNoConnection } = dialogs;
const showProgress = startWithEndWith(actions.handleProgress(true), actions.handleProgress(false));
const tellNotSaved = () => of(actions.handleProgress(false), showInfo('', cardio.errorUnableToSave));

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openCardio),
    mergeMap(({ payload: { id, date, clientID } }): Action[] => [
      navigateTo('Cardio', {
        title: date ? formatDate(date, DisplayDateFormat) : '',
        id,
        clientID,
        transition: { type: 'slideVertical' },
      }),
      actions.updateCardio(id),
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
    mergeMap(({ payload: { id } }) => {
      const entry$ = defer(() => cardioService.get(User.getClientContext(store.getState()), id)).pipe(
        mergeMap((entry): Action[] => {
          if (!entry) return [errorItemNotFound(cardio.errorNotFound, true)];
          const { status, numberOfComments = 0 } = entry;
          // What was said about a planned one waits on the phone.
          const count = status === 'scheduled' ? [] : [setNumberOfComments({ attachTo: id, numberOfComments })];
          return [actions.addCardioEntry(entry), ...count];
        }),
        orFail((error) => of(actions.storeCardioError(id, toEntryError(error)))),
      );
      return concat(showProgress(entry$), of(setParams('Cardio', { id })));
    }),
  );

const startEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.startWorkout),
    map(({ payload: { id, date, status } }) =>
      navigateTo('CardioTimerTracker', {
        title: date,
        id,
        status,
        transition: { type: 'none', disableGesture: true },
      }),
    ),
  );

/** Saves results, and celebrates what there is to celebrate: the celebration then ends the save, or what stands in for it. */
const saveEpic: AppEpic = (action$, store, services) => {
  const save = (
    entry: CardioEntry,
    fields: CardioFields & Pick<CardioEntry, 'status'>,
    saved: Action[],
  ): Observable<Action> =>
    concat(
      of(actions.handleProgress(true)),
      defer(() =>
        services.cardioService.set(User.getClientContext(store.getState()), { ...fields, id: entry.id }),
      ).pipe(
        mergeMap(({ id, brokenRecord: record, milestoneCardio }) => {
          const end = actions.postSave(id);
          const keep = record ? actions.brokenRecord(record) : actions.removeRecords();
          if (!showSummary(entry.status, fields.status, record && [record]))
            return of(...saved, actions.removeRecords(), end);
          return concat(
            of(...saved, actions.cardioMilestone(milestoneCardio), keep),
            getClientSummaryObservable(store.getState(), services, [showSummaryCardio(id)], [end]),
          );
        }),
        orFail(tellNotSaved),
      ),
    );
  const entryOf = ({ payload: { id } }: { payload: { id: number } }) => store.getState().cardio.cardioById[id];
  return merge(
    action$.pipe(
      ofAction(actions.saveInputData),
      checkConnectionBefore((action): Observable<Action> => {
        const entry = entryOf(action);
        if (!entry) return EMPTY;
        const state = store.getState();
        const { id, data } = action.payload;
        const fields = convertDataForRequest({ data, units: unitsShort(state), exerciseID: entry.exerciseID });
        const comments = commentsForWorkout(state, id);
        // Those that waited on the phone are with the service now.
        return save(entry, { ...fields, comments }, [commentClear({ attachTo: id })]);
      }, `${errorSave}. ${errorNoConnection}`),
    ),
    action$.pipe(
      ofAction(actions.changeStatus),
      checkConnectionBefore((action) => {
        const entry = entryOf(action);
        return entry ? save(entry, action.payload.data, []) : EMPTY;
      }, `${errorAdd}. ${errorNoConnection}`),
    ),
  );
};

const targetEpic: AppEpic = (action$, store, { cardioService }) =>
  action$.pipe(
    ofAction(actions.updateTargetDetail),
    checkConnectionBefore(
      ({ payload: { id, data } }) =>
        concat(
          of(actions.handleProgress(true)),
          defer(() => cardioService.set(User.getClientContext(store.getState()), { id, targetDetail: data })).pipe(
            mergeMap((answer) => [actions.removeRecords(), actions.updateCardio(answer.id), refreshCalendar()]),
            orFail(tellNotSaved),
          ),
        ),
      `${errorAdd}. ${errorNoConnection}`,
    ),
  );

const postSaveEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.postSave),
    mergeMap(({ payload: { id } }): Action[] => {
      const { routes, index } = store.getState().nav;
      const isFormOnTop = routes[index]?.routeName === 'CardioInputsData';
      return [
        actions.removeRecords(),
        actions.removeMilestone(),
        actions.updateCardio(id),
        refreshCalendar(),
        ...(isFormOnTop ? [navigateBack()] : []),
        actions.handleProgress(false),
      ];
    }),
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
