import { createAction } from '@reduxjs/toolkit';

interface UploadRequest {
  /** What is uploaded: "profileIcon", "exerciseVideo", "messenger" … */
  type: string;
  fileInfo: { uri: string; fileName: string; contentType: string; attachType?: string };
}

/** Puts a file at the end of the upload queue. */
export const addFile = createAction<UploadRequest>('ADD_FILE');

/** Finished uploads leave the queue. */
export const removeAllDone = createAction('REMOVE_ALL_DONE');

/** What was on its way when the app was left does not go on by itself. */
export const uploadFailedAll = createAction('UPLOAD_FAILED_ALL');

/** Lets the user choose a file of the phone for this client's attachments. */
export const openFileBrowser = createAction('ATTACHMENT_OPEN_FILE_BROWSER', (id: number) => ({ payload: { id } }));

/** Shows the upload queue. */
export const openUploader = createAction('OPEN_UPLOADER');
