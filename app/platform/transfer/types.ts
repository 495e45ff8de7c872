interface TransferOptions {
  url: string;
  headers?: Record<string, string>;
  /** Stops the transfer, which then fails; an upload does so with an "AbortError". */
  signal?: AbortSignal;
  /** Bytes done and bytes expected. */
  onProgress?: (done: number, total: number) => void;
}

export interface Download extends TransferOptions {
  /** Where the file goes, in place of one that is there. Without it the file is a temporary one. */
  path?: string;
}
export interface DownloadResponse {
  status: number;
  /** Of the written file, ready to be shown. Nothing is written unless the status is from 200 to 299. */
  path: string;
}

/** A local file may be given by its path or by any address that the system's pickers hand out. */
export interface FilePart {
  /** Of the part in the form. */
  name: string;
  uri: string;
  fileName?: string;
  type?: string;
}

export interface FileUpload extends TransferOptions {
  method: 'POST' | 'PUT';
  uri: string;
}
/** The layer writes the "Content-Type", which tells where the parts begin. */
export interface FormUpload extends TransferOptions {
  /** The part "data". */
  data: string;
  files: FilePart[];
}
export interface BackgroundUpload extends TransferOptions {
  data: string;
  file: FilePart;
}
export interface UploadResponse {
  status: number;
  body: string;
}

/** Moves whole files. Whatever status the server answers, the transfer has succeeded. */
export interface Transfer {
  download(options: Download): Promise<DownloadResponse>;
  /** The request's body is the file itself. */
  uploadFile(options: FileUpload): Promise<UploadResponse>;
  uploadForm(options: FormUpload): Promise<UploadResponse>;
  /** Like a form with one file, but goes on while the app is in the background. */
  uploadInBackground(options: BackgroundUpload): Promise<UploadResponse>;
}
