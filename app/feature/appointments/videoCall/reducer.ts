import { createReducer } from '@reduxjs/toolkit';
import type { Appointment } from '../model';
import * as actions from './actions';
import { LOBBY_STATE, type CallRecord, type LobbyState } from './model';

/** The one call that can be under way. It stays as it ended until the next one begins. */
export interface VideoCallState {
  token: string | null;
  room: string | null;
  /** Its times are UTC. */
  appointment: Appointment | null;
  lobbyState: LobbyState;
  /** Of the call that has ended. */
  feedback: CallRecord;
}
const initialState: VideoCallState = {
  token: null,
  room: null,
  appointment: null,
  lobbyState: LOBBY_STATE.CONNECTING,
  feedback: {},
};

/** A restart can bring the lobby back, where nobody connects any more: it offers to join again. */
export const storedCall = ({ appointment }: VideoCallState): VideoCallState => ({
  ...initialState,
  appointment,
  lobbyState: LOBBY_STATE.CONNECTION_ERROR,
});

/** The phone's answers about the camera may come when the call has long moved on. */
const isWaiting = ({ lobbyState }: VideoCallState) =>
  lobbyState === LOBBY_STATE.CONNECTING || lobbyState === LOBBY_STATE.PERMISSION_DENIED;

export const videoCallReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeAppointmentInfo, (state, { payload: { appointment } }) => {
      state.appointment = appointment;
    })
    .addCase(actions.fetchVideoCallTokenSuccess, (state, { payload: { data } }) => {
      state.token = data.token;
      state.room = data.room;
    })
    .addCase(actions.connectingVideoCall, (state) => {
      // An old one would lead into the room of the last call.
      state.token = null;
      state.lobbyState = LOBBY_STATE.CONNECTING;
    })
    .addCase(actions.videoCallConnected, (state) => {
      if (isWaiting(state)) state.lobbyState = LOBBY_STATE.CONNECTED;
    })
    .addCase(actions.disconnectVideoCall, (state, { payload: { callObject } }) => {
      state.token = null;
      state.feedback = callObject;
      state.lobbyState = LOBBY_STATE.CALL_ENDED;
    })
    .addCase(actions.endVideoCallSession, (state, { payload: { callObject } }) => {
      state.token = null;
      state.feedback = callObject;
      state.lobbyState = LOBBY_STATE.SESSION_ENDED;
    })
    .addCase(actions.submitVideoCallFeedback, (state, { payload }) => {
      Object.assign(state.feedback, payload);
      state.lobbyState = LOBBY_STATE.RATING_FEEDBACK;
    })
    .addCase(actions.submitVideoCallRating, (state) => {
      state.feedback = {};
      state.lobbyState = LOBBY_STATE.RATING_SUBMITTED;
    })
    .addCase(actions.videoCallConnectionError, (state) => {
      state.lobbyState = LOBBY_STATE.CONNECTION_ERROR;
    })
    .addCase(actions.videoCallPermissionDenied, (state) => {
      if (isWaiting(state)) state.lobbyState = LOBBY_STATE.PERMISSION_DENIED;
    }),
);
