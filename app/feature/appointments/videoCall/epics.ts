import { concat, defer, filter, mergeMap, of, switchMap, takeUntil, throttleTime, type Observable } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action, type StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { steer } from '@/navigation/steer';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic, RootState, ServiceRegistry } from '@/root/types';
import { videoCall as texts } from '@/ui/texts/appointments';
import { videoCall } from '../selectors';
import * as actions from './actions';
import { LOBBY_STATE } from './model';

const REJOIN_PAUSE = 3000;
/** The service gives a reason that users can read. */
const REFUSED = 2102;

type Services = Pick<ServiceRegistry, 'appointmentsService'>;

/** For who waits in the lobby, and no longer than they do. */
const join = (store: StateReader<RootState>, { appointmentsService }: Services, appointmentID: number) =>
  defer(() => {
    const isStillThere = watchTop(store, 'VideoCall');
    return appointmentsService
      .getAppointment$(appointmentID)
      .pipe(
        mergeMap((appointment): Action[] =>
          isStillThere() ? [actions.storeAppointmentInfo(appointment), actions.fetchVideoCallToken(appointmentID)] : [],
        ),
      );
  });

/** What comes late for one call must not reach the lobby, or the room, of the next. */
const untilNextCall = (action$: Observable<Action>) =>
  takeUntil<Action>(action$.pipe(ofAction(actions.connectingVideoCall)));

const openEpic: AppEpic = (action$, store, services) =>
  action$.pipe(
    ofAction(actions.openVideoCall),
    switchMap(({ payload: { appointmentID } }) =>
      concat(
        of(actions.connectingVideoCall(), navigateTo('VideoCall', { transition: { type: 'slideHorizontal' } })),
        steer(
          store,
          join(store, services, appointmentID).pipe(orFail(() => [navigateBack(), showInfo(texts.error.notAvailable)])),
        ),
      ),
    ),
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
    switchMap(({ payload: { appointmentID } }) => {
      const token$ = appointmentsService.getVideoCallToken$(appointmentID).pipe(
        mergeMap((data) => [
          qdUsageThrowEvent(EVENT_ACTION.VIDEO_CALL_JOIN, { appointmentID }),
          actions.fetchVideoCallTokenSuccess(data),
        ]),
        orFail((error) => {
          const refusal = getErrorResponseData(error);
          return [navigateBack(), showInfo(texts.error.notAvailable, refusal?.code === REFUSED ? refusal.message : '')];
        }),
        untilNextCall(action$),
      );
      return steer(store, token$);
    }),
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
