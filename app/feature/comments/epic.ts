import { concat, defer, EMPTY, filter, ignoreElements, map, mergeMap, of, takeUntil, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { tellFailure } from '@/base/effects/orTell';
import { generateID } from '@/core/id';
import { refreshCalendar } from '@/feature/calendar/actions';
import { messengerMessageDelete } from '@/feature/messenger/actions';
import { ThreadType } from '@/feature/messenger/model';
import { getSender } from '@/feature/messenger/selectors';
import { findUnsent, sendText, tellWaiting } from '@/feature/messenger/unsent';
import { refreshPhotoComments } from '@/feature/photos/actions';
import { navigateTo } from '@/navigation/actions';
import type { Route, RouteParams } from '@/navigation/model';
import type { AppEpic, RootState } from '@/root/types';
import { dayjs } from '@/ui/format/day';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import {
  busyComments,
  commentsToMessages,
  commentToMessage,
  isKept,
  placeOfItem,
  serverType,
  type CommentRecord,
  type CommentThread,
} from './model';
import { commentsOn, numberOfComments } from './selectors';

/** Whose item it is. A link may name anybody, but a client comments on nobody else's. */
const clientOf = (state: RootState, { attachToUser }: CommentThread) => User.ownerOf(state, attachToUser);

/** Whether this screen shows what is said about the item. */
function isOn(route: Route | undefined, item: CommentThread): boolean {
  const { threadInfo } = (route?.params ?? {}) as RouteParams['MessengerThread'];
  return threadInfo?.attachTo !== undefined && placeOfItem(threadInfo as CommentThread) === placeOfItem(item);
}

/** A notice may have opened the same thread above the one that was being read, which is still there then. */
const isOpen = ({ nav }: RootState, item: CommentThread) => nav.routes.some((route) => isOn(route, item));

const openEpic: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openComment),
    mergeMap(({ payload }): Action[] => [
      navigateTo('MessengerThread', { threadInfo: { ...payload, type: ThreadType.comment } }),
      ...(isKept(payload) ? [] : [actions.loadComments(payload)]),
    ]),
  );

const loadEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.loadComments),
    mergeMap(({ payload }) => {
      const { attachTo, commentType } = payload;
      const isLeft$ = action$.pipe(
        ofAction(actions.commentsCloseThread),
        filter(
          (action) =>
            placeOfItem(action.payload.threadInfo) === placeOfItem(payload) && !isOpen(store.getState(), payload),
        ),
      );
      const list$ = defer(() =>
        commentService.getList$(serverType(commentType), attachTo, clientOf(store.getState(), payload)),
      ).pipe(
        map(({ comments }) => actions.commentSave({ attachTo, commentType, comments })),
        orFail(),
        takeUntil(isLeft$),
      );
      return whileBusy(busyComments(payload), list$);
    }),
  );

const addEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.addComment),
    mergeMap(({ payload }): Observable<Action> => {
      const { attachTo, commentType, comments, failed } = payload;
      const item = { attachTo, commentType };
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
      const count = () => {
        const before = numberOfComments(store.getState(), attachTo, commentType);
        return actions.setNumberOfComments({ ...item, numberOfComments: before + 1 });
      };
      if (isKept(payload)) return of(actions.commentApeendComment({ ...item, comments: [record] }), count());
      const isInSight = () => isOn(store.getState().nav.routes.at(-1), payload);
      const show = (sent: CommentRecord): Action[] => {
        const shown = commentsOn(store.getState(), payload);
        // The others did not come before.
        if (!shown) return isInSight() ? [actions.loadComments(payload)] : [];
        // A list that was loaded meanwhile may have brought it.
        const isThere = shown.some(({ commentID }) => commentID === sent.commentID);
        return isThere ? [] : [actions.commentApeendComment({ ...item, comments: [sent] })];
      };
      const type = serverType(commentType);
      const owner = clientOf(state, payload);
      /** The rows of the days tell how many there are. The gallery has counted when the thread was closed, and so too early. */
      const tellCounts = () => {
        if (commentType !== 'progressPhoto') return [refreshCalendar()];
        return isOpen(store.getState(), payload) ? [] : [refreshPhotoComments(owner)];
      };
      return sendText(
        store,
        { ...commentToMessage(record), place: placeOfItem(payload) },
        {
          send: () =>
            commentService
              .add$(type, attachTo, owner, user.id, comments)
              .pipe(map(({ commentID }) => ({ messageID: commentID }))),
          failed,
          load: () =>
            commentService.getList$(type, attachTo, owner).pipe(map((list) => commentsToMessages(list.comments))),
        },
        ({ messageID: commentID }) => [...show({ ...record, commentID }), count(), ...tellCounts()],
        (refusal) => tellWaiting(refusal, isInSight()),
      );
    }),
  );

const reactEpic: AppEpic = (action$, store, { commentService }) =>
  action$.pipe(
    ofAction(actions.commentReact),
    mergeMap(({ payload: { commentID, reaction, threadInfo } }): Observable<Action> => {
      const { attachTo, commentType } = threadInfo;
      const state = store.getState();
      const user = getSender(state);
      const comment = commentsOn(state, threadInfo)?.find((candidate) => candidate.commentID === commentID);
      if (comment?.reactions?.some((given) => given.reaction === reaction && given.user.id === user.id)) return EMPTY;
      const given = { attachTo, commentType, react: { reaction, commentID, user } };
      return concat(
        of(actions.commentAddReaction(given)),
        // Until the service has numbered the comment, nobody else sees it.
        typeof commentID === 'number'
          ? commentService.addReaction$(commentID, user.id, reaction).pipe(
              ignoreElements(),
              orFail<never, Action>((error) =>
                concat(of(actions.commentRemoveReaction(given)), tellFailure(error, dialogs.errorAdd)),
              ),
            )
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
        ? [messengerMessageDelete(commentID), actions.addComment({ ...threadInfo, comments: failed.body, failed })]
        : [];
    }),
  );

const closeEpic: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.commentsCloseThread),
    mergeMap(({ payload: { threadInfo } }): Action[] => {
      const { attachTo, commentType } = threadInfo;
      const item = { attachTo, commentType };
      const state = store.getState();
      const comments = commentsOn(state, threadInfo);
      const tell = comments ? [actions.setNumberOfComments({ ...item, numberOfComments: comments.length })] : [];
      if (isKept(threadInfo)) return tell;
      // The gallery has counts of its own, with its photos.
      const count = commentType === 'progressPhoto' ? [refreshPhotoComments(clientOf(state, threadInfo))] : tell;
      return isOpen(state, threadInfo) ? count : [...count, actions.commentClear(item)];
    }),
  );

export const commentEpic = combineEpics(openEpic, loadEpic, addEpic, retryEpic, reactEpic, closeEpic);
