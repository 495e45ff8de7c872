import { defer, from, map, Observable } from 'rxjs';
import { documentsFolder } from '@/platform/folders';
import { os } from '@/platform/os';
import { transfer } from '@/platform/transfer';
import type { Download, DownloadResponse, UploadResponse } from '@/platform/transfer/types';
import { answersOf } from './answers';
import { listOf, number, or, orEmpty, record, text } from './forms';
import { isSuccess } from './httpClient';
import type { RequestService } from './requestService';
import { contentOf, throttled, upload$ } from './transfers';

export interface FileRecord {
  id: number;
  userID: number;
  fileName: string;
  contentType: string;
  created: string;
}

const files = record<{ files: FileRecord[] }>({
  files: listOf(
    record<FileRecord>({
      id: number,
      userID: number,
      fileName: or<string>(text, ''),
      contentType: or<string>(text, ''),
      created: text,
    }),
  ),
});
const address = record<{ url: string }>({ url: text });

/** What the service made of an upload; a message's attachment brings its message. */
export interface UploadedFile {
  /** 0 when only the message's is told. */
  id: number;
  messageID?: number;
}
/** The file is there by then, even if nothing is said about it. */
const uploadedFile = orEmpty(record<UploadedFile>({ id: or(number, 0) }));
export const toUploadedFile = (response: UploadResponse) => uploadedFile(contentOf(response));

export interface FileUpload {
  attachTo?: number | string | null;
  uri: string;
  filename?: string;
  fileType?: string;
  attachType: string;
  massMessage?: unknown;
  metaData?: unknown;
  notes?: string;
  /** A video's still. */
  extraFile?: { uri?: string; fileName?: string; fileType?: string };
}

export interface DownloadProgress {
  id: number;
  /** From 0 to 1. */
  progress: number;
  received?: number;
  total?: number;
}

function assertArrived({ status }: DownloadResponse): void {
  if (!isSuccess(status)) throw new Error(`Download failed with status code ${status}`);
}
function toPath(response: DownloadResponse): string {
  assertArrived(response);
  return response.path;
}

/** Where files go, and the headers of such a request. Its "Content-Type" comes with its parts. */
export function formTarget(request: RequestService) {
  const { 'Content-Type': _json, ...headers } = request.buildHeaders();
  return { method: 'POST', url: `${request.host}/file/upload/`, headers } as const;
}

/** Stored files: their addresses and lists, downloads and uploads. */
export function createFileService(request: RequestService) {
  const { data$ } = answersOf(request);
  const save = (url: string, path: string) => transfer.download({ url, path });

  return {
    /** The address holds only for some time. */
    getUrl$: (id: number, size?: number | null) => data$('file/GetFileUrl', { id, size }, address),
    getList$: (attachType: string, attachTo: number) => data$('file/getList', { attachType, attachTo }, files),
    delete$: (id: number, attachType: string, attachTo: number) => data$('file/delete', { id, attachType, attachTo }),

    getProfileImage$: (id: number, size = 88, path = `${documentsFolder}/profIcon.${id}.w${size}.png`) =>
      from(save(`${request.host}/file/getProfileIcon?id=${id}&size=${size}`, path)),
    getExerciseImage: save,
    /** Gives where the file is. An answer without it is a failure. */
    downloadS3File$: (path: string, url: string) => from(save(url, path)).pipe(map(toPath)),
    getMealPdfFile$: (path: string, url: string) => from(save(url, path)),

    /** Unsubscribing stops the transfer. */
    downloadFile$: ({ id, url, config }: { id: number; url: string; config?: Pick<Download, 'path' | 'headers'> }) =>
      new Observable<DownloadProgress | DownloadResponse>((out) => {
        const controller = new AbortController();
        const reports = throttled(200, (report: DownloadProgress) => out.next(report));
        const onProgress = (received: number, total: number) =>
          reports.report({ id, received, total, progress: total > 0 ? received / total : 0 });
        transfer
          .download({ ...config, url, signal: controller.signal, onProgress })
          .then((response) => {
            reports.stop();
            assertArrived(response);
            out.next({ id, progress: 1 });
            out.next(response);
            out.complete();
          })
          .catch((error: unknown) => out.error(error));
        return () => {
          reports.stop();
          controller.abort();
        };
      }),

    uploadFile$: <Progress>(file: FileUpload, progress: (percent: number) => Progress) =>
      defer(() => {
        const { attachTo, uri, filename, fileType, attachType, massMessage, metaData, notes, extraFile } = file;
        const own = { uri, fileName: filename, type: fileType };
        return upload$<Progress, UploadedFile>(request, {
          ...formTarget(request),
          // iPhones send in the background, which takes one file; a video's still follows by itself there.
          start: (target) =>
            os === 'ios'
              ? transfer.uploadInBackground({
                  ...target,
                  data: JSON.stringify({ attachTo, attachType, filename, massMessage, metaData, notes }),
                  file: { ...own, name: filename || 'file1' },
                })
              : transfer.uploadForm({
                  ...target,
                  data: JSON.stringify({ attachTo, attachType, massMessage, metaData, notes }),
                  files: [
                    { ...own, name: 'file1' },
                    ...(extraFile?.uri
                      ? [{ name: 'file2', uri: extraFile.uri, fileName: extraFile.fileName, type: extraFile.fileType }]
                      : []),
                  ],
                }),
          progress: (percent) => progress(Math.floor(percent)),
          every: 500,
          finish: (response) => [toUploadedFile(response)],
        });
      }),
  };
}
