import type { UploadResponse } from './types';

interface Message {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body: Blob | FormData;
  signal?: AbortSignal;
  onProgress?: (done: number, total: number) => void;
}

/** XMLHttpRequest is what tells of bytes sent. */
export const send = ({ method, url, headers = {}, body, signal, onProgress }: Message): Promise<UploadResponse> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const abort = () => request.abort();
    const fail = (name: string, message: string) => () => reject(Object.assign(new Error(message), { name }));
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded, total);
    request.onload = () => resolve({ status: request.status, body: request.responseText });
    request.onerror = fail('NetworkError', 'Network request failed');
    request.onabort = fail('AbortError', 'The upload was aborted');
    request.onloadend = () => signal?.removeEventListener('abort', abort);
    signal?.addEventListener('abort', abort);
    request.send(body);
    if (signal?.aborted) abort();
  });
