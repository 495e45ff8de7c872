import { createReducer } from '@reduxjs/toolkit';
import { loadMessagePicture, saveMessagePicture } from './actions';

/** By attachment: where its picture can be fetched from, for some time; null when that could not be told. */
export type MessagePicturesState = Record<number, string | null | undefined>;

export const messagePicturesReducer = createReducer<MessagePicturesState>({}, (builder) =>
  builder
    .addCase(loadMessagePicture, (state, { payload: { id } }) => {
      delete state[id];
    })
    .addCase(saveMessagePicture, (state, { payload: { id, url } }) => {
      state[id] = url;
    }),
);
