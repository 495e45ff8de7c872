import { createAction } from '@reduxjs/toolkit';
import type { UnsentText } from '@/feature/messenger/unsent';
import type { CommentedItem, CommentReaction, CommentRecord, CommentThread } from './model';

/** Opens the comments on an item. Those of a scheduled one are not loaded: they wait on the phone. */
export const openComment = createAction<CommentThread>('COMMENT_OPEN');
export const loadComments = createAction<CommentThread>('COMMENT_LOAD');
export const addComment = createAction<CommentThread & { comments: string; failed?: UnsentText }>('COMMENT_ADD');
/** Sends again what did not reach the service. */
export const retryComment = createAction<{ commentID: CommentRecord['commentID']; threadInfo: CommentThread }>(
  'COMMENT_RETRY',
);
export const commentReact = createAction<
  Pick<CommentReaction, 'commentID' | 'reaction'> & { threadInfo: CommentThread }
>('COMMENT_REACT');
export const commentsCloseThread = createAction<{ threadInfo: CommentThread }>('COMMENT_CLOSE_THREAD');

// What the effects store.

/** The service's list, oldest first. */
export const commentSave = createAction<CommentedItem & { comments: CommentRecord[] }>('COMMENT_SAVE');
export const commentApeendComment = createAction<CommentedItem & { comments: CommentRecord[] }>(
  'COMMENT_APPEND_COMMENT',
);
export const commentClear = createAction<CommentedItem>('COMMENT_CLEAR');
export const commentAddReaction = createAction<CommentedItem & { react: CommentReaction }>('COMMENT_ADD_REACTION');
/** The service did not take it. */
export const commentRemoveReaction = createAction<CommentedItem & { react: CommentReaction }>(
  'COMMENT_REMOVE_REACTION',
);
export const setNumberOfComments = createAction<CommentedItem & { numberOfComments: number }>('SET_NUMBER_OF_COMMENTS');
