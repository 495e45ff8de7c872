import { os } from '@/platform/os';
import { transfer } from '@/platform/transfer';
import type { UploadResponse } from '@/platform/transfer/types';
import { answersOf } from './answers';
import { number, record, text } from './forms';
import type { RequestService } from './requestService';
import { upload$ } from './transfers';

const target = record<{ uploadUrl: string; id: number }>({ uploadUrl: text, id: number });

/** A video goes straight to the storage: ask for an address, send it there, then say that it is complete. */
export function createUploadVideoService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    getVideoUploadUrl$: (attachTo: number, attachType: string) =>
      answer$('/file/getVideoUploadUrl', { attachType, attachTo, contentType: 'video/mp4' }, target),
    uploadVideo$: <Progress>(
      { uri, path }: { uri: string; path?: string },
      uploadUrl: string,
      progress?: (percent: number) => Progress,
    ) =>
      upload$<Progress, UploadResponse>(request, {
        method: 'PUT',
        url: uploadUrl,
        headers: { 'Content-Type': 'video/mp4' },
        start: (target) => transfer.uploadFile({ ...target, uri: (os === 'android' && path) || uri }),
        progress: progress && ((percent) => progress(Math.floor(percent))),
        every: 200,
        finish: (response) => [response],
      }),
    finishVideoUpload$: (id: number) => answer$('/file/finishVideoUpload', { id }),
    removeVideo$: (id: number, attachTo: number, attachType: string) =>
      answer$('/file/delete', { attachType, attachTo, id }),
  };
}
