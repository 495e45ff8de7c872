import { of, Subject, throwError } from 'rxjs';
import { userDocument } from '@/base/account/actions';
import { clearData } from '@/core/actions';
import { clientAccount, trainerAccount } from '@/testing/state';
import { isBusy } from '@/base/busy/useIsBusy';
import { busyEpic } from '@/base/busy/whileBusy';
import { refreshPhotoComments } from '@/feature/photos/actions';
import { navigateBack } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import {
  addComment,
  commentReact,
  commentsCloseThread,
  openComment,
  retryComment,
  setNumberOfComments,
} from './actions';
import { commentEpic } from './epic';
import { busyComments, type CommentThread } from './model';
import { commentsForWorkout } from './selectors';

/** The thread's screen has yet to join. */
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const run: CommentThread = { commentType: 'cardio', attachTo: 5, attachToUser: undefined, status: 'tracked' };
function start(user = clientAccount) {
  const commentService = {
    getList$: jest.fn(() =>
      of({
        comments: [
          { commentID: 1, comments: 'old', user: {} },
          { commentID: 2, comments: 'new', user: {} },
        ],
      }),
    ),
    add$: jest.fn((..._args: unknown[]) => of({ commentID: 9 })),
    addReaction$: jest.fn(() => of({})),
  };
  const app = runEpics([busyEpic, commentEpic], { state: { user }, services: { commentService } as never });
  const texts = () => app.getState().comments.comments[5]?.map(({ comments, commentID }) => [comments, commentID]);
  const waiting = () => app.getState().unsent.texts.map(({ body, failed = false }) => [body, failed]);
  return { ...app, commentService, texts, waiting, count: () => app.getState().comments.numberOfComments[5] };
}

test('what is said about a scheduled item waits on the phone until the item is saved', () => {
  const { dispatch, getState, count, commentService } = start();
  const planned = { ...run, status: 'scheduled' };
  dispatch(openComment(planned));
  dispatch(addComment({ ...planned, comments: 'Slow, please' }));
  dispatch(commentsCloseThread({ threadInfo: planned }));
  expect([count(), commentsForWorkout(getState(), 5)]).toEqual([1, [{ comment: 'Slow, please' }]]);
  expect([commentService.getList$, commentService.add$].flatMap((ask) => ask.mock.calls)).toEqual([]);

  // Whoever is signed out meanwhile finds it again, and nobody else.
  dispatch(clearData(21));
  dispatch(userDocument({ userid: 22 }));
  expect([count(), commentsForWorkout(getState(), 5)]).toEqual([undefined, []]);
  dispatch(clearData(22));
  dispatch(userDocument({ userid: 21 }));
  expect([count(), commentsForWorkout(getState(), 5)]).toEqual([1, [{ comment: 'Slow, please' }]]);
});

test('a thread shows the newest first, and a new comment once it has arrived', () => {
  const { dispatch, commentService, texts, waiting, count } = start();
  dispatch(openComment(run));
  expect(commentService.getList$).toHaveBeenCalledWith('dailyWorkout', 5, 21);
  const answer$ = new Subject<{ commentID: number }>();
  commentService.add$.mockReturnValueOnce(answer$);
  dispatch(addComment({ ...run, comments: 'Well done' }));
  expect([waiting(), texts()?.length]).toEqual([[['Well done', false]], 2]);
  answer$.next({ commentID: 9 });
  expect([waiting(), texts()?.[0], count()]).toEqual([[], ['Well done', 9], 1]);
  dispatch(navigateBack());
  dispatch(commentsCloseThread({ threadInfo: run }));
  expect([texts(), count()]).toEqual([undefined, 3]);
});

test('a thread that a notice opens once more above itself is still there below', () => {
  const { dispatch, texts } = start();
  const notice = { ...run, status: undefined };
  dispatch(openComment(run));
  dispatch(openComment(notice));
  const leave = (threadInfo: CommentThread) => {
    dispatch(navigateBack());
    dispatch(commentsCloseThread({ threadInfo }));
    return texts()?.length;
  };
  expect([leave(notice), leave(run)]).toEqual([2, undefined]);
});

test('so is what was still loading for it', () => {
  const { dispatch, texts, commentService } = start();
  const answer$ = new Subject<never>();
  commentService.getList$.mockReturnValue(answer$);
  dispatch(openComment(run));
  dispatch(openComment({ ...run, status: undefined }));
  dispatch(navigateBack());
  dispatch(commentsCloseThread({ threadInfo: run }));
  answer$.next({ comments: [{ commentID: 1, comments: 'old', user: {} }] } as never);
  expect(texts()).toEqual([['old', 1]]);
});

test.each([
  ['a trainer', trainerAccount, 30],
  ['a client', clientAccount, clientAccount.userid],
])('%s who follows a link to an item of client 30', (_name, user, expected) => {
  const { dispatch, commentService } = start(user);
  dispatch(openComment({ ...run, attachToUser: 30 }));
  dispatch(addComment({ ...run, attachToUser: 30, comments: 'Well done' }));
  expect(commentService.getList$).toHaveBeenCalledWith('dailyWorkout', 5, expected);
  expect(commentService.add$).toHaveBeenCalledWith('dailyWorkout', 5, expected, user.userid, 'Well done');
});

