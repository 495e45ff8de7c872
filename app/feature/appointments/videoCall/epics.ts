import { concat, EMPTY, filter, mergeMap, of, switchMap, takeUntil, throttleTime, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { topRoute } from '@/navigation/selectors';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { videoCall as texts } from '@/ui/texts/appointments';
import { findAppointment, videoCall } from '../selectors';
import { toUtcTimes } from '../times';
import * as actions from './actions';
import { LOBBY_STATE } from './model';

const REJOIN_PAUSE = 3000;
/** The service gives a reason that users can read. */
const REFUSED = 2102;

type Services = Pick<ServiceRegistry, 'appointmentsService'>;

/** For who waits in the lobby, and no longer than they do. Something else may have been opened above it. */
const join = (store: StateReader<RootState>, { appointmentsService }: Services, appointmentID: number) =>
  appointmentsService.getAppointment$(appointmentID).pipe(
    filter(() => store.getState().nav.routes.some(({ routeName }) => routeName === 'VideoCall')),
    mergeMap((appointment): Action[] => [
      actions.storeAppointmentInfo(appointment),
      actions.fetchVideoCallToken(appointmentID),
    ]),
  );

/** Closes the lobby. One that is covered offers to join again instead. */
const refuse = (store: StateReader<RootState>, reason?: string): Action[] => [
  topRoute(store.getState()) === 'VideoCall' ? navigateBack() : actions.videoCallConnectionError(),
  showInfo(texts.error.notAvailable, reason),
];

/** What comes late for one call must not reach the lobby, or the room, of the next. */
const untilNextCall = (action$: Observable<Action>) =>
  takeUntil<Action>(action$.pipe(ofAction(actions.connectingVideoCall)));

const openEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openVideoCall),
    switchMap(({ payload: { appointmentID } }) => {
      // Who has to join again joins this one, and not the call before.
      const held = findAppointment(store.getState(), appointmentID);
      return concat(
        of(actions.connectingVideoCall(), navigateTo('VideoCall', { transition: { type: 'slideHorizontal' } })),
        held ? of(actions.storeAppointmentInfo(toUtcTimes(held))) : EMPTY,
        join(store, services, appointmentID).pipe(orFail(() => refuse(store))),
      );
    }),
  );

const rejoinEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.rejoinVideoCall),
    throttleTime(REJOIN_PAUSE),
    switchMap(({ payload: { appointmentID } }) =>
      concat(
        of(actions.connectingVideoCall()),
        join(store, services, appointmentID).pipe(
          orFail(() => of(actions.videoCallConnectionError())),
          untilNextCall(action$),
        ),
      ),
    ),
  );

const tokenEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.fetchVideoCallToken),
    switchMap(({ payload: { appointmentID } }) =>
      appointmentsService.getVideoCallToken$(appointmentID).pipe(
        mergeMap((data) => [
          qdUsageThrowEvent(EVENT_ACTION.VIDEO_CALL_JOIN, { appointmentID }),
          actions.fetchVideoCallTokenSuccess(data),
        ]),
        orFail((error) => {
          const refusal = getErrorResponseData(error);
          return refuse(store, refusal?.code === REFUSED ? refusal.message : '');
        }),
        untilNextCall(action$),
      ),
    ),
  );

/** A low one is explained before it counts. */
const ratingEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.ratingVideoCall),
    // Once: a second star may be touched while the first one still glows.
    filter(() => {
      const { lobbyState } = videoCall(store.getState());
      return lobbyState === LOBBY_STATE.CALL_ENDED || lobbyState === LOBBY_STATE.SESSION_ENDED;
    }),
    mergeMap(({ payload: { rating, appointmentID, callObject } }) => {
      const feedback = { ...callObject, rating, appointmentID };
      return rating <= 2
        ? [actions.submitVideoCallFeedback(feedback)]
        : [actions.submitVideoCallRating(), qdUsageThrowEvent(EVENT_ACTION.VIDEO_CALL_RATE, feedback)];
    }),
  );

const feedbackEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.submitVideoCallFeedbackEpic),
    mergeMap(({ payload: { feedback } }) => [
      actions.submitVideoCallRating(),
      qdUsageThrowEvent(EVENT_ACTION.VIDEO_CALL_RATE, feedback),
    ]),
  );

export const videoCallEpics = combineEpics(openEpic, rejoinEpic, tokenEpic, ratingEpic, feedbackEpic);
