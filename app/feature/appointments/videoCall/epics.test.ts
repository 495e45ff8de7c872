import { NEVER, Subject, throwError } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { appt } from '../actions';
import * as actions from './actions';
import { countDown } from './countdown';
import { videoCallEpics } from './epics';
import type { VideoCallToken } from './model';

const appointment = { id: 7, startDate: '2026-03-02 09:00:00', endDate: '2026-03-02 09:30:00' };
const nav = { index: 0, routes: [{ key: 'Appointment', routeName: 'Appointment' as const }] };
const run = (service: object) =>
  runEpics([videoCallEpics], { state: { nav }, services: { appointmentsService: service as never } });

test('the call opens in its lobby at once, without the key of the one before', () => {
  const answer = new Subject<typeof appointment>();
  const { dispatch, getState } = run({ getAppointment$: () => answer, getVideoCallToken$: () => NEVER });
  dispatch(actions.fetchVideoCallTokenSuccess({ token: 'of another room', room: 'other' }));
  dispatch(actions.openVideoCall(7));
  expect(getState().nav.routes.at(-1)?.routeName).toBe('VideoCall');
  expect(getState().appointments.videoCallReducer).toMatchObject({ token: null, lobbyState: 'connecting' });
  answer.next(appointment);
  expect(getState().appointments.videoCallReducer).toMatchObject({ appointment });
});

test('who has left the lobby joins no more, and is not taken back further', () => {
  const answer = new Subject<typeof appointment>();
  const { dispatch, getState, types } = run({ getAppointment$: () => answer });
  dispatch(actions.openVideoCall(7));
  dispatch(navigateBack());
  answer.next(appointment);
  answer.error(new Error('offline'));
  expect(types()).not.toContain(actions.fetchVideoCallToken.type);
  expect(getState().nav.routes.at(-1)?.routeName).toBe('Appointment');
});

test('a lobby that was covered meanwhile goes on, or offers to join again', () => {
  const [answer, key] = [new Subject<typeof appointment>(), new Subject<VideoCallToken>()];
  const { dispatch, getState } = run({ getAppointment$: () => answer, getVideoCallToken$: () => key });
  const call = () => getState().appointments.videoCallReducer;
  dispatch(appt(appointment));
  dispatch(actions.openVideoCall(7));
  expect(call().appointment?.id).toBe(7);
  dispatch(navigateTo('PaymentInfo'));
  answer.next(appointment);
  expect(key.observed).toBe(true);
  key.error(new Error('offline'));
  expect(getState().nav.routes.at(-1)?.routeName).toBe('PaymentInfo');
  expect(call().lobbyState).toBe('connectionError');
});

test('what comes late for the call before neither opens its room nor ends the new one', () => {
  const [key, again] = [new Subject<VideoCallToken>(), new Subject<typeof appointment>()];
  const getAppointment$ = jest.fn(() => NEVER).mockReturnValueOnce(again as never);
  const { dispatch, getState } = run({ getAppointment$, getVideoCallToken$: () => key });
  dispatch(navigateTo('VideoCall'));
  dispatch(actions.fetchVideoCallToken(7));
  dispatch(actions.rejoinVideoCall(7));
  dispatch(navigateBack());
  dispatch(actions.openVideoCall(8));
  key.next({ token: 'of 7', room: '7' });
  again.error(new Error('offline'));
  expect(getState().appointments.videoCallReducer).toMatchObject({ token: null, lobbyState: 'connecting' });
});

test.each([
  [{ code: 2102, message: 'Too early' }, 'Too early'],
  [{ code: 500, message: 'Oops' }, ''],
])('a refusal with %j closes the lobby', (data, reason) => {
  const { dispatch, actions: all } = run({ getVideoCallToken$: () => throwError(() => refusal(data)) });
  dispatch(navigateTo('VideoCall'));
  dispatch(actions.fetchVideoCallToken(7));
  expect(all).toEqual(expect.arrayContaining([navigateBack(), showInfo('Video call is not available', reason)]));
});

test('a call that cannot be opened does not leave its button without an answer', () => {
  const { dispatch, actions: all } = run({ getAppointment$: () => throwError(() => new Error('offline')) });
  dispatch(actions.openVideoCall(7));
  expect(all.slice(-2)).toEqual([navigateBack(), showInfo('Video call is not available')]);
});

test('joining again happens once in three seconds, and says when it fails', () => {
  const getAppointment$ = jest.fn(() => throwError(() => new Error('offline')));
  const { dispatch, getState } = run({ getAppointment$ });
  dispatch(actions.rejoinVideoCall(7));
  dispatch(actions.rejoinVideoCall(7));
  expect(getAppointment$).toHaveBeenCalledTimes(1);
  expect(getState().appointments.videoCallReducer.lobbyState).toBe('connectionError');
});

test('a low rating is explained first, and a call is rated once', () => {
  const record = { roomSid: 'RM1', roomName: 'a' };
  const { dispatch, getState, actions: all } = run({});
  const lobby = () => getState().appointments.videoCallReducer.lobbyState;
  const rate = (rating: number) =>
    dispatch(actions.ratingVideoCall(rating, 7, { ...record, rating: 1, appointmentID: 6 }));
  dispatch(actions.disconnectVideoCall(record));
  rate(2);
  expect(lobby()).toBe('ratingFeedback');
  dispatch(actions.disconnectVideoCall(record));
  rate(3);
  rate(5);
  expect(lobby()).toBe('ratingSubmitted');
  const told = all.filter(qdUsageThrowEvent.match);
  expect(told).toEqual([qdUsageThrowEvent('videoCall.rate', { rating: 3, appointmentID: 7, ...record })]);
});

test.each([
  [-90, 'Call is starting in 01:30:00', false],
  [-10, 'Call is starting in 10:00', false],
  [20, '00:40:00', false],
  [62, 'Time is up! Call is ending in 03:00', false],
  [65, 'Time is up! Call is ending in 00:00', true],
  [70, 'Time is up! Call is ending in 00:00', true],
])('%d minutes after the start the clock says "%s"', (minutes, text, isOver) => {
  expect(countDown(minutes * 60_000, 0)).toMatchObject({ text, isOver });
});
