import { EMPTY, of, Subject, throwError } from 'rxjs';
import { showInfo, showPromt } from '@/base/alerts/actions';
import { itemNotFoundEpic } from '@/base/alerts/epics';
import { cancelUpload } from '@/core/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateTo } from '@/navigation/actions';
import { topRoute } from '@/navigation/selectors';
import type { TransitionType } from '@/navigation/model';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { started } from '@/platform/transfer/index.scripted';
import type { BackgroundUpload } from '@/platform/transfer/types';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import { uploaderEpic } from '@/feature/files/uploaderEpic';
import { addProfileIcon, openProfile, updateUserProfile, userProfileAssign, userProfileUpdate } from './actions';
import { profileEpic } from './epics';
import { isUploadingProfilePhoto } from './selectors';

const CLIENT = clientAccount.userid;
/** Those that the client still has: another one was taken away by somebody else. */
const tags = { user: ['Marathon'] };

const settle = () => new Promise(setImmediate);

/** This user has cut a client's new picture, and half of it is sent. */
async function start(user = trainerAccount) {
  started.length = 0;
  const getProfile$ = jest.fn((id: number) => of({ data: { usrProfile: [{ id, profileIconVersion: 2, tags }] } }));
  const app = runEpics([uploaderEpic, profileEpic], {
    state: { user, userProfile: { [CLIENT]: { firstName: 'Ann', tags: { user: ['Morning', 'Marathon'] } } } },
    services: { userService: { getProfile$: getProfile$ as never } },
  });
  app.dispatch(addProfileIcon({ userid: CLIENT, uri: '/cut.jpg', contentType: 'image/jpeg' }));
  await settle();
  const [transfer] = started;
  if (transfer?.kind !== 'uploadInBackground') throw new Error('Nothing is sent');
  transfer.onProgress?.(50, 100);
  const uploader = () => app.getState().uploader;
  return { ...app, transfer: transfer as typeof transfer & BackgroundUpload, uploader };
}

test('a cut picture is sent, and shows wherever the user does', async () => {
  const { transfer, uploader, getState, types } = await start();
  expect(JSON.parse(transfer.data)).toMatchObject({ attachTo: CLIENT, attachType: 'profileIcon' });
  expect(transfer.file).toMatchObject({ uri: '/cut.jpg', fileName: 'ProfileIcon', type: 'image/jpeg' });
  expect(uploader().inProgressItem.progress).toBe(50);

  transfer.answer(200, { id: 9 });
  await settle();
  expect(getState().userProfile[CLIENT]).toEqual({ id: CLIENT, firstName: 'Ann', profileIconVersion: 2, tags });
  expect(types()).toContain('CLIENT_LIST_REFRESH');
  expect(uploader().queue).toEqual([]);
});

test('a client has no list of clients', async () => {
  const { transfer, types } = await start(clientAccount);
  transfer.answer(200, { id: 9 });
  await settle();
  expect(types()).toContain('USER_PROFILE_ASSIGN');
  expect(types()).not.toContain('CLIENT_LIST_REFRESH');
});

test('a picture that the service refuses is told, and waits for another try, or for another picture', async () => {
  const { actions, dispatch, transfer, uploader, types, getState } = await start();
  expect(isUploadingProfilePhoto(getState(), CLIENT)).toBe(true);
  transfer.answer(500);
  await settle();
  expect(uploader().queue).toMatchObject([{ failed: true }]);
  expect(types()).not.toContain('UPDATE_USER_PROFILE');
  expect(isUploadingProfilePhoto(getState(), CLIENT)).toBe(false);

  const question = actions.find(showPromt.match)?.payload.buttons;
  question?.find(({ text }) => text === 'Retry')?.onPress?.();
  await settle();
  expect([started.length, isUploadingProfilePhoto(getState(), CLIENT)]).toEqual([2, true]);
  started[1]?.answer(500);
  await settle();
  dispatch(addProfileIcon({ userid: CLIENT, uri: '/other.jpg', contentType: 'image/jpeg' }));
  expect(uploader().queue).toMatchObject([{ fileInfo: { uri: '/other.jpg' } }]);
});

