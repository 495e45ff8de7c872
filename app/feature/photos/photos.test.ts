import { NEVER, of, Subject, throwError } from 'rxjs';
import type { ApiResponse } from '@/api/requestService';
import { userDocument } from '@/base/account/actions';
import { showInfo, showPromt } from '@/base/alerts/actions';
import { pagesOf } from '@/base/pagedList/usePages';
import { clearData } from '@/core/actions';
import { commentsCloseThread } from '@/feature/comments/actions';
import { commentEpic } from '@/feature/comments/epic';
import { FileGoneError } from '@/platform/files/gone';
import { runEpics } from '@/testing/epics';
import { clientAccount, trainerAccount } from '@/testing/state';
import * as actions from './actions';
import { photosEpic } from './epics';
import { buildSets, busyPhotos, type NewPhoto, type Pose, type ProgressPhoto } from './model';
import { storedUploads } from './reducer';
import { findPhotoDay, photoListOf, photoSetsOf, photoUploadOf } from './selectors';

const TODAY = '2025-03-12';
beforeEach(() => void jest.useFakeTimers({ now: new Date(`${TODAY}T12:00:00`) }));

const ME = clientAccount.userid;
const CLIENT = 30;
const photo = (id: number, date: string, pose: Pose = 'front', numberOfComments = 0): ProgressPhoto => ({
  id,
  date,
  pose,
  numberOfComments,
});
const answer = <Data>(data: Data) => of({ data, status: 200 } as ApiResponse<Data>);
const list = (...photos: ProgressPhoto[]) => answer({ photos });

function start(user = clientAccount) {
  const PhotoService = {
    getList$: jest.fn((_user: number, _count: number, _start?: number) => list(photo(1, '2025-03-01'))),
    getStartEndList$: jest.fn((_user: number, date: string) => list(photo(5, date, 'side'))),
    getNextList$: jest.fn((_user: number, _date: string) => list(photo(4, '2024-12-01'))),
    getRange$: jest.fn((_user: number, date: string) => answer({ photos: [{ date, front: 3 }] })),
    getAllbyId$: jest.fn((_id: number) => answer({ photos: [{ date: '2025-01-01', side: 5 }] })),
    delete$: jest.fn((_user: number, _ids: number[]) => answer(undefined)),
    uploadPhoto$: jest.fn(),
  };
  const app = runEpics([photosEpic, commentEpic], {
    state: { user },
    services: { PhotoService: PhotoService as never },
  });
  const ids = (userID = user.userid) => photoListOf(app.getState(), userID).photos.map(({ id }) => id);
  return { ...app, PhotoService, ids };
}

test('photos of a day are one set, the newest day first; of two of one pose the later one counts', () => {
  const photos = [photo(1, '2025-03-01'), photo(2, '2025-03-05', 'side', 4), photo(3, '2025-03-01')];
  const sets = buildSets({ userID: ME, photos, headers: { Authorization: 'me' } });
  expect(sets).toMatchObject([
    { date: '2025-03-05', displayDate: '5 Mar', front: 0, side: 2, numberOfComments: { front: 0, side: 4 } },
    { date: '2025-03-01', fullDate: '1 Mar 2025', front: 3, side: 0 },
  ]);
  expect(Object.keys(sets[0]?.sources ?? {})).toEqual(['side']);
  expect(sets[0]?.sources.side).toMatchObject({
    uri: expect.stringMatching(/userid=21&photoid=2&thumbnail=true$/) as string,
    headers: { Authorization: 'me' },
  });
});

test("a trainer who follows a link gets the client's photos, and works on them", () => {
  const { dispatch, getState, ids, PhotoService } = start(trainerAccount);
  dispatch(actions.openPhoto(5, '2025-01-01', 'photo', CLIENT));
  expect(getState().nav.routes.at(-1)).toMatchObject({ routeName: 'PhotoDialog', params: { clientID: CLIENT } });
  expect(ids(CLIENT)).toEqual([5, 4]);
  dispatch(actions.getPhotos(CLIENT, '2024-12-01'));
  expect(PhotoService.getNextList$).toHaveBeenLastCalledWith(CLIENT, '2024-12-01', { previous: 5 });
  dispatch(actions.deletePhoto(5, CLIENT));
  jest.runOnlyPendingTimers();
  dispatch(commentsCloseThread({ threadInfo: { commentType: 'progressPhoto', attachTo: 5, attachToUser: CLIENT } }));
  expect(PhotoService.getList$).toHaveBeenLastCalledWith(CLIENT, 2, 0);
});

