import * as Crypto from 'expo-crypto';
import { File, Paths, UploadTask, UploadType, type UploadOptions } from 'expo-file-system';
import { createDownloadResumable } from 'expo-file-system/legacy';
import { files as local } from '../files';
import { toAddress, toPath } from '../files/address';
import { locate } from '../http';
import { send } from './send';
import type { BackgroundUpload, FileUpload, Transfer } from './types';

const uploadOne = async (
  uri: string,
  { url, headers, signal, onProgress }: FileUpload | BackgroundUpload,
  how: UploadOptions,
) =>
  new UploadTask(new File(await local.locate(uri)), locate(url), {
    ...how,
    headers,
    signal,
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
  }).uploadAsync();

export const transfer: Transfer = {
  async download({ url, headers, path, signal, onProgress }) {
    const temporary = new File(Paths.cache, Crypto.randomUUID());
    const task = createDownloadResumable(
      locate(url),
      temporary.uri,
      { headers },
      ({ totalBytesWritten, totalBytesExpectedToWrite }) => onProgress?.(totalBytesWritten, totalBytesExpectedToWrite),
    );
    const stop = () => void task.cancelAsync();
    signal?.addEventListener('abort', stop);
    const result = await task.downloadAsync().finally(() => signal?.removeEventListener('abort', stop));
    if (!result) {
      if (temporary.exists) temporary.delete();
      throw new Error('The download was stopped');
    }
    const { status } = result;
    if (status < 200 || status > 299) temporary.delete();
    else if (path !== undefined) {
      const file = new File(toAddress(path));
      file.parentDirectory.create({ intermediates: true, idempotent: true });
      await temporary.move(file, { overwrite: true });
    }
    return { status, path: path ?? toPath(temporary.uri) };
  },

  uploadFile: (upload) => uploadOne(upload.uri, upload, { httpMethod: upload.method }),

  async uploadForm({ url, headers, signal, onProgress, data, files }) {
    const form = new FormData();
    form.append('data', data);
    for (const { name, uri, fileName, type } of files)
      // The phone's form takes a file by its address, which the browser's types don't know.
      form.append(name, { uri: await local.locate(uri), name: fileName, type } as unknown as Blob);
    return send({ method: 'POST', url: locate(url), headers, body: form, signal, onProgress });
  },

  uploadInBackground: (upload) =>
    uploadOne(upload.file.uri, upload, {
      httpMethod: 'POST',
      uploadType: UploadType.MULTIPART,
      // Goes into a header as it is.
      fieldName: upload.file.name.replace(/["\r\n]/g, encodeURIComponent),
      mimeType: upload.file.type,
      parameters: { data: upload.data },
      sessionType: 'background',
    }),
};
