import { createAction } from '@reduxjs/toolkit';
import type { UploadFileInfo } from '@/feature/files/uploadModel';

/** Both kinds of video travel the same road. */
const createVideoActions = (kind: 'WELCOME' | 'PROFILE') => ({
  /** Loads the video's state and opens its screen. */
  open: createAction(`OPEN_${kind}_VIDEO`),
  /** The service has worked on the video: its state is loaded anew. */
  update: createAction(`UPDATE_${kind}_VIDEO`),
  /** Queues a recorded or picked file. */
  recorded: createAction(`${kind}_VIDEO_RECORDED`, (fileInfo: UploadFileInfo & { uri: string }) => ({
    payload: { fileInfo },
  })),
  remove: createAction(`REMOVE_${kind}_VIDEO`, (id: number) => ({ payload: { id } })),
  toggleProcessing: createAction(`TOGGLE_${kind}_VIDEO_PROCESSING`, (processing: boolean) => ({
    payload: { processing },
  })),
});
export type VideoActions = ReturnType<typeof createVideoActions>;

/** What everybody in the business sees after the first sign-in. */
export const welcomeVideoActions = createVideoActions('WELCOME');
/** Why to train with this trainer. */
export const profileVideoActions = createVideoActions('PROFILE');

export const { open: openWelcomeVideo, update: updateWelcomeVideo } = welcomeVideoActions;
export const { open: openProfileVideo, update: updateProfileVideo } = profileVideoActions;
