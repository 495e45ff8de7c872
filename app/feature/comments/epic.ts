import { concat, defer, EMPTY, ignoreElements, mergeMap, of, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { generateID } from '@/core/id';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState } from '@/root/types';
import { dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { isKept, serverType, type CommentRecord, type CommentThread } from './model';
import { numberOfComments } from './selectors';

/** Whose item it is. A link may name anybody, but a client comments on nobody else's. */
const clientOf = (state: RootState, { attachToUser }: Pick<CommentThread, 'attachToUser'>) =>
  (User.isTrainer(state) && attachToUser) || User.getClientContext(state);

const getSender = (state: RootState) => {
  const id = User.signedInId(state);
  return { ...User.profile(state, id), id };
};

const openEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.openComment),
    mergeMap(({ payload }): Observable<Action> => {
      const { attachTo, commentType } = payload;
      const client = clientOf(store.getState(), payload);
      const threadInfo = { ...payload, type: 'comment' };
      const open = navigateTo('MessengerThread', { threadInfo });
      if (isKept(payload)) return of(open);
      return concat(
        of(actions.commentIsLoading(true), open, actions.commentClear({ attachTo })),
        defer(() => commentService.getList$(serverType(commentType), attachTo, client)).pipe(
          mergeMap(({ comments }) => [
            actions.commentSave({ attachTo, comments, threadInfo }),
            actions.commentIsLoading(false),
          ]),
          orFail(() => of(actions.commentIsLoading(false), actions.commentError(true))),
        ),
      );
    }),
  );

const addEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.addComment),
    mergeMap(({ payload }): Observable<Action> => {
      const { attachTo, commentType, comments } = payload;
      const state = store.getState();
      const user = getSender(state);
      const record: CommentRecord = {
        commentID: generateID(),
        user,
        type: commentType,
        attachTo,
        comments,
        reactions: [],
        data: { dailyWorkout: { rpe: 0 } },
        created: dayjs.utc().format('YYYY-MM-DDTHH:mm:ss.SSS'),
      };
      const count = () =>
        actions.setNumberOfComments({ attachTo, numberOfComments: numberOfComments(store.getState(), attachTo) + 1 });
      const show = actions.commentApeendComment({ attachTo, comments: [record] });
      if (isKept(payload)) return of(show, count());
      return concat(
        of(show),
        defer(() =>
          commentService.add$(serverType(commentType), attachTo, clientOf(state, payload), user.id, comments),
        ).pipe(
          mergeMap(({ commentID }) => [
            actions.commentUpdateId({ attachTo, oldCommentID: record.commentID, newCommentID: commentID }),
            count(),
          ]),
          orFail(() => of(actions.commentFailed({ attachTo, commentID: record.commentID }))),
        ),
      );
    }),
  );

const reactEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.commentReact),
    mergeMap(({ payload: { commentID, reaction, threadInfo } }): Observable<Action> => {
      const { attachTo } = threadInfo;
      const state = store.getState();
      const user = getSender(state);
      const comment = state.comments.comments[attachTo]?.find((candidate) => candidate.commentID === commentID);
      if (comment?.reactions?.some((given) => given.reaction === reaction && given.user.id === user.id)) return EMPTY;
      return concat(
        of(actions.commentAddReaction({ attachTo, react: { reaction, commentID, user } })),
        // Until the service has numbered the comment, nobody else sees it.
        typeof commentID === 'number'
          ? commentService.addReaction$(commentID, user.id, reaction).pipe(ignoreElements(), orFail())
          : EMPTY,
      );
    }),
  );

const closeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.commentsCloseThread),
    mergeMap(({ payload: { threadInfo } }): Action[] => {
      const { attachTo } = threadInfo;
      const count = store.getState().comments.comments[attachTo]?.length ?? 0;
      const tell = actions.setNumberOfComments({ attachTo, numberOfComments: count });
      return isKept(threadInfo) ? [tell] : [tell, actions.commentClear({ attachTo })];
    }),
  );

export const commentEpic = combineEpics(openEpic, addEpic, reactEpic, closeEpic);
