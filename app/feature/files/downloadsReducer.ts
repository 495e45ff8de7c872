import { createReducer } from '@reduxjs/toolkit';
import type { DownloadProgress } from '@/api/file';
import { downloadEnded, downloadProgress } from './downloadActions';

/** How far each running download is. */
export type DownloadsState = Record<number, DownloadProgress>;

export const downloadsReducer = createReducer<DownloadsState>({}, (builder) =>
  builder
    .addCase(downloadProgress, (state, { payload }) => {
      state[payload.id] = payload;
    })
    .addCase(downloadEnded, (state, { payload: { id } }) => {
      delete state[id];
    }),
);