test('what is around a day is stored whole or not at all, and a failure is told', () => {
  const { dispatch, getState, ids, PhotoService } = start();
  dispatch(actions.refreshPhotoGallery(ME));
  expect(ids()).toEqual([1]);
  PhotoService.getNextList$.mockReturnValueOnce(throwError(() => new Error()));
  dispatch(actions.openPhoto(5, '2025-01-01', 'photo', ME));
  expect([ids(), pagesOf(getState(), busyPhotos(ME))]).toEqual([[], { loading: null, failed: 'first' }]);
  // A notification knows the photo alone.
  dispatch(actions.loadPhotosAround(ME, '', 5));
  expect(PhotoService.getStartEndList$).toHaveBeenLastCalledWith(ME, '2025-01-01', TODAY);
  expect(pagesOf(getState(), busyPhotos(ME)).failed).toBeNull();
  expect(ids()).toEqual([5, 4]);
  // It is gone. Who has read its comments doesn't get other photos in its place.
  PhotoService.getAllbyId$.mockReturnValueOnce(answer({ photos: [] }));
  dispatch(actions.openPhoto(5, '', 'photo', ME));
  dispatch(commentsCloseThread({ threadInfo: { commentType: 'progressPhoto', attachTo: 5, attachToUser: undefined } }));
  expect(photoListOf(getState(), ME)).toMatchObject({ photos: [], isGone: true });
  // So are all of its day, while a day that only asks for photos never had any.
  PhotoService.getStartEndList$.mockReturnValue(list());
  dispatch(actions.openPhoto(5, '2025-01-01', 'photo', ME));
  expect(photoListOf(getState(), ME)).toMatchObject({ photos: [], isGone: true });
  dispatch(actions.openPhoto(5, '2025-01-01', 'reminderPhoto', ME));
  expect(photoListOf(getState(), ME).isGone).toBeFalsy();
});

test('a page of the gallery begins after the days that are there, though a day has several photos', () => {
  const { dispatch, ids, PhotoService } = start();
  PhotoService.getList$.mockReturnValueOnce(list(photo(7, TODAY), photo(8, TODAY, 'side'), photo(6, '2025-03-05')));
  dispatch(actions.refreshPhotoGallery(ME));
  dispatch(actions.loadMoreGalleryItems(ME));
  dispatch(actions.loadMoreGalleryItems(ME));
  jest.advanceTimersByTime(500);
  expect(PhotoService.getList$.mock.calls).toEqual([
    [ME, 8, 0],
    [ME, 8, 2],
  ]);
  expect(ids()).toEqual([7, 8, 6, 1]);
});

test('days of the timeline stay beside each other and beside the gallery, until photos change', () => {
  const { dispatch, getState } = start(trainerAccount);
  const dates = ['2025-02-01', '2025-02-08'];
  for (const date of dates) dispatch(actions.getPhotosByDate(date, date, CLIENT));
  dispatch(actions.photosList(CLIENT, []));
  const days = () => dates.map((date) => findPhotoDay(getState(), CLIENT, date)?.front);
  expect(days()).toEqual([3, 3]);
  dispatch(actions.photosChanged(CLIENT));
  expect(days()).toEqual([undefined, undefined]);
});

test('a new series asks before it replaces one, a single pose does not', () => {
  const { dispatch, actions: heard, getState } = start();
  dispatch(actions.photosList(ME, [photo(1, TODAY)]));
  dispatch(actions.takePhoto({ userID: ME, date: TODAY }));
  const { payload } = heard.at(-1) as ReturnType<typeof showPromt>;
  expect(payload).toMatchObject({
    title: "Replace Today's Photos",
    buttons: [{ text: 'Cancel' }, { text: 'Replace' }],
  });
  expect(getState().nav.routes.at(-1)?.routeName).not.toBe('TakePhoto');
  dispatch(actions.takePhoto({ userID: ME, date: TODAY, step: 'back' }));
  expect(getState().nav.routes.at(-1)).toMatchObject({ routeName: 'TakePhoto', params: { step: 'back' } });
});

