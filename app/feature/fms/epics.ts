import { concat, concatMap, defer, EMPTY, map, mergeMap, of, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { followItem, saveOrEnterAnew } from '@/base/effects/entryErrors';
import { combineEpics, ofAction, switchMapBy, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { saveAtService } from '@/base/saving/saveAtService';
import { units } from '@/base/settings/units';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addToDates, tellNotAdded } from '@/feature/calendar/addToDates';
import { toItemFailure } from '@/feature/calendar/itemFailure';
import { busyItem, openingDay } from '@/feature/calendar/model';
import { findItem } from '@/feature/calendar/selectors';
import { userProfileUpdate } from '@/feature/profile/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { fms as texts } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { fmsChangeEpics } from './changeEpics';
import { otherType, toEntries, withEntered, withoutScores, type FmsAssessment } from './model';
import { assessment, chosenType, idOfDay } from './selectors';

const offline = (failure: string) => `${failure}. ${dialogs.errorNoConnection}`;

const load = ({ fmsService }: ServiceRegistry, userID: number, id: number): Observable<Action> =>
  defer(() => fmsService.get(userID, id)).pipe(
    map((record): Action => actions.fms(record)),
    orFail((cause) => toItemFailure(cause, (error) => actions.fmsFailed(id, error))),
  );

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openFMS),
    mergeMap(({ payload }) => {
      const { id, userID: clientID, date, transitionType: type = 'slideVertical', isNavigatedFromGraph } = payload;
      return [
        navigateTo('FMS', { id, clientID, date, transition: { type }, isNavigatedFromGraph }),
        qdUsageThrowEvent(EVENT_ACTION.DIALOG_FMS_OPEN),
      ];
    }),
  );

const loadEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.updateFms),
    switchMapBy(
      ({ payload }) => payload.id,
      ({ payload: { id, userID } }) => whileBusy(busyItem('fms', id), load(services, userID, id)),
    ),
  );

const saveEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(actions.saveFMS),
    mergeMap((action) => {
      const { unitBodystats } = units(store.getState());
      const { record: opened, entered } = action.payload;
      const { id: oldId, userID, date, type } = opened;
      const save = async (now: FmsAssessment) => {
        const exercises = Object.values(withEntered(toEntries(now), entered));
        const record: FmsAssessment = { ...now, type, exercises, status: 'tracked' };
        await fmsService.set({ ...record, unitBodystats });
        return record;
      };
      return saveAtService(
        action,
        () =>
          saveOrEnterAnew(
            async () => save(await fmsService.get(userID, oldId).catch(() => opened)),
            async () => save({ ...opened, id: (await fmsService.add(userID, date)).id }),
          ),
        (record) => [
          // Loaded anew it has its scores; if that fails it has at least what was entered.
          actions.fms(withoutScores(record)),
          ...followItem(store.getState(), ['FMS', 'FMSEdit'], oldId, record.id),
          ...(record.id === oldId ? [] : [actions.fmsRemoved(oldId)]),
          actions.updateFms(record.id, userID),
          refreshCalendar(),
        ],
        () => of(showInfo('', texts.errorUnableToSave)),
        offline(dialogs.errorSave),
      );
    }),
  );

const switchEpic: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.switchFMS),
    checkConnectionBefore(({ payload: { id, userID } }) => {
      const state = store.getState();
      if (assessment(state, id)?.status !== 'scheduled') return EMPTY;
      const profile = { id: userID, settings: { fmsType: otherType(chosenType(state, userID)) } };
      const switch$ = sendChange(
        () => userService.setProfile$(profile),
        () => [userProfileUpdate(userID, profile)],
        () => [showInfo('', texts.errorTypeIsNotChanged)],
      );
      return whileBusy(busyItem('fms', id), switch$);
    }, offline(dialogs.errorSave)),
  );

const chooseTypeEpic: AppEpic = (action$, _store, services) =>
  action$.pipe(
    ofAction(actions.updateFmsType),
    checkConnectionBefore(({ payload: { id, userID, type } }) => {
      const profile = { id: userID, settings: { fmsType: type } };
      const choose$ = sendChange(
        () => services.userService.setProfile$(profile).pipe(concatMap(() => services.fmsService.set({ id, type }))),
        () => concat(of(userProfileUpdate(userID, profile)), load(services, userID, id)),
        (refusal) => of(showInfo('', refusal?.message || texts.errorTypeNotSaved)),
      );
      return whileBusy(busyItem('fms', id), choose$);
    }, offline(dialogs.errorSave)),
  );

/** What only the app remembers of a day may have been moved or deleted elsewhere since: it is loaded first. */
function loadRemembered(state: RootState, services: ServiceRegistry, date: string, userID: number) {
  const id = idOfDay(state, date, userID);
  return id === undefined || findItem(state, date, id, 'fms') ? EMPTY : load(services, userID, id);
}

/** Days that have a movement screen already keep it. */
const addEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.addFMS),
    checkConnectionBefore(({ payload: { dates, userID } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(actions.checkDateForFms(date, userID));
      const add$ = defer(() => {
        const state = store.getState();
        const freeDates = dates.filter((day) => idOfDay(state, day, userID) === undefined);
        return addToDates(userID, freeDates, (day) => services.fmsService.add(userID, day), InfoBlock.showAddedBlock);
      });
      const state = store.getState();
      return concat(...dates.map((day) => loadRemembered(state, services, day, userID)), add$);
    }, offline(dialogs.errorAdd)),
  );

const checkDateEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.checkDateForFms),
    mergeMap(({ payload: { date, userID } }) => {
      const add$ = defer(() => services.fmsService.add(userID, date)).pipe(
        mergeMap(({ id }) => [actions.openFMS({ id, userID, date }), refreshCalendar()]),
        orFail(tellNotAdded),
      );
      const open$ = defer(() => {
        const found = idOfDay(store.getState(), date, userID);
        return found === undefined ? add$ : of(actions.openFMS({ id: found, userID, date }));
      });
      const remembered$ = loadRemembered(store.getState(), services, date, userID);
      return whileBusy(openingDay(userID), steer(store, concat(remembered$, open$), actions.openFMS));
    }),
  );

export const fmsEpic = combineEpics(
  fmsChangeEpics,
  openEpic,
  switchEpic,
  saveEpic,
  loadEpic,
  addEpic,
  chooseTypeEpic,
  checkDateEpic,
);
