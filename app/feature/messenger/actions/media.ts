import { createAction } from '@reduxjs/toolkit';
import type { UploadRequest } from '@/feature/files/uploadModel';
import type { MessengerMessage, Post } from '../model';

// What is attached to messages. A local `path` saves the way to the service.

interface Picture {
  /** Of the attachment. */
  id?: number;
  path?: string;
}
/** Asks where the small picture of an attachment is. */
export const loadMessagePicture = createAction('MESSENGER_LOAD_PICTURE', (id: number, size: number) => ({
  payload: { id, size },
}));
export const saveMessagePicture = createAction('MESSENGER_SAVE_PICTURE', (id: number, url: string | null) => ({
  payload: { id, url },
}));
/** Fills the screen with a picture. */
export const openImagePreview = createAction<Picture>('MESSENGER_OPEN_IMAGE_PREVIEW');
export const closeImagePreview = createAction('MESSENGER_CLOSE_IMAGE_PREVIEW');
/** Puts it among the phone's own pictures. */
export const saveFullImage = createAction<Picture>('MESSENGER_SAVE_FULL_IMAGE');
/** Opens a file in the phone's own viewer. */
export const openMessengerFile = createAction(
  'MESSENGER_OPEN_FILE',
  (tempFilePath: string | undefined, fileName: string, userId: number, id: number, contentType: string) => ({
    payload: { tempFilePath, fileName, userId, id, contentType },
  }),
);
export const fetchVideoUrl = createAction(
  'MESSENGER_FETCH_VIDEO_URL',
  (attachmentID: number, tempFilePath?: string) => ({ payload: { attachmentID, tempFilePath } }),
);
export const downloadVideoItem = createAction('DOWNLOAD_VIDEO_MESSAGE', (id: number, name: string) => ({
  payload: { id, name },
}));
export const cancelDownloadItem = createAction('CANCEL_DOWNLOAD_ITEM', (id: number) => ({ payload: { id } }));

/** Asks for some words to what was picked. */
export const openCommentDialog = createAction<Post>('OPEN_COMMENT_DIALOG');
/** Makes the thread of a first message with a file, shows it there and sends the file. */
export const sendFirstMessage = createAction<{ message: MessengerMessage; file: UploadRequest }>('SEND_FIRST_MESSAGE');
