import { appointmentsData, appt } from './actions';
import type { Appointment } from './model';
import { appointments, storedAppointments } from './reducer';
import * as call from './videoCall/actions';

const reduce = (...actions: Parameters<typeof appointments>[1][]) =>
  actions.reduce<ReturnType<typeof appointments>>(appointments, appointments(undefined, { type: '' }));
const appointment = (id: number, more: Partial<Appointment> = {}): Appointment => ({
  id,
  startDate: '2026-03-02 09:00:00',
  endDate: '2026-03-02 09:30:00',
  ...more,
});

test('a record takes the place of the one with its id, and leaves the others', () => {
  const { appointmentsReducer } = reduce(
    appointmentsData({ 1: appointment(1), 2: appointment(2, { notes: 'Bring shoes' }) }),
    appointmentsData({ 3: appointment(3) }),
    appt(appointment(2)),
  );
  expect(appointmentsReducer.data).toEqual({ 1: appointment(1), 2: appointment(2), 3: appointment(3) });
});

test('the record is that of the last call, however it ended, until its rating is sent', () => {
  const ended = [
    call.fetchVideoCallTokenSuccess({ token: 'secret', room: 'a' }),
    call.disconnectVideoCall({ roomSid: 'RM1', roomName: 'a' }),
    call.endVideoCallSession({ roomSid: 'RM2', roomName: 'b' }),
    call.submitVideoCallFeedback({ rating: 2 }),
    call.submitVideoCallFeedback({ appointmentID: 7 }),
  ];
  expect(reduce(...ended).videoCallReducer).toMatchObject({
    token: null,
    lobbyState: 'ratingFeedback',
    feedback: { roomSid: 'RM2', roomName: 'b', rating: 2, appointmentID: 7 },
  });
  expect(reduce(...ended, call.submitVideoCallRating()).videoCallReducer.feedback).toEqual({});
});

test('a lobby that a restart has brought back no longer connects, but can join its call again', () => {
  const waiting = reduce(call.connectingVideoCall(), call.storeAppointmentInfo(appointment(7)));
  expect(storedAppointments(waiting, new Set()).videoCallReducer).toMatchObject({
    lobbyState: 'connectionError',
    appointment: { id: 7 },
  });
});
