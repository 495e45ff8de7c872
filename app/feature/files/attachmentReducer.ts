import { createReducer } from '@reduxjs/toolkit';
import type { FileRecord } from '@/api/file';
import { deleteFile, saveList, toggleDownloadingFile, toggleLoading } from './actions';

/** By client: what is attached, newest first. Nobody is there until the list has come. */
export type UserAttachmentState = {
  isLoading: boolean;
  /** A file is on its way to be opened. */
  isDownloadingFile: boolean;
} & { [clientID: number]: FileRecord[] };

const initialState: UserAttachmentState = { isLoading: false, isDownloadingFile: false };

export const userAttachmentReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveList, (state, { payload: { id, data } }) => {
      state[id] = data;
    })
    .addCase(deleteFile, (state, { payload: { attachTo, fileID } }) => {
      state[attachTo] = (state[attachTo] ?? []).filter(({ id }) => id !== fileID);
    })
    .addCase(toggleLoading, (state, { payload }) => {
      state.isLoading = payload.isLoading;
    })
    .addCase(toggleDownloadingFile, (state, { payload }) => {
      state.isDownloadingFile = payload.isDownloadingFile;
    }),
);
