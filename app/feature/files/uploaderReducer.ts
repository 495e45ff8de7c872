import { createReducer } from '@reduxjs/toolkit';
import { appRehydrateFinished, clearData } from '@/core/actions';
import {
  addToQueue,
  removeAllDone,
  removeFromQueue,
  removeProgressFile,
  retryUpload,
  setInProgress,
  setUploadDone,
  setUploadFailed,
  uploadProgress,
  videoConverted,
} from './actions';
import { failAll, idleItem, Uploader, type UploaderState } from './uploadModel';

const initialState: UploaderState = { queue: [], inProgressItem: idleItem };

/** What is to be sent waits here for its owner when the user signs out. */
export const uploaderReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(addToQueue, (state, { payload }) => {
      Uploader.addToQueue(state.queue, payload);
    })
    .addCase(setInProgress, (state, { payload }) => {
      state.inProgressItem = payload ?? idleItem;
    })
    .addCase(uploadProgress, (state, { payload }) => {
      state.inProgressItem.progress = payload;
    })
    .addCase(videoConverted, ({ queue, inProgressItem }, { payload: { id, fileInfo } }) => {
      for (const item of [...queue, inProgressItem])
        if (item.id === id) Object.assign(item, { fileInfo, isConverted: true });
    })
    .addCase(setUploadFailed, (state, { payload: { id } }) => {
      state.queue = Uploader.setFailed(state.queue, id, true);
      if (state.inProgressItem.id === id) state.inProgressItem.failed = true;
    })
    .addCase(retryUpload, (state, { payload: { id } }) => {
      state.queue = Uploader.setFailed(state.queue, id, false);
    })
    .addCase(setUploadDone, ({ queue, inProgressItem }) => ({
      queue: Uploader.setDone(queue, inProgressItem.id),
      inProgressItem: idleItem,
    }))
    .addCase(removeProgressFile, ({ queue, inProgressItem }) => ({
      queue: Uploader.removeFromQueue(queue, inProgressItem.id),
      inProgressItem: idleItem,
    }))
    .addCase(removeFromQueue, ({ queue, inProgressItem }, { payload: { id } }) => ({
      queue: Uploader.removeFromQueue(queue, id),
      inProgressItem: inProgressItem.id === id ? idleItem : inProgressItem,
    }))
    .addCase(appRehydrateFinished, failAll)
    .addCase(clearData, failAll)
    .addCase(removeAllDone, (state) => {
      state.queue = Uploader.removeAllDone(state.queue);
    }),
);
