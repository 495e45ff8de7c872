import { createReducer } from '@reduxjs/toolkit';
import { releaseTalkingHead, holdTalkingHead, talkingHeadPosition } from './actions';

export interface TalkingHeadState {
  /** How many screens hold the trainer's floating picture back. */
  count: number;
  /** The room that it takes at the bottom, in points; 0 until it was drawn. */
  position: number;
}

export const talkingHeadReducer = createReducer<TalkingHeadState>({ count: 0, position: 0 }, (builder) =>
  builder
    .addCase(holdTalkingHead, (state) => {
      state.count += 1;
    })
    .addCase(releaseTalkingHead, (state) => {
      state.count -= 1;
    })
    .addCase(talkingHeadPosition, (state, { payload }) => {
      state.position = payload;
    }),
);
