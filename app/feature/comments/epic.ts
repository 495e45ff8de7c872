import { concat, defer, EMPTY, filter, ignoreElements, mergeMap, of, takeUntil, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { generateID } from '@/core/id';
import { messengerMessageDelete } from '@/feature/messenger/actions';
import { ThreadType } from '@/feature/messenger/model';
import { findUnsent, sendText, tellWaiting } from '@/feature/messenger/unsent';
import { refreshPhotoComments } from '@/feature/photos/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic, RootState } from '@/root/types';
import { dayjs } from '@/ui/format/day';
import * as actions from './actions';
import { commentToMessage, isKept, placeOfItem, serverType, type CommentRecord, type CommentThread } from './model';
import { isOpen, numberOfComments } from './selectors';

/** Whose item it is. A link may name anybody, but a client comments on nobody else's. */
const clientOf = (state: RootState, { attachToUser }: Pick<CommentThread, 'attachToUser'>) =>
  (User.isTrainer(state) && attachToUser) || User.getClientContext(state);

const getSender = (state: RootState) => {
  const id = User.signedInId(state);
  return { ...User.profile(state, id), id };
};

/** The thread is left: a late list would show under another item's name. */
const leaving = (action$: Observable<Action>, item: number) =>
  action$.pipe(
    ofAction(actions.openComment, actions.commentsCloseThread),
    filter((action) => actions.openComment.match(action) || action.payload.threadInfo.attachTo === item),
  );

const openEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.openComment),
    mergeMap(({ payload }): Observable<Action> => {
      const { attachTo, commentType } = payload;
      const client = clientOf(store.getState(), payload);
      const threadInfo = { ...payload, type: ThreadType.comment };
      const open = navigateTo('MessengerThread', { threadInfo });
      if (isKept(payload)) return of(open);
      return concat(
        of(actions.commentIsLoading(true), open),
        defer(() => commentService.getList$(serverType(commentType), attachTo, client)).pipe(
          mergeMap(({ comments }) => [actions.commentSave({ attachTo, comments }), actions.commentIsLoading(false)]),
          orFail(() => of(actions.commentIsLoading(false), actions.commentError(true))),
          takeUntil(leaving(action$, attachTo)),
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
      if (isKept(payload)) return of(actions.commentApeendComment({ attachTo, comments: [record] }), count());
      const isInSight = () => isOpen(store.getState(), payload);
      return sendText(
        { ...commentToMessage(record), place: placeOfItem(payload), sending: true },
        () => commentService.add$(serverType(commentType), attachTo, clientOf(state, payload), user.id, comments),
        ({ commentID }) => [
          ...(isInSight() ? [actions.commentApeendComment({ attachTo, comments: [{ ...record, commentID }] })] : []),
          count(),
        ],
        (refusal) => tellWaiting(refusal, isInSight()),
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

const retryEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.retryComment),
    mergeMap(({ payload: { commentID, threadInfo } }) => {
      const failed = findUnsent(store.getState(), commentID);
      return failed
        ? [messengerMessageDelete(commentID), actions.addComment({ ...threadInfo, comments: failed.body })]
        : [];
    }),
  );

const closeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.commentsCloseThread),
    mergeMap(({ payload: { threadInfo } }): Action[] => {
      const { attachTo } = threadInfo;
      const state = store.getState();
      const { comments, isLoading, errorState } = state.comments;
      const tell = actions.setNumberOfComments({ attachTo, numberOfComments: comments[attachTo]?.length ?? 0 });
      if (isKept(threadInfo)) return [tell];
      const leave = [actions.commentClear({ attachTo }), actions.commentIsLoading(false)];
      // The gallery has counts of its own, with its photos.
      if (threadInfo.commentType === 'progressPhoto')
        return [...leave, refreshPhotoComments(clientOf(state, threadInfo))];
      const isKnown = isOpen(state, threadInfo) && !isLoading && !errorState;
      return isKnown ? [tell, ...leave] : leave;
    }),
  );

export const commentEpic = combineEpics(openEpic, addEpic, retryEpic, reactEpic, closeEpic);