test('a comment under way when its thread is left counts once it has arrived, and is told of when it does not', () => {
  const { dispatch, commentService, count, types } = start();
  const answers = [new Subject<{ commentID: number }>(), new Subject<{ commentID: number }>()];
  dispatch(openComment(run));
  for (const answer$ of answers) {
    commentService.add$.mockReturnValueOnce(answer$);
    dispatch(addComment({ ...run, comments: 'Well done' }));
  }
  dispatch(navigateBack());
  dispatch(commentsCloseThread({ threadInfo: run }));
  expect(count()).toBe(2);
  answers[0]?.next({ commentID: 9 });
  answers[1]?.error(new Error('offline'));
  expect([count(), types().at(-1)]).toEqual([3, 'SHOW_INFO']);
});

test('a comment that stands in the list before its own answer comes stands there once', () => {
  const { dispatch, commentService, texts } = start();
  const answer$ = new Subject<{ commentID: number }>();
  commentService.add$.mockReturnValueOnce(answer$);
  dispatch(addComment({ ...run, comments: 'new' }));
  dispatch(openComment(run));
  answer$.next({ commentID: 2 });
  expect(texts()).toEqual([
    ['new', 2],
    ['old', 1],
  ]);
});

test('a comment that arrives after its thread was closed counts in the gallery, too', () => {
  const { dispatch, commentService, types } = start();
  const photo: CommentThread = { ...run, commentType: 'progressPhoto' };
  const answer$ = new Subject<{ commentID: number }>();
  commentService.add$.mockReturnValueOnce(answer$);
  dispatch(openComment(photo));
  dispatch(addComment({ ...photo, comments: 'Well done' }));
  dispatch(navigateBack());
  dispatch(commentsCloseThread({ threadInfo: photo }));
  answer$.next({ commentID: 9 });
  expect(types().slice(-2)).toEqual([setNumberOfComments.type, refreshPhotoComments.type]);
});

test('a failed comment is there when its thread is opened again, and is sent again once', () => {
  const { dispatch, commentService, texts, waiting, getState } = start();
  commentService.add$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(openComment(run));
  dispatch(addComment({ ...run, comments: 'Well done' }));
  dispatch(commentsCloseThread({ threadInfo: run }));
  dispatch(openComment(run));
  expect([waiting(), texts()?.length]).toEqual([[['Well done', true]], 2]);
  const again = retryComment({ threadInfo: run, commentID: getState().unsent.texts[0]?.messageID ?? 0 });
  dispatch(again);
  dispatch(again);
  expect([waiting(), texts()?.map(([text]) => text)]).toEqual([[], ['Well done', 'new', 'old']]);
  expect(commentService.add$).toHaveBeenCalledTimes(2);
});

test('a comment that is sent while the others have not come brings them', () => {
  const { dispatch, commentService, texts } = start();
  commentService.getList$.mockReturnValueOnce(throwError(() => refusal({})));
  dispatch(openComment(run));
  expect(texts()).toBeUndefined();
  dispatch(addComment({ ...run, comments: 'Well done' }));
  expect(texts()).toHaveLength(2);
});

test('a list that did not come leaves the count as it was', () => {
  const { dispatch, commentService, getState, count } = start();
  dispatch(setNumberOfComments({ attachTo: 5, numberOfComments: 3 }));
  commentService.getList$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(openComment(run));
  dispatch(commentsCloseThread({ threadInfo: run }));
  const late$ = new Subject<never>();
  commentService.getList$.mockReturnValueOnce(late$);
  dispatch(openComment(run));
  expect(isBusy(getState(), busyComments(run))).toBe(true);
  dispatch(navigateBack());
  dispatch(commentsCloseThread({ threadInfo: run }));
  expect([count(), isBusy(getState(), busyComments(run)), late$.observed]).toEqual([3, false, false]);
});

test('the same reaction is given once, and one that the service refuses is taken back', async () => {
  const { actions, dispatch, commentService, getState } = start();
  dispatch(openComment(run));
  for (const reaction of ['cheer', 'cheer', 'highFive'])
    dispatch(commentReact({ commentID: 2, reaction, threadInfo: run }));
  expect(commentService.addReaction$).toHaveBeenCalledTimes(2);
  const given = () => getState().comments.comments[5]?.[0]?.reactions?.map(({ reaction }) => reaction);
  expect(given()).toEqual(['cheer', 'highFive']);
  commentService.addReaction$.mockReturnValueOnce(throwError(() => refusal({ message: 'Too late' })));
  dispatch(commentReact({ commentID: 2, reaction: 'taunts', threadInfo: run }));
  await new Promise(setImmediate);
  expect([given(), actions.at(-1)?.payload]).toEqual([['cheer', 'highFive'], { title: 'Error', message: 'Too late' }]);
});

test('what was written about a planned workout stays when body stats with its number are commented on', () => {
  const { dispatch, getState } = start();
  dispatch(addComment({ ...run, status: 'scheduled', comments: 'My knee hurts' }));
  const entry = { ...run, commentType: 'bodyStats' };
  dispatch(openComment(entry));
  dispatch(commentsCloseThread({ threadInfo: entry }));
  expect(commentsForWorkout(getState(), 5)).toEqual([{ comment: 'My knee hurts' }]);
});
