import { createAction } from '@reduxjs/toolkit';
import type { FileRecord } from '@/api/file';
import type { UploadFileInfo, UploadQueueItem, UploadRequest } from './uploadModel';

/** What is attached to a client. */
const USER_ATTACHMENT = 'userAttachment';

// The upload queue

/** Puts a file at the end of the upload queue. */
export const addFile = createAction<UploadRequest>('ADD_FILE');
/** Sends the next file, unless one is on its way. */
export const start = createAction('START_UPLOADER');
/** The file in progress has arrived. */
export const nextFile = createAction('NEXT_FILE');
export const uploadFailed = createAction<Pick<UploadQueueItem, 'id'>>('UPLOAD_FAILED');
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
/** The item goes on with its converted video, also when it is sent again. */
export const videoConverted = createAction<Pick<UploadQueueItem, 'id' | 'fileInfo'>>('UPLOAD_VIDEO_CONVERTED');
export const setUploadDone = createAction('SET_UPLOAD_DONE');
export const removeProgressFile = createAction('REMOVE_PROGRESS_FILE');
export const removeFromQueue = createAction<Pick<UploadQueueItem, 'id'>>('REMOVE_FROM_QUEUE');

// Client files

/** Loads what is attached to this client. */
export const getAttachmentList = createAction('ATTACHMENT_GET_LIST', (id: number) => ({ payload: { id } }));
/** Puts a file into the upload queue. A quick second tap adds nothing. */
export const addAttachmentFile = createAction(
  'ATTACHMENT_ADD_FILE',
  (file: Required<Pick<UploadFileInfo, 'userID' | 'uri' | 'fileName' | 'contentType' | 'attachTo'>>) => ({
    payload: { fileInfo: { ...file, attachType: USER_ATTACHMENT } },
  }),
);
export const deleteAttachmentFile = createAction('ATTACHMENT_DELETE_FILE', (id: number, attachTo: number) => ({
  payload: { id, attachType: USER_ATTACHMENT, attachTo },
}));
/** Opens a file in the phone's own viewer. */
export const getAttachmentFile = createAction(
  'ATTACHMENT_GET_FILE',
  (id: number, profileID: number, fileName: string, contentType: string) => ({
    payload: { id, profileID, fileName, contentType },
  }),
);
/** Lets the user choose a document of the phone for this client. */
export const openFileBrowser = createAction('ATTACHMENT_OPEN_FILE_BROWSER', (id: number) => ({ payload: { id } }));

// What is known of them

export const saveList = createAction('USER_ATTACHMENT_SAVE_LIST', (id: number, data: FileRecord[]) => ({
  payload: { id, data },
}));
export const deleteFile = createAction('USER_ATTACHMENT_DELETE', (attachTo: number, fileID: number) => ({
  payload: { attachTo, fileID },
}));

/** Fetches a user's picture. The type text is misspelt since ever; phones have stored it in their queues. */
export const downloadImageProfile = createAction('DOWNlOAD_IMAGE_PROFILE', (userid: number) => ({
  payload: { userid },
}));
