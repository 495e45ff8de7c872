import { createReducer } from '@reduxjs/toolkit';
import type { FileRecord } from '@/api/file';
import { deleteFile, saveList } from './actions';

/** By client: what is attached, newest first. Nobody is there until the list has come. */
export type UserAttachmentState = Record<number, FileRecord[]>;

export const userAttachmentReducer = createReducer<UserAttachmentState>({}, (builder) =>
  builder
    .addCase(saveList, (state, { payload: { id, data } }) => {
      state[id] = data;
    })
    .addCase(deleteFile, (state, { payload: { attachTo, fileID } }) => {
      state[attachTo] = (state[attachTo] ?? []).filter(({ id }) => id !== fileID);
    }),
);
