import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigateBack } from '@/navigation/actions';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { lens } from '@/platform/camera/index.scripted';
import { photos as library } from '@/platform/mediaPicker/index.scripted';
import { granted } from '@/platform/permissions/index.scripted';
import type { RootState } from '@/root/types';
import { PortalHost } from '@/ui/components/overlay/portal';
import { clientAccount } from '@/testing/state';
import { renderWithStore } from '@/testing/render';
import * as actions from '../../actions';
import { cameraSettings, cameraSettingsOf } from '../../cameraSettings';
import type { NewPhoto, Pose } from '../../model';
import { keyOfSeries, storedUploads } from '../../reducer';
import TakePhoto from './TakePhoto';

const DATE = '2025-03-12';
const ME = clientAccount.userid;
const SERIES = { owner: ME, userID: ME, date: DATE };

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(granted, 'now', { photo: 'authorized', camera: 'authorized' });
});

const settle = (duration = 0) => act(() => jest.advanceTimersByTimeAsync(duration));
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};
const isThere = (name: string) => screen.queryByRole('button', { name }) !== null;

function open(step?: Pose, state: Partial<RootState> = {}) {
  const params = { date: DATE, step, singlePose: step !== undefined };
  const app = renderWithStore(
    <>
      <TakePhoto routeKey="photos" params={params} />
      <PortalHost />
    </>,
    { user: clientAccount, ...state },
  );
  const sent = () => app.actions.filter(actions.uploadPhoto.match).map(({ payload }) => payload.photos);
  const hasLeft = () => app.actions.some(navigateBack.match);
  return { ...app, sent, hasLeft };
}

const picked = { uri: 'a.jpg', path: 'a.jpg', fileName: 'a.jpg', type: 'image/jpeg', fileSize: 5, width: 9, height: 9 };

test('poses are picked, skipped and taken, and go out together', async () => {
  const { sent } = open();
  await press('OK. LET’S START…');
  library.next = null;
  await press('PICK PHOTO');
  library.next = picked;
  await press('PICK PHOTO');
  await press('SKIP THIS POSE');
  await press('TAKE NOW');
  await press('Take photo');
  await press('Use');
  expect(sent()).toEqual([
    [
      { pose: 'front', fileInfo: picked },
      { pose: 'back', fileInfo: lens.photo },
    ],
  ]);
});

test('photos that were taken are there again after a restart, and are given up only by an answer', async () => {
  const before = open();
  await press('OK. LET’S START…');
  library.next = picked;
  await press('PICK PHOTO');
  const { photoUploads } = before.store.getState();
  screen.unmount();
  const { sent, hasLeft, store } = open(undefined, { photoUploads: storedUploads(photoUploads) });
  expect(screen.getByText('Side')).toBeTruthy();
  await press('Close');
  await settle(200);
  expect(hasLeft()).toBe(false);
  pressAlertButton('Cancel');
  await press('SKIP THIS POSE');
  await press('SKIP THIS POSE');
  expect(sent()).toEqual([[{ pose: 'front', fileInfo: picked }]]);
  act(() => void store.dispatch(actions.photoProgress(SERIES, { progress: 100, active: false })));
});

test('one pose alone is the one that was asked for, whatever a series has left behind', async () => {
  const kept: NewPhoto[] = [
    { pose: 'front', fileInfo: { uri: 'old front' } },
    { pose: 'side', fileInfo: { uri: 'old side' } },
  ];
  const upload = { progress: 0, active: false, retryAction: actions.uploadPhoto(ME, DATE, kept) };
  const { sent } = open('side', { photoUploads: { [ME]: { [keyOfSeries(SERIES)]: upload } } });
  library.next = picked;
  await press('PICK PHOTO');
  expect(sent()).toEqual([[kept[0], { pose: 'side', fileInfo: picked }]]);
});

test('one that waits is still there for who only looks at its pose', async () => {
  const retryAction = actions.uploadPhoto(ME, DATE, [{ pose: 'side', fileInfo: picked }]);
  const upload = { progress: 0, active: false, retryAction };
  const { hasLeft, actions: heard } = open('side', { photoUploads: { [ME]: { [keyOfSeries(SERIES)]: upload } } });
  await press('Close');
  await settle(200);
  expect([hasLeft(), heard.filter(actions.cancelPhotoUpload.match)]).toEqual([true, []]);
});

test('a picture that comes after the screen was left goes nowhere', async () => {
  const { sent, actions: heard } = open('side');
  library.next = picked;
  fireEvent.press(screen.getByRole('button', { name: 'PICK PHOTO' }));
  screen.unmount();
  await settle();
  expect([sent(), heard.filter(actions.photoProgress.match)]).toEqual([[], []]);
});

test('one pose alone cannot be skipped, and leaving sends nothing', async () => {
  const { sent, hasLeft } = open('side');
  expect(isThere('SKIP THIS POSE')).toBe(false);
  await press('Close');
  await settle(200);
  expect([sent(), hasLeft()]).toEqual([[], true]);
});

test('an upload that failed can be sent again, left for later or given up, also by who opens it later', async () => {
  const retryAction = actions.uploadPhoto(ME, DATE, [{ pose: 'front', fileInfo: picked }]);
  const { store, actions: heard, hasLeft } = open();
  const tell = (upload: object) =>
    act(() => void store.dispatch(actions.photoProgress(SERIES, { progress: 0, active: false, ...upload })));
  tell({ progress: 100 });
  expect(hasLeft()).toBe(false);
  tell({ error: true, retryAction });
  await press('Retry');
  expect(heard).toContainEqual(retryAction);
  await press('Close');
  expect(alerts.at(-1)?.title).toBe('Discard entered data?');
  pressAlertButton('Keep Photos');
  expect([hasLeft(), heard.filter(actions.cancelPhotoUpload.match)]).toEqual([true, []]);
  await press('Close');
  pressAlertButton('Discard');
  expect(heard.at(-1)).toEqual(actions.cancelPhotoUpload(ME, DATE));
});

test('the self-timer counts down, can be stopped, and is kept for this user', async () => {
  const { store } = open('front');
  store.dispatch(cameraSettings(99, { front: false }));
  await press('TAKE NOW');
  await press('Timer');
  fireEvent.press(screen.getByRole('radio', { name: '3s' }));
  expect(cameraSettingsOf(store.getState(), ME)).toEqual({ timerDuration: 3, front: true, guides: true });
  await press('Take photo');
  await settle(1500);
  expect(screen.getByText('2')).toBeTruthy();
  await press('Stop timer');
  await settle(3000);
  expect(isThere('Use')).toBe(false);
  await press('Take photo');
  for (const count of ['3', '2', '1']) {
    expect(screen.getByText(count)).toBeTruthy();
    await settle(1100);
  }
  expect(isThere('Use')).toBe(true);
});
