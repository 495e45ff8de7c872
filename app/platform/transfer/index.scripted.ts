import type { BackgroundUpload, Download, FileUpload, FormUpload, Transfer, UploadResponse } from './types';

/** A transfer under way. Tests end it. */
type Started = (Download | FileUpload | FormUpload | BackgroundUpload) & {
  kind: keyof Transfer;
  answer: (status: number, body?: unknown) => void;
  fail: (error: Error) => void;
};
export const started: Started[] = [];

const start = <Options extends Download | FileUpload | FormUpload | BackgroundUpload, Response>(
  kind: keyof Transfer,
  options: Options,
  toResponse: (status: number, body: unknown) => Response,
) =>
  new Promise<Response>((resolve, reject) => {
    const { signal } = options as { signal?: AbortSignal };
    signal?.addEventListener('abort', () => reject(Object.assign(new Error('Aborted'), { name: 'AbortError' })));
    started.push({ ...options, kind, answer: (status, body) => resolve(toResponse(status, body)), fail: reject });
  });

const toUpload = (status: number, body: unknown): UploadResponse => ({ status, body: JSON.stringify(body) });

export const transfer: Transfer = {
  download: (options) => start('download', options, (status) => ({ status, path: options.path ?? '/temporary' })),
  uploadFile: (options) => start('uploadFile', options, toUpload),
  uploadForm: (options) => start('uploadForm', options, toUpload),
  uploadInBackground: (options) => start('uploadInBackground', options, toUpload),
};
