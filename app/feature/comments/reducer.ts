import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import { isKept, type CommentRecord, type CommentThread } from './model';

export interface CommentsState {
  /** By item, newest first. */
  comments: Record<number, CommentRecord[]>;
  /** By item, as its button says. */
  numberOfComments: Record<number, number>;
  /** The thread that was opened last; null once it has closed. */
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
    .addCase(actions.openComment, (state, { payload }) => {
      state.threadInfo = payload;
      state.errorState = false;
      if (!isKept(payload)) state.comments[payload.attachTo] = [];
    })
    .addCase(actions.commentSave, (state, { payload: { attachTo, comments } }) => {
      state.comments[attachTo] = [...comments].reverse();
    })
    .addCase(actions.commentApeendComment, (state, { payload: { attachTo, comments } }) => {
      state.comments[attachTo] = [...comments, ...(state.comments[attachTo] ?? [])];
    })
    .addCase(actions.commentError, (state, { payload }) => {
      state.errorState = payload.errorState;
    })
    .addCase(actions.commentClear, (state, { payload: { attachTo } }) => {
      state.comments[attachTo] = [];
      if (state.threadInfo?.attachTo === attachTo) state.threadInfo = null;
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
