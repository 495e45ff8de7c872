import { imageTable } from '@/ui/media/imageTable';

/** One picture for each kind of file that people send. */
export const fileTypeIcons = imageTable({
  excel: require('@/assets/images/files/excel.png'),
  file: require('@/assets/images/files/file.png'),
  pdf: require('@/assets/images/files/pdf.png'),
  powerpoint: require('@/assets/images/files/powerpoint.png'),
  word: require('@/assets/images/files/word.png'),
  image: require('@/assets/images/files/image.png'),
});
export type FileType = keyof typeof fileTypeIcons;

/** Some phones leave out the "application/". */
const TYPES: [pattern: RegExp, type: FileType][] = [
  [/^(application\/)?msword$|\.wordprocessingml\.document$/, 'word'],
  [/^(application\/)?vnd\.ms-excel$|\.spreadsheetml\.sheet$/, 'excel'],
  [/^application\/vnd\.(ms-powerpoint|openxmlformats-officedocument\.presentationml\.presentation)$/, 'powerpoint'],
  [/^application\/pdf$/, 'pdf'],
  [/^image\/jpeg$/, 'image'],
];
export const getFileType = (contentType: string): FileType =>
  TYPES.find(([pattern]) => pattern.test(contentType))?.[1] ?? 'file';

export const isImage = (contentType: string) => contentType === 'image/jpeg' || contentType === 'image/png';
export const isVideo = (contentType: string) => contentType === 'video/mp4';

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];
/** "1.5 MB" */
export function formatBytes(bytes: number, decimals = 2): string {
  const unit = bytes > 0 ? Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), UNITS.length - 1) : 0;
  return `${Number((bytes / 1024 ** unit).toFixed(Math.max(decimals, 0)))} ${UNITS[unit]}`;
}
