import { EMPTY, filter, map, merge, mergeMap, of, take, takeUntil, zip } from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { appRehydrateFinished, clearData } from '@/core/actions';
import { AppState } from '@/core/appState';
import { combineEpics, ofAction } from '@/base/effects/epic';
import * as User from '@/base/account/selectors';
import { webSocketDisconnect } from '@/live/actions';
import { connectivityChange } from '@/live/connectivity/actions';
import { navigateTo, resetTo } from '@/navigation/actions';
import type { AppStateText } from '@/platform/appState/types';
import type { AppEpic, RootState } from '@/root/types';
import { dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { readCrashRecord } from './crashGuard';
import { fullRefresh, resume, shortResume } from './refreshLists';
import { sessionCheckEpics } from './sessionEpics';

const recordState = (currentAppState: AppStateText) =>
  actions.saveBackgroundTime({ backgroundTime: dayjs().format(), currentAppState });

/** Once for each start, when the app's logic runs and the stored state is back. */
const firstRunEpic: AppEpic = (action$, store) =>
  zip(action$.pipe(ofAction(actions.firstRun)), action$.pipe(ofAction(appRehydrateFinished))).pipe(
    mergeMap(() => {
      const record = readCrashRecord();
      if (record) return [actions.recoverFromError(record)];
      const isSignedIn = Boolean(User.signedInId(store.getState()));
      return isSignedIn ? [actions.fullRefreshApp('active'), recordState('active')] : [recordState('active')];
    }),
  );

const appStateChangeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.appStateChanged),
    mergeMap(({ payload: { nextAppState } }) => {
      const state = store.getState();
      if (!User.signedInId(state)) return EMPTY;
      const { currentAppState, backgroundTime } = state.appState;
      const asked = AppState.systemActions(currentAppState, nextAppState, backgroundTime);
      switch (asked) {
        case 'FULL_REFRESH':
          return of(actions.fullRefreshApp(nextAppState));
        case 'RESUME':
          return of(actions.resumeApp(nextAppState));
        case 'SHORT_RESUME':
          return of(actions.shortResumeApp(nextAppState));
        case 'CLOSE':
          return of(actions.AppToBackground(nextAppState));
        case null:
          return of(recordState(nextAppState));
        default:
          return asked satisfies never;
      }
    }),
  );

/** An unfinished set-up must not go on unseen below them: it starts anew when they are accepted. */
const openTerms = (state: RootState) =>
  User.own.settings(state).hasMobileSetup
    ? navigateTo('Tos', { transition: { type: 'slideVertical' }, fromResume: true })
    : resetTo('Tos', { fromResume: true });

/**
 * New terms come before everything else. Without an answer nothing is recorded, so that the next change asks again, and
 * so does the connection when it is back.
 */
const termsCheckEpic: AppEpic = (action$, store, { userService }) =>
  action$.pipe(
    ofAction(actions.fullRefreshApp),
    mergeMap(({ payload: { nextAppState } }) =>
      userService.tOSCheck$().pipe(
        mergeMap(({ data }) => [
          recordState(nextAppState),
          data.hasNewTOS ? openTerms(store.getState()) : actions.startFullRefresh(),
        ]),
        orFail(() =>
          action$.pipe(
            ofAction(connectivityChange),
            filter(({ payload: isOnline }) => isOnline),
            take(1),
            map(() => actions.fullRefreshApp(nextAppState)),
            takeUntil(action$.pipe(ofAction(actions.fullRefreshApp, clearData))),
          ),
        ),
      ),
    ),
  );

const refreshEpics: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(actions.startFullRefresh),
      map(() => fullRefresh(store.getState())),
    ),
    action$.pipe(
      ofAction(actions.resumeApp),
      map(({ payload }) => resume(store.getState(), recordState(payload.nextAppState))),
    ),
    action$.pipe(
      ofAction(actions.shortResumeApp),
      map(({ payload }) => shortResume(recordState(payload.nextAppState))),
    ),
    action$.pipe(
      ofAction(actions.AppToBackground),
      map(({ payload }) => [webSocketDisconnect(), recordState(payload.nextAppState), actions.sessionCheckOut()]),
    ),
  ).pipe(mergeMap((list) => list));

export const appStateEpics = combineEpics(
  firstRunEpic,
  appStateChangeEpic,
  termsCheckEpic,
  refreshEpics,
  sessionCheckEpics,
);