describe('uploads', () => {
  const photos: NewPhoto[] = [
    { pose: 'front', fileInfo: { uri: 'front.jpg' } },
    { pose: 'back', fileInfo: { uri: 'back.jpg' } },
  ];
  const sent = { status: 200, body: '' };

  test('go one after the other, to whose they are, and what has not arrived is sent again, also after a restart', () => {
    const { dispatch, getState, PhotoService } = start();
    const first$ = new Subject();
    PhotoService.uploadPhoto$.mockReturnValueOnce(first$).mockReturnValueOnce(throwError(() => new Error()));
    dispatch(actions.uploadPhoto(ME, '2024-05-01', photos));
    expect(PhotoService.uploadPhoto$.mock.calls).toEqual([
      [ME, 0, '2024-05-01', photos[0]?.fileInfo, expect.any(Function)],
    ]);
    const state = () => photoUploadOf(getState(), ME, '2024-05-01');
    expect(state()).toMatchObject({ progress: 0, active: true, text: 'Uploading front photo' });
    first$.next(sent);
    first$.complete();
    expect(PhotoService.uploadPhoto$).toHaveBeenLastCalledWith(
      ME,
      20,
      '2024-05-01',
      photos[1]?.fileInfo,
      expect.any(Function),
    );
    expect(state()).toMatchObject({ progress: 0, active: false, error: true });
    PhotoService.uploadPhoto$.mockClear().mockReturnValue(of(sent));
    const failed = { progress: 0, active: false, error: true, retryAction: state()?.retryAction };
    expect(
      storedUploads({
        [ME]: { '2024-05-01': { ...failed, active: true }, '2024-05-02': { progress: 100, active: false } },
      }),
    ).toEqual({
      [ME]: { '2024-05-01': failed },
    });
    dispatch(state()?.retryAction ?? { type: 'none' });
    expect(PhotoService.uploadPhoto$.mock.calls.map(([, pose]) => pose)).toEqual([20]);
    expect(state()).toEqual({ progress: 100, active: false });
  });

  test('the gallery then holds a day that is older than all it had', () => {
    const { dispatch, PhotoService } = start();
    dispatch(
      actions.photosList(
        ME,
        Array.from({ length: 9 }, (_, index) => photo(index, `2025-02-0${index + 1}`)),
      ),
    );
    PhotoService.uploadPhoto$.mockReturnValue(of(sent));
    dispatch(actions.uploadPhoto(ME, '2024-05-01', photos));
    expect(PhotoService.getList$).toHaveBeenLastCalledWith(ME, 10, 0);
  });

  test('a cancel ends those of its own day alone', () => {
    const { dispatch, getState, PhotoService } = start();
    const other$ = new Subject();
    PhotoService.uploadPhoto$.mockReturnValueOnce(NEVER).mockReturnValueOnce(other$).mockReturnValueOnce(of(sent));
    dispatch(actions.uploadPhoto(ME, '2024-05-01', photos));
    dispatch(actions.uploadPhoto(ME, '2024-06-01', photos));
    dispatch(actions.cancelPhotoUpload(ME, '2024-05-01'));
    expect(photoUploadOf(getState(), ME, '2024-05-01')).toEqual({ progress: 0, active: false });
    // Some may have arrived.
    expect(PhotoService.getList$).toHaveBeenCalledTimes(1);
    other$.next(sent);
    other$.complete();
    expect(photoUploadOf(getState(), ME, '2024-06-01')).toEqual({ progress: 100, active: false });
  });

  test('one that is gone from the phone holds up no other, and is asked for again', () => {
    const { dispatch, getState, actions: heard, PhotoService } = start();
    PhotoService.uploadPhoto$.mockReturnValueOnce(throwError(() => new FileGoneError())).mockReturnValueOnce(of(sent));
    dispatch(actions.uploadPhoto(ME, TODAY, photos));
    expect(PhotoService.uploadPhoto$.mock.calls.map(([, pose]) => pose)).toEqual([0, 20]);
    expect(photoUploadOf(getState(), ME, TODAY)).toEqual({ progress: 100, active: false });
    expect(heard.find(showInfo.match)?.payload.title).toBe('Please take again: Front');
  });

  test('what was under way at a sign-out waits for who took it, and nobody else finds it', () => {
    const { dispatch, getState, PhotoService } = start(trainerAccount);
    PhotoService.uploadPhoto$.mockReturnValue(NEVER);
    dispatch(actions.uploadPhoto(CLIENT, TODAY, photos));
    dispatch(clearData());
    const signIn = (user: typeof clientAccount) => {
      dispatch(userDocument(user));
      return photoUploadOf(getState(), CLIENT, TODAY);
    };
    expect(signIn({ ...clientAccount, userid: CLIENT })).toBeUndefined();
    expect(signIn(trainerAccount)).toMatchObject({ active: false, error: true, retryAction: { payload: { photos } } });
  });

  test('one that the system has cancelled has failed', () => {
    const { dispatch, getState, PhotoService } = start();
    PhotoService.uploadPhoto$.mockReturnValueOnce(of()).mockReturnValueOnce(of(sent));
    dispatch(actions.uploadPhoto(ME, TODAY, photos));
    expect(photoUploadOf(getState(), ME, TODAY)).toMatchObject({ error: true });
  });
});

test('sets are the same objects while nothing changes', () => {
  const { dispatch, getState } = start();
  dispatch(actions.refreshPhotoGallery(ME));
  const before = photoSetsOf(getState(), ME);
  dispatch(actions.photosChanged(ME));
  expect(photoSetsOf(getState(), ME)).toBe(before);
});
