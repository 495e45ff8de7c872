import { of, Subject, throwError } from 'rxjs';
import { clientAccount, trainerAccount } from '@/testing/state';
import { runEpics } from '@/testing/epics';
import { addComment, commentReact, commentsCloseThread, openComment } from './actions';
import { commentEpic } from './epic';
import type { CommentThread } from './model';
import { commentsForWorkout } from './selectors';

/** The thread's screen has yet to join. */
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const run: CommentThread = { commentType: 'cardio', attachTo: 5, status: 'tracked' };
function start(user = clientAccount) {
  const commentService = {
    getList$: jest.fn(() =>
      of({
        comments: [
          { commentID: 1, comments: 'old' },
          { commentID: 2, comments: 'new' },
        ],
      }),
    ),
    add$: jest.fn(() => of({ commentID: 9 })),
    addReaction$: jest.fn(() => of({})),
  };
  const app = runEpics([commentEpic], { state: { user }, services: { commentService } as never });
  const texts = () => app.getState().comments.comments[5]?.map(({ comments, commentID }) => [comments, commentID]);
  return { ...app, commentService, texts, count: () => app.getState().comments.numberOfComments[5] };
}

test('what is said about a scheduled item waits on the phone until the item is saved', () => {
  const { dispatch, getState, count, commentService } = start();
  const planned = { ...run, status: 'scheduled' };
  dispatch(openComment(planned));
  dispatch(addComment({ ...planned, comments: 'Slow, please' }));
  dispatch(commentsCloseThread({ threadInfo: planned }));
  expect([count(), commentsForWorkout(getState(), 5)]).toEqual([1, [{ comment: 'Slow, please' }]]);
  expect([commentService.getList$, commentService.add$].flatMap((ask) => ask.mock.calls)).toEqual([]);
});

test('a thread shows the newest first, and a new comment at once', () => {
  const { dispatch, commentService, texts, count } = start();
  dispatch(openComment(run));
  expect(commentService.getList$).toHaveBeenCalledWith('dailyWorkout', 5, 21);
  const answer$ = new Subject<{ commentID: number }>();
  commentService.add$.mockReturnValueOnce(answer$);
  dispatch(addComment({ ...run, comments: 'Well done' }));
  expect(texts()?.map(([text]) => text)).toEqual(['Well done', 'new', 'old']);
  answer$.next({ commentID: 9 });
  expect([texts()?.[0], count()]).toEqual([['Well done', 9], 1]);
  dispatch(commentsCloseThread({ threadInfo: run }));
  expect([texts(), count()]).toEqual([[], 3]);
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

test('a comment that does not reach the service is marked, and the list stays', () => {
  const { dispatch, commentService, getState } = start();
  dispatch(openComment(run));
  commentService.add$.mockReturnValueOnce(throwError(() => new Error('offline')));
  dispatch(addComment({ ...run, comments: 'Well done' }));
  const { comments, errorState } = getState().comments;
  expect([comments[5]?.map(({ failed = false }) => failed), errorState]).toEqual([[true, false, false], false]);
});

test('the same reaction is given once', () => {
  const { dispatch, commentService, getState } = start();
  dispatch(openComment(run));
  for (const reaction of ['cheer', 'cheer', 'highFive'])
    dispatch(commentReact({ commentID: 2, reaction, threadInfo: run }));
  expect(commentService.addReaction$).toHaveBeenCalledTimes(2);
  expect(getState().comments.comments[5]?.[0]?.reactions).toHaveLength(2);
});