test('cancelling ends the transfer of that picture only', async () => {
  const { dispatch, transfer, uploader, types } = await start();
  dispatch(cancelUpload({ id: -5 }));
  expect(transfer.signal?.aborted).toBe(false);
  dispatch(cancelUpload({ id: uploader().inProgressItem.id }));
  expect(transfer.signal?.aborted).toBe(true);
  await settle();
  expect(uploader().queue).toEqual([]);
  expect(types()).not.toContain('UPDATE_USER_PROFILE');
});

test('offline only a known profile opens', async () => {
  const { dispatch, actions } = runEpics([profileEpic], {
    state: { user: trainerAccount, userProfile: { [CLIENT]: { firstName: 'Ann' } }, session: { userid: CLIENT } },
  });
  const open = async (...asked: Parameters<typeof openProfile>) => {
    actions.length = 0;
    dispatch(openProfile(...asked));
    await settle();
    return actions.slice(1);
  };
  const opened = (id: number, type: TransitionType) =>
    navigateTo('Profile', { title: 'Profile', id, mode: undefined, transition: { type } });

  expect(await open()).toEqual([opened(CLIENT, 'slideVertical'), qdUsageThrowEvent('dialog.profile.open')]);
  expect(await open(5, 'slideHorizontal', undefined, 'clientList')).toEqual([
    opened(5, 'slideHorizontal'),
    qdUsageThrowEvent('dialog.profile.open', { from: 'clientList' }),
  ]);
  setConnection({ type: 'none' });
  expect(await open(6)).toEqual([showInfo('Please check your internet connection')]);
  expect(await open(CLIENT)).toHaveLength(2);
  setConnection({ type: 'wifi' });
});

test.each([
  ['is refused', throwError(() => new Error('refused'))],
  ['is unknown to the service', of({ data: { usrProfile: [] } })],
])('a page is left whose profile %s; no other page is', async (_, answer$) => {
  const { dispatch, types, getState } = runEpics([profileEpic, itemNotFoundEpic], {
    state: { user: trainerAccount },
    services: { userService: { getClientSummary$: () => EMPTY, getProfile$: () => answer$ as never } },
  });
  dispatch(navigateTo('Profile', { id: 6 }));
  dispatch(updateUserProfile(5));
  expect(types()).not.toContain('SHOW_INFO');
  dispatch(updateUserProfile(6));
  expect(types()).toContain('SHOW_INFO');
  expect(topRoute(getState())).not.toBe('Profile');
});

test.each([
  ['of a form', userProfileUpdate(CLIENT, { city: 'Leeds' })],
  ['of a choice that showed before', userProfileAssign(CLIENT, { city: 'Bristol' })],
])('a profile that was asked for before a save does not undo it, and is asked for again: %s', (_, save) => {
  const answers = [new Subject<object>(), new Subject<object>()];
  const asked = [...answers];
  const { dispatch, getState } = runEpics([profileEpic], {
    state: { user: trainerAccount, userProfile: { [CLIENT]: { city: 'Bristol' } } },
    services: { userService: { getProfile$: () => asked.shift() as never } },
  });
  dispatch(updateUserProfile(CLIENT));
  dispatch(save);
  const cities = ['Hull', 'York'].map((city, i) => {
    answers[i]?.next({ data: { usrProfile: [{ id: CLIENT, city }] } });
    return getState().userProfile[CLIENT]?.city;
  });
  expect(cities).toEqual([save.payload.profile.city, 'York']);
});

test('who asks for a profile that is on its way gets it once more, and causes no further requests', () => {
  const asked: Subject<object>[] = [];
  const { dispatch } = runEpics([profileEpic], {
    state: { user: trainerAccount, userProfile: { [CLIENT]: { id: CLIENT, tags } } },
    services: { userService: { getProfile$: () => asked[asked.push(new Subject()) - 1] as never } },
  });
  dispatch(updateUserProfile(CLIENT));
  dispatch(updateUserProfile(CLIENT));
  for (const answer$ of asked) answer$.next({ data: { usrProfile: [{ id: CLIENT, tags: { ...tags } }] } });
  expect(asked).toHaveLength(2);
});
