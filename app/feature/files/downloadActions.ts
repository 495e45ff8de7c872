import { createAction } from '@reduxjs/toolkit';
import type { DownloadProgress } from '@/api/file';

// Files of messages on their way to the phone, by the attachment's id.

export const downloadProgress = createAction(
  'DownloadProgress',
  (id: number, report: Omit<DownloadProgress, 'id'>) => ({
    payload: { ...report, id },
  }),
);
/** Tells the end of every download once. */
export const downloadEnded = createAction<{ id: number; status: 'success' | 'fail' }>('DownloadFinish');
export const downloadFinished = (id: number) => downloadEnded({ id, status: 'success' });
export const downloadFailed = (id: number) => downloadEnded({ id, status: 'fail' });
