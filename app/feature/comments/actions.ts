import { createAction } from '@reduxjs/toolkit';
import type { CommentReaction, CommentRecord, CommentThread } from './model';

/** Opens the comments on an item. Those of a scheduled one are not loaded: they wait on the phone. */
export const openComment = createAction<CommentThread>('COMMENT_OPEN');
export const addComment = createAction<CommentThread & { comments: string }>('COMMENT_ADD');
/** Sends again what did not reach the service. */
export const retryComment = createAction<{ commentID: CommentRecord['commentID']; threadInfo: CommentThread }>(
  'COMMENT_RETRY',
);
export const commentReact = createAction<
  Pick<CommentReaction, 'commentID' | 'reaction'> & { threadInfo: CommentThread }
>('COMMENT_REACT');
export const commentsCloseThread = createAction<{ threadInfo: CommentThread }>('COMMENT_CLOSE_THREAD');

// What the effects store. `attachTo` is the item.

interface OfItem {
  attachTo: number;
}
/** The service's list, oldest first. */
export const commentSave = createAction<OfItem & { comments: CommentRecord[] }>('COMMENT_SAVE');
export const commentApeendComment = createAction<OfItem & { comments: CommentRecord[] }>('COMMENT_APPEND_COMMENT');
/** The list did not come. */
export const commentError = createAction('COMMENT_ERROR', (errorState: boolean) => ({ payload: { errorState } }));
export const commentClear = createAction<OfItem>('COMMENT_CLEAR');
export const commentIsLoading = createAction('COMMENT_IS_LOADING', (isLoading: boolean) => ({
  payload: { isLoading },
}));
export const commentAddReaction = createAction<OfItem & { react: CommentReaction }>('COMMENT_ADD_REACTION');
export const setNumberOfComments = createAction<OfItem & { numberOfComments: number }>('SET_NUMBER_OF_COMMENTS');
