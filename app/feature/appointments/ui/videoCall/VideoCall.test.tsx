import { act, fireEvent, screen } from '@testing-library/react-native';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { granted } from '@/platform/permissions/index.scripted';
import { scriptedRoom } from '@/platform/videoRoom/index.scripted';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { connectingVideoCall, fetchVideoCallTokenSuccess, storeAppointmentInfo } from '../../videoCall/actions';
import VideoCall from './VideoCall';

const START = Date.UTC(2026, 2, 2, 9);
const settle = () => act(async () => jest.advanceTimersByTimeAsync(0));

beforeEach(() => jest.useFakeTimers({ now: START + 62 * 60_000 }));
afterEach(() => {
  granted.now = {};
  granted.whenAsked = {};
  jest.useRealTimers();
});

async function join() {
  const rendered = renderWithStore(<VideoCall />, { user: trainerAccount });
  const appointment = { id: 7, startDate: '2026-03-02 09:00:00', endDate: '2026-03-02 09:30:00' };
  act(() => {
    rendered.store.dispatch(connectingVideoCall());
    rendered.store.dispatch(storeAppointmentInfo(appointment));
    rendered.store.dispatch(fetchVideoCallTokenSuccess({ token: 'key', room: 'a' }));
  });
  await settle();
  const lobby = () => rendered.store.getState().appointments.videoCallReducer.lobbyState;
  return { ...rendered, lobby };
}

test('shows who is there, and tells the end of the call once', async () => {
  const { actions, lobby } = await join();
  const partner = { identity: '21', sid: 'PA1' };
  const sound = { kind: 'audio', participantSid: 'PA1', trackSid: 'MT1' } as const;
  const room = scriptedRoom.now;
  act(() => room?.onConnect({ roomSid: 'RM1', roomName: 'a', participants: [{ identity: '1', sid: 'PA0' }] }));
  expect(screen.queryByLabelText('The other side is muted')).toBeNull();
  act(() => room?.onEnter(partner));
  expect(screen.getByLabelText('The other side is muted')).toBeOnTheScreen();
  act(() => {
    room?.onTrackOn(sound);
    room?.onTrackOn({ ...sound, kind: 'video', trackSid: 'MT2' });
  });
  expect(screen.queryByLabelText('The other side is muted')).toBeNull();
  expect(screen.getByLabelText('Video MT2')).toBeOnTheScreen();

  const last = scriptedRoom.now;
  fireEvent.press(screen.getByRole('button', { name: 'End call' }));
  act(() => last?.onDisconnect());
  expect(lobby()).toBe('callEnded');
  expect(actions.filter(qdUsageThrowEvent.match).map(({ payload }) => payload.extraParams)).toEqual([
    { roomSid: 'RM1', roomName: 'a', appointmentID: 7, minutes: 62 },
  ]);
});

test('the session ends by itself 65 minutes after its start', async () => {
  const { lobby } = await join();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('Time is up! Call is ending in 02:58')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(3 * 60_000));
  expect(lobby()).toBe('sessionEnded');
  expect(scriptedRoom.now).toBeNull();
});

test('who comes back stays, also when the old connection ends later', async () => {
  await join();
  const room = scriptedRoom.now;
  const old = { identity: '21', sid: 'PA1' };
  act(() => room?.onConnect({ roomSid: 'RM1', roomName: 'a', participants: [old] }));
  act(() => {
    room?.onEnter({ ...old, sid: 'PA2' });
    room?.onTrackOn({ kind: 'video', participantSid: 'PA2', trackSid: 'MT2' });
    room?.onLeave(old);
  });
  expect(screen.getByLabelText('Video MT2')).toBeOnTheScreen();
});

test.each([
  ['microphone', 'restricted'],
  ['camera', 'undetermined'],
] as const)('without the %s, which is %s, there is no call', async (kind, status) => {
  granted.now = { [kind]: status };
  granted.whenAsked = { camera: 'denied' };
  const { lobby } = await join();
  expect(lobby()).toBe('permissionDenied');
  expect(scriptedRoom.now).toBeNull();
});

test('the call begins once the user allows it', async () => {
  granted.now = { camera: 'undetermined', microphone: 'undetermined' };
  const { lobby } = await join();
  expect(lobby()).toBe('connected');
});
