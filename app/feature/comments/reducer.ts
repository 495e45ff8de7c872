import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { CommentRecord, CommentThread } from './model';

export interface CommentsState {
  /** By item, newest first. */
  comments: Record<number, CommentRecord[]>;
  /** By item, as its button says. */
  numberOfComments: Record<number, number>;
  /** The thread that was loaded last. */
  threadInfo: CommentThread | null;
  isLoading: boolean;
  errorState: boolean;
}

const initialState: CommentsState = {
  comments: {},
  numberOfComments: {},
  threadInfo: null,
  isLoading: false,
  errorState: false,
};

export const commentsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.commentSave, (state, { payload: { attachTo, comments, threadInfo } }) => {
      state.threadInfo = threadInfo;
      if (comments) state.comments[attachTo] = [...comments].reverse();
    })
    .addCase(actions.commentUpdateId, (state, { payload: { attachTo, oldCommentID, newCommentID } }) => {
      const comment = state.comments[attachTo]?.find(({ commentID }) => commentID === oldCommentID);
      if (comment) comment.commentID = newCommentID;
    })
    .addCase(actions.commentApeendComment, (state, { payload: { attachTo, comments } }) => {
      state.comments[attachTo] = [...comments, ...(state.comments[attachTo] ?? [])];
    })
    .addCase(actions.commentError, (state, { payload }) => {
      state.errorState = payload.errorState;
    })
    .addCase(actions.commentFailed, (state, { payload: { attachTo, commentID } }) => {
      const comment = state.comments[attachTo]?.find((candidate) => candidate.commentID === commentID);
      if (comment) comment.failed = true;
    })
    .addCase(actions.commentRemove, (state, { payload: { attachTo, commentID } }) => {
      const comments = state.comments[attachTo] ?? [];
      state.comments[attachTo] = comments.filter((comment) => comment.commentID !== commentID);
    })
    .addCase(actions.commentClear, (state, { payload: { attachTo } }) => {
      state.comments[attachTo] = [];
      state.threadInfo = null;
      state.errorState = false;
    })
    .addCase(actions.commentIsLoading, (state, { payload }) => {
      state.isLoading = payload.isLoading;
    })
    .addCase(actions.commentAddReaction, (state, { payload: { attachTo, react } }) => {
      const comment = state.comments[attachTo]?.find(({ commentID }) => commentID === react.commentID);
      if (comment) comment.reactions = [...(comment.reactions ?? []), react];
    })
    .addCase(actions.setNumberOfComments, (state, { payload: { attachTo, numberOfComments } }) => {
      state.numberOfComments[attachTo] = numberOfComments;
    }),
);
