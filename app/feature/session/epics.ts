import { concat, defer, from, map, mergeMap, of, takeUntil, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { ask } from '@/base/effects/ask';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import * as actions from '@/base/session/actions';
import { OPENING_ACCOUNT } from '@/base/session/model';
import { watchClient } from '@/base/session/watchClient';
import * as Group from '@/base/settings/selectors';
import { units } from '@/base/settings/units';
import { clearData } from '@/core/actions';
import { calendarData, refreshCalendar } from '@/feature/calendar/actions';
import { getDateRange } from '@/feature/calendar/window';
import { downloadImageProfile } from '@/feature/files/actions';
import { getUserProfiles, userProfileAction } from '@/feature/profile/actions';
import { trainingPlanLoadFailed } from '@/feature/trainingPlans/actions';
import { getMealAndTrainingPlan } from '@/feature/trainingPlans/loadPlans';
import { workoutEndEdit } from '@/feature/workout/actions';
import { resetTo } from '@/navigation/actions';
import { resetScreenNav } from '@/navigation/tabs/actions';
import { watchTop } from '@/navigation/watchTop';
import { Workflow } from '@/navigation/workflow/selectors';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { dialogs, session } from '@/ui/texts/dialogs';

/** Nobody else's days may show while the right ones are loading. */
function emptyCalendar() {
  const { startDate, endDate } = getDateRange();
  return calendarData([], startDate, endDate);
}

const title = (state: RootState) => ({ title: Group.groupName(state) });

/** Results that are being entered outlive their page: those that the trainer has agreed to discard must not come back. */
const endTracking = ({ nav }: RootState) =>
  nav.routes.flatMap(({ routeName, params }) =>
    routeName === 'WorkoutTracker' ? [workoutEndEdit(Number(params?.workoutId))] : [],
  );

/** Goes into the client's account, if there is one and the trainer has not gone elsewhere meanwhile. */
function enter(
  userid: number,
  type: string,
  store: StateReader<RootState>,
  services: ServiceRegistry,
): Observable<Action> {
  const state = store.getState();
  const isStillThere = watchTop(store);
  return services.userService.getProfile$(userid, units(state).unitBodystats).pipe(
    mergeMap(({ data }) => {
      const profile = data.usrProfile[0] ?? User.profileById(state, userid);
      if (!profile || !isStillThere()) return [];
      const opening = [
        userProfileAction(userid, profile),
        actions.saveSessionUser(userid, type, userid),
        emptyCalendar(),
        resetTo('SessionMain', title(state)),
        ...endTracking(store.getState()),
        downloadImageProfile(userid),
        refreshCalendar(),
      ];
      const plans$ = getMealAndTrainingPlan(services, state, userid).pipe(
        // The account is open all the same.
        orFail(() => of(trainingPlanLoadFailed(userid))),
      );
      return concat(from(opening), plans$);
    }),
  );
}

const open: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openSession),
    checkConnectionBefore(({ payload: { userid, type, discardsWork } }) => {
      if (!discardsWork && Workflow.routeState(store.getState()))
        return ask(dialogs.discardText, '', [
          { text: dialogs.cancel, style: 'cancel' },
          { text: dialogs.discard, style: 'destructive', actions: [actions.openSession(userid, type, true)] },
        ]);
      return whileBusy(
        OPENING_ACCOUNT,
        defer(() => enter(userid, type, store, services)).pipe(
          orFail(() => of(showInfo('', session.errorSwitchClient))),
          takeUntil(action$.pipe(ofAction(clearData))),
        ),
      );
    }),
  );

const close: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.closeSession),
    mergeMap(({ payload: { cachedUserId } }) => [
      actions.saveSessionUser(null, null, cachedUserId),
      emptyCalendar(),
      resetTo('TrainerMain', title(store.getState())),
      resetScreenNav('clientSession'),
      // The trainer's own appointments.
      refreshCalendar(),
    ]),
  );

export const sessionEpic = combineEpics(open, close);

/** Whoever looks at a client's item needs to know who the client is. What is there after a restart may be old. */
export const clientContextEpic: AppEpic = (action$, store) =>
  watchClient(action$, store).pipe(
    map((client) => User.usersNeedDownloadProfile(client === null ? [] : [client], store.getState().userProfile)),
    mergeMap((ids) => (ids.length > 0 ? [getUserProfiles(ids)] : [])),
  );
