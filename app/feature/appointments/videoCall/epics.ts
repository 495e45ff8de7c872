import { concat, filter, mergeMap, of, switchMap, throttleTime } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { videoCall as texts } from '@/ui/texts/appointments';
import type { Appointment } from '../model';
import { videoCall } from '../selectors';
import * as actions from './actions';
import { LOBBY_STATE } from './model';

const REJOIN_PAUSE = 3000;
/** The service gives a reason that users can read. */
const REFUSED = 2102;

const join = (appointment: Appointment): Action[] => [
  actions.connectingVideoCall(),
  actions.fetchVideoCallToken(appointment.id),
  actions.storeAppointmentInfo(appointment),
  navigateTo('VideoCall', { transition: { type: 'slideHorizontal' } }),
];

const openEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.openVideoCall),
    switchMap(({ payload: { appointmentID } }) => {
      const isStillThere = watchTop(store);
      return appointmentsService.getAppointment$(appointmentID).pipe(
        mergeMap((appointment) => (isStillThere() ? join(appointment) : [])),
        orFail(() => (isStillThere() ? [showInfo(texts.error.notAvailable)] : [])),
      );
    }),
  );

const rejoinEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(actions.rejoinVideoCall),
    throttleTime(REJOIN_PAUSE),
    switchMap(({ payload: { appointmentID } }) => {
      const isStillThere = watchTop(store);
      return concat(
        of(actions.connectingVideoCall()),
        appointmentsService.getAppointment$(appointmentID).pipe(
          mergeMap((appointment) => (isStillThere() ? join(appointment) : [])),
          orFail(() => of(actions.videoCallConnectionError())),
        ),
      );
    }),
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
          const reason = refusal?.code === REFUSED ? refusal.message : '';
          const isInLobby = watchTop(store, 'VideoCall')();
          return [...(isInLobby ? [navigateBack()] : []), showInfo(texts.error.notAvailable, reason)];
        }),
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
      // The record may still hold the rating of a call that was left unexplained.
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
