import {
  EMPTY,
  filter,
  interval,
  map,
  merge,
  mergeMap,
  Observable,
  of,
  pairwise,
  startWith,
  take,
  takeUntil,
  zip,
  type ObservableInput,
} from 'rxjs';
import { orFail } from '@/base/effects/orFail';
import { appRehydrateFinished, clearData } from '@/core/actions';
import { AppState } from '@/core/appState';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { isAnswered } from '@/base/effects/request';
import * as User from '@/base/account/selectors';
import { watchClock } from '@/core/clock';
import { webSocketDisconnect } from '@/live/actions';
import { connectivityChange } from '@/live/connectivity/actions';
import { navigateTo, resetTo } from '@/navigation/actions';
import { readAppState } from '@/platform/appState';
import type { AppEpic, RootState } from '@/root/types';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { readCrashRecord } from './crashGuard';
import { refreshList } from './refreshLists';
import { sessionCheckEpics } from './sessionEpics';

/** Without a change as it is by now: who has left the app again, or not opened it yet, is to find all anew later. */
const recordState = (currentAppState = readAppState()) =>
  actions.saveBackgroundTime({ backgroundTime: dayjs().format(), currentAppState });

/** Once for each start, when the app's logic runs and the stored state is back. */
const firstRunEpic: AppEpic = (action$, store) =>
  zip(action$.pipe(ofAction(actions.firstRun)), action$.pipe(ofAction(appRehydrateFinished))).pipe(
    mergeMap(() => {
      const record = readCrashRecord();
      if (record) return [actions.recoverFromError(record)];
      const isSignedIn = Boolean(User.signedInId(store.getState()));
      return isSignedIn ? [actions.fullRefreshApp('start'), recordState()] : [recordState()];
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
          return of(actions.fullRefreshApp());
        case 'RESUME':
          return of(actions.resumeApp());
        case 'SHORT_RESUME':
          return of(actions.shortResumeApp());
        case 'CLOSE':
          return of(actions.AppToBackground());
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

/** Until the terms are asked for again, in milliseconds. */
const TERMS_PAUSE = 30_000;

/**
 * New terms come before everything else. Without an answer nothing is recorded, so that the next change asks again, and
 * so does the connection when it is back, or a while later. An unusable answer says nothing of new terms.
 */
const termsCheckEpic: AppEpic = (action$, store, { userService }) => {
  const untilNextTry = () => {
    const isBack$ = action$.pipe(
      ofAction(connectivityChange),
      filter(({ payload: isOnline }) => isOnline),
    );
    // Nobody looks at what an app in the background loads.
    const isLater$ = interval(TERMS_PAUSE).pipe(filter(() => readAppState() !== 'background'));
    return merge(isBack$, isLater$).pipe(take(1), takeUntil(action$.pipe(ofAction(actions.fullRefreshApp, clearData))));
  };
  return action$.pipe(
    ofAction(actions.fullRefreshApp),
    mergeMap(({ payload: { occasion } }) => {
      const goOn = (hasNewTOS: boolean): Action[] => [
        recordState(),
        hasNewTOS ? openTerms(store.getState()) : actions.startFullRefresh(occasion),
      ];
      return userService.tOSCheck$().pipe(
        mergeMap(({ data }) => goOn(data.hasNewTOS)),
        orFail((error): ObservableInput<Action> =>
          isAnswered(error)
            ? goOn(false)
            : // What the first screen has asked for by itself will have failed as well.
              untilNextTry().pipe(map(() => actions.fullRefreshApp())),
        ),
      );
    }),
  );
};

/** Midnight, for whoever is up. Who comes back on another day gets what belongs to it with all the rest. */
const newDay: AppEpic = (action$, store) =>
  merge(
    new Observable<void>((clock) => watchClock(() => clock.next())).pipe(
      filter(
        () => Boolean(User.signedInId(store.getState())) && store.getState().appState.currentAppState !== 'background',
      ),
      map(() => true),
    ),
    action$.pipe(
      ofAction(actions.startFullRefresh, actions.resumeApp),
      map(() => false),
    ),
  ).pipe(
    startWith(false),
    map((isOpen) => ({ isOpen, day: getCurrentDate() })),
    pairwise(),
    filter(([before, now]) => now.isOpen && now.day !== before.day),
    mergeMap(() => refreshList(store.getState(), 'midnight')),
  );

const refreshEpics: AppEpic = (action$, store) =>
  merge(
    action$.pipe(
      ofAction(actions.startFullRefresh),
      map(({ payload }) => refreshList(store.getState(), payload.occasion)),
    ),
    action$.pipe(
      ofAction(actions.resumeApp),
      map(() => {
        const state = store.getState();
        const isSameDay = dayjs().isSame(state.appState.backgroundTime, 'day');
        const list = isSameDay ? refreshList(state, 'minutes') : refreshList(state, 'minutes', 'midnight');
        return [recordState('active'), ...list];
      }),
    ),
    action$.pipe(
      ofAction(actions.shortResumeApp),
      map(() => [recordState('active'), ...refreshList(store.getState(), 'seconds')]),
    ),
    action$.pipe(
      ofAction(actions.AppToBackground),
      map(() => [webSocketDisconnect(), recordState('background'), actions.sessionCheckOut()]),
    ),
  ).pipe(mergeMap((list) => list));

export const appStateEpics = combineEpics(
  firstRunEpic,
  appStateChangeEpic,
  termsCheckEpic,
  refreshEpics,
  newDay,
  sessionCheckEpics,
);
