import { documentsFolder } from '@/platform/folders';

/** Of documents, pictures and videos that people attach. */
const CONTENT_TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  txt: 'text/plain',
  csv: 'text/csv',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  heic: 'image/heic',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};

const extensionOf = (name: string) => /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '';

/** By the file's ending. */
export const contentTypeOf = (name: string): string | undefined => CONTENT_TYPES[extensionOf(name)];

/** Phones do not know every kind by its name. */
export const typeOfDocument = ({ name, type }: { name: string; type: string }) =>
  contentTypeOf(name) || type || 'application/octet-stream';

/** Documents that may be attached. */
export const documentTypes = ['pdf', 'doc', 'docx', 'xls', 'xlsx', 'ppt', 'pptx'].flatMap(
  (extension) => CONTENT_TYPES[extension] ?? [],
);

/** Names come from other people: only what stands behind the last separator may go into a path. */
export function toFileName(name: string): string {
  const last = name.split(/[/\\]/).at(-1) ?? '';
  return /^[.\s]*$/.test(last) ? 'file' : last;
}

/** For a file that other apps open: it may lack the ending by which they know its kind. */
export function toCompleteName(fileName: string, contentType: string): string {
  const name = toFileName(fileName);
  const ending = Object.keys(CONTENT_TYPES).find((extension) => CONTENT_TYPES[extension] === contentType);
  const isComplete = !ending || contentTypeOf(name) === contentType;
  return isComplete ? name : `${name}.${ending}`;
}

/** Where a client's file goes. */
export const getLocationPathForDownload = (id: number, fileName: string, contentType: string) =>
  `${documentsFolder}/attachment/${id}/${toCompleteName(fileName, contentType)}`;
