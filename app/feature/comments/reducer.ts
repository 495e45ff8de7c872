import { createReducer } from '@reduxjs/toolkit';
import { userDocument } from '@/base/account/actions';
import { clearData } from '@/core/actions';
import * as actions from './actions';
import { placeOfItem, type CommentReaction, type CommentRecord } from './model';

export interface CommentsState {
  /** By kind and number of the item, newest first. Those of the service are here while their thread is open. */
  comments: Record<string, CommentRecord[]>;
  /** The same, as its button says. */
  numberOfComments: Record<string, number>;
  /** By user: what they had said about scheduled items when they were signed out. */
  waiting: Record<number, CommentsState['comments']>;
}

const initialState: CommentsState = { comments: {}, numberOfComments: {}, waiting: {} };

/** The service numbers those that it has. */
const isUnsaved = ({ commentID }: CommentRecord) => typeof commentID === 'string';

export const commentsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(clearData, ({ comments, waiting }, { payload: user }) => {
      const unsaved = Object.fromEntries(Object.entries(comments).filter(([, list]) => list.some(isUnsaved)));
      return { ...initialState, waiting: user ? { ...waiting, [user]: unsaved } : waiting };
    })
    .addCase(userDocument, (state, { payload: { userid = 0 } }) => {
      for (const [place, list] of Object.entries(state.waiting[userid] ?? {})) {
        state.comments[place] = list;
        state.numberOfComments[place] = list.length;
      }
      delete state.waiting[userid];
    })
    .addCase(actions.commentSave, (state, { payload: { comments, ...item } }) => {
      state.comments[placeOfItem(item)] = [...comments].reverse();
    })
    .addCase(actions.commentApeendComment, (state, { payload: { comments, ...item } }) => {
      state.comments[placeOfItem(item)] = [...comments, ...(state.comments[placeOfItem(item)] ?? [])];
    })
    .addCase(actions.commentClear, (state, { payload }) => {
      delete state.comments[placeOfItem(payload)];
    })
    .addCase(actions.commentAddReaction, (state, { payload: { react, ...item } }) => {
      const comment = state.comments[placeOfItem(item)]?.find(({ commentID }) => commentID === react.commentID);
      if (comment) comment.reactions = [...(comment.reactions ?? []), react];
    })
    .addCase(actions.commentRemoveReaction, (state, { payload: { react, ...item } }) => {
      const comment = state.comments[placeOfItem(item)]?.find(({ commentID }) => commentID === react.commentID);
      if (!comment) return;
      const isOther = ({ reaction, user }: CommentReaction) => reaction !== react.reaction || user.id !== react.user.id;
      comment.reactions = (comment.reactions ?? []).filter(isOther);
    })
    .addCase(actions.setNumberOfComments, (state, { payload: { numberOfComments, ...item } }) => {
      state.numberOfComments[placeOfItem(item)] = numberOfComments;
    }),
);
