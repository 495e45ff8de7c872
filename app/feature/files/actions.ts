import { createAction } from '@reduxjs/toolkit';
import type { UploadQueueItem, UploadRequest } from './uploadModel';

// The upload queue. Each kind's own effects send its files: they tell `uploadProgress`, and in the end `nextFile` or
// `uploadFailed`.

/** Puts a file at the end of the upload queue. */
export const addFile = createAction<UploadRequest>('ADD_FILE');
/** Sends the next file, unless one is on its way. */
export const start = createAction('START_UPLOADER');
/** The file in progress has arrived. */
export const nextFile = createAction('NEXT_FILE');
export const uploadFailed = createAction<Pick<UploadQueueItem, 'id'>>('UPLOAD_FAILED');
/** What was on its way when the app was left does not go on by itself. */
export const uploadFailedAll = createAction('UPLOAD_FAILED_ALL');
/** In percent, of the file in progress. */
export const uploadProgress = createAction<number>('UPLOAD_PROGRESS');
/** Finished uploads leave the queue. */
export const removeAllDone = createAction('REMOVE_ALL_DONE');
/** Shows the upload queue. */
export const openUploader = createAction('OPEN_UPLOADER');

// These only the queue itself sends.

export const addToQueue = createAction<UploadQueueItem>('ADD_TO_QUEUE');
export const setInProgress = createAction<UploadQueueItem | undefined>('SET_IN_PROGRESS');
export const setUploadFailed = createAction<Pick<UploadQueueItem, 'id'>>('SET_UPLOAD_FAILED');
/** The app-wide action of this name asks for it; this one lets the file wait again. */
export const retryUpload = createAction<Pick<UploadQueueItem, 'id'>>('UPLOAD_RETRY');
export const setUploadDone = createAction('SET_UPLOAD_DONE');
export const removeProgressFile = createAction('REMOVE_PROGRESS_FILE');
export const removeFromQueue = createAction<Pick<UploadQueueItem, 'id'>>('REMOVE_FROM_QUEUE');
export const setUploadFailedAll = createAction('SET_UPLOAD_FAILED_ALL');

// Client files

/** Lets the user choose a file of the phone for this client's attachments. */
export const openFileBrowser = createAction('ATTACHMENT_OPEN_FILE_BROWSER', (id: number) => ({ payload: { id } }));
/** Sends a file of the upload queue. */
export const uploadAttachmentFile = createAction('ATTACHMENT_UPLOAD_FILE', (file: UploadQueueItem) => ({
  payload: { file },
}));

/** Fetches a user's picture. The type text is misspelt since ever; phones have stored it in their queues. */
export const downloadImageProfile = createAction('DOWNlOAD_IMAGE_PROFILE', (userid: number) => ({
  payload: { userid },
}));
