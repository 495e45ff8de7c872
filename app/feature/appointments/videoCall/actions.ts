import { createAction } from '@reduxjs/toolkit';
import type { Appointment } from '../model';
import type { CallRecord, VideoCallToken } from './model';

const ofAppointment = (appointmentID: number) => ({ payload: { appointmentID } });

/** Opens the call of an appointment. */
export const openVideoCall = createAction('OPEN_VIDEOCALL', ofAppointment);
/** Joins it again. */
export const rejoinVideoCall = createAction('REJOIN_VIDEOCALL', ofAppointment);
export const fetchVideoCallToken = createAction('FETCH_VIDEO_CALL_TOKEN', ofAppointment);
/** The stars, from 1 to 5, for the call that has ended. */
export const ratingVideoCall = createAction(
  'RATING_VIDEO_CALL',
  (rating: number, appointmentID: number, callObject: CallRecord) => ({
    payload: { rating, appointmentID, callObject },
  }),
);
/** Sends the record of the call with what was wrong. */
export const submitVideoCallFeedbackEpic = createAction('SUBMIT_VIDEO_CALL_FEEDBACK_EPIC', (feedback: CallRecord) => ({
  payload: { feedback },
}));

// What the effects and the room store.

/** The appointment of the call, with its times in UTC. */
export const storeAppointmentInfo = createAction('STORE_APPOINTMENT_INFO', (appointment: Appointment) => ({
  payload: { appointment },
}));
export const fetchVideoCallTokenSuccess = createAction('FETCH_VIDEO_CALL_TOKEN_SUCCESS', (data: VideoCallToken) => ({
  payload: { data },
}));

// Where the call stands.

export const connectingVideoCall = createAction('CONNECTING_VIDEO_CALL');
export const videoCallConnected = createAction('VIDEO_CALL_CONNECTED');
const ofCall = (callObject: CallRecord) => ({ payload: { callObject } });
/** The user has left it. */
export const disconnectVideoCall = createAction('DISCONNECT_VIDEO_CALL', ofCall);
/** Its time is over. */
export const endVideoCallSession = createAction('END_VIDEO_CALL_SESSION', ofCall);
/** Asks what was wrong with it. */
export const submitVideoCallFeedback = createAction<CallRecord>('SUBMIT_VIDEO_CALL_FEEDBACK');
/** Thanks for the rating. */
export const submitVideoCallRating = createAction('SUBMIT_VIDEO_CALL_RATING');
export const videoCallConnectionError = createAction('VIDEO_CALL_CONNECTION_ERROR');
export const videoCallPermissionDenied = createAction('VIDEO_CALL_PERMISSION_DENIED');
