import { formatBytes, getFileType } from './fileTypes';

test.each([
  ['application/vnd.openxmlformats-officedocument.wordprocessingml.document', 'word'],
  ['msword', 'word'],
  ['vnd.ms-excel', 'excel'],
  ['vnd.openxmlformats-officedocument.spreadsheetml.sheet', 'excel'],
  ['application/vnd.ms-powerpoint', 'powerpoint'],
  ['application/pdf', 'pdf'],
  ['image/jpeg', 'image'],
  ['image/png', 'file'],
  ['', 'file'],
])('%s is shown as %s', (contentType, type) => expect(getFileType(contentType)).toBe(type));

test.each([
  [0, '0 Bytes'],
  [512, '512 Bytes'],
  [1024, '1 KB'],
  [1_572_864, '1.5 MB'],
  [1_234_567, '1.18 MB'],
])('%d bytes are %s', (bytes, text) => expect(formatBytes(bytes)).toBe(text));
