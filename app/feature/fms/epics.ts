import { concat, concatMap, defer, EMPTY, from, map, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { toEntryError } from '@/base/effects/entryErrors';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { sendChange } from '@/base/effects/change';
import { saveAtService } from '@/base/saving/saveAtService';
import { units } from '@/base/settings/units';
import { refreshCalendar } from '@/feature/calendar/actions';
import { tellNotAdded, whileCalendarLoads } from '@/feature/calendar/addToDates';
import { userProfileUpdate } from '@/feature/profile/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import type { AppEpic, ServiceRegistry } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { fms as texts } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { fmsChangeEpics, whileInProgress } from './changeEpics';
import { otherType, withoutScores, type FmsAssessment } from './model';
import { assessment, chosenType, idOfDay } from './selectors';

const offline = (failure: string) => `${failure}. ${dialogs.errorNoConnection}`;

/**
 * A copy that was loaded before stays when the service cannot be reached. What is gone leaves the calendar, too: its day
 * would else open it again instead of getting a new one.
 */
const load = (
  { fmsService }: ServiceRegistry,
  userID: number,
  id: number,
  toActions: (record: FmsAssessment) => Action[] = (record) => [actions.fms(record)],
): Observable<Action> =>
  defer(() => fmsService.get(userID, id)).pipe(
    mergeMap(toActions),
    orFail((error) => (toEntryError(error) === 'ENTRY_DELETED' ? [actions.fmsNotFound(id), refreshCalendar()] : EMPTY)),
  );

const openEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openFMS),
    mergeMap(({ payload: { id, date, transitionType = 'slideVertical', isNavigatedFromGraph } }) =>
      whileInProgress(store, (userID) => {
        const params = { id, date, transition: { type: transitionType }, isNavigatedFromGraph };
        return concat(
          of(
            navigateTo('FMS', params, isNavigatedFromGraph ? `FMS_${id}` : 'FMS'),
            qdUsageThrowEvent(EVENT_ACTION.DIALOG_FMS_OPEN),
          ),
          load(services, userID, id),
        );
      }),
    ),
  );

const loadEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.updateFms),
    mergeMap(({ payload: { id } }) => whileInProgress(store, (userID) => load(services, userID, id))),
  );

const saveEpic: AppEpic = (action$, store, { fmsService }) =>
  action$.pipe(
    ofAction(actions.saveFMS),
    mergeMap((action) => {
      const { unitBodystats } = units(store.getState());
      const saved = { ...action.payload, status: 'tracked' } as const;
      return saveAtService(
        action,
        () => fmsService.set({ ...saved, unitBodystats }),
        // Loaded anew it has its scores; if that fails it has at least what was entered.
        () => [actions.fms(withoutScores(saved)), actions.updateFms(saved.id), refreshCalendar()],
        () => of(showInfo('', texts.errorUnableToSave)),
        offline(dialogs.errorSave),
      );
    }),
  );

const switchEpic: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.switchFMS),
    checkConnectionBefore(({ payload: { id } }) => {
      if (assessment(store.getState(), id)?.status !== 'scheduled') return EMPTY;
      return whileInProgress(store, (userID) => {
        const profile = { id: userID, settings: { fmsType: otherType(chosenType(store.getState())) } };
        return userService.setProfile$(profile).pipe(
          map(() => userProfileUpdate(userID, profile)),
          orFail((error) => (getErrorResponseData(error) ? of(showInfo('', texts.errorTypeIsNotChanged)) : EMPTY)),
        );
      });
    }, offline(dialogs.errorSave)),
  );

/** The choice shows at once, and stays when it could not be saved. */
const chooseTypeEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.updateFmsType),
    checkConnectionBefore(
      ({ payload: { id, type } }) =>
        whileInProgress(store, (userID) => {
          const profile = { id: userID, settings: { fmsType: type } };
          const save = () =>
            services.userService.setProfile$(profile).pipe(concatMap(() => services.fmsService.set({ id, type })));
          return concat(
            of(userProfileUpdate(userID, profile)),
            sendChange(
              save,
              () => load(services, userID, id),
              (refusal) => of(showInfo('', refusal?.message || texts.errorTypeNotSaved)),
            ),
          );
        }),
      offline(dialogs.errorSave),
    ),
  );

/** Days that have a movement screen already keep it. The first day that fails ends the rest. */
const addEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.addFMS),
    checkConnectionBefore(({ payload: { dates } }) => {
      const [date] = dates;
      if (dates.length === 1 && date !== undefined) return of(actions.checkDateForFms(date));
      const state = store.getState();
      const userID = User.openAccountId(state);
      const freeDates = dates.filter((day) => idOfDay(state, day) === undefined);
      const added$ = from(freeDates).pipe(
        concatMap((day) =>
          defer(() => services.fmsService.add(userID, day)).pipe(concatMap(({ id }) => load(services, userID, id))),
        ),
      );
      const end$ = defer(() => {
        InfoBlock.showAddedBlock();
        return of(refreshCalendar());
      });
      // The days before it have theirs.
      const tellFailure = () => concat(tellNotAdded(), of(refreshCalendar()));
      return whileCalendarLoads(store, concat(added$, end$).pipe(orFail(tellFailure)));
    }, offline(dialogs.errorAdd)),
  );

const checkDateEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.checkDateForFms),
    mergeMap(({ payload: { date } }) => {
      const state = store.getState();
      const found = idOfDay(state, date);
      if (found !== undefined) return of(actions.openFMS(found, date));
      const userID = User.openAccountId(state);
      const add$ = defer(() => services.fmsService.add(userID, date)).pipe(
        mergeMap(({ id }) =>
          concat(
            load(services, userID, id, () => [actions.openFMS(id, date)]),
            of(refreshCalendar()),
          ),
        ),
        orFail(tellNotAdded),
      );
      return whileCalendarLoads(store, steer(store, add$, actions.openFMS));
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
