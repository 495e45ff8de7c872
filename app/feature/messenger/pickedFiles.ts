import { typeOfDocument } from '@/feature/files/localFiles';
import type { PickedDocument } from '@/platform/documentPicker/types';
import type { Thumbnail } from '@/platform/videoFile/types';
import type { AttachmentInfo } from './model';

// What was picked or taken, as the page that asks for a few words gets it.

interface Picture {
  uri: string;
  fileName?: string;
  width?: number;
  height?: number;
}

export const photoInfo = ({ uri, fileName, width = 0, height = 0 }: Picture): AttachmentInfo => ({
  width,
  height,
  previewUri: uri,
  uri,
  fileName: fileName || `${Date.now()}.png`,
  fileType: 'image/jpeg',
});

/** The still tells how the video is held. */
export function videoInfo({ uri, path = uri }: { uri: string; path?: string }, still: Thumbnail): AttachmentInfo {
  const name = Date.now();
  const { width, height } = still;
  return {
    width,
    height,
    previewUri: still.uri,
    uri,
    path,
    fileName: `${name}.mp4`,
    fileType: 'video/mp4',
    thumbnail: { width, height, uri: still.uri, fileName: `${name}.jpg`, fileType: 'image/jpeg' },
  };
}

export const documentInfo = (document: PickedDocument): AttachmentInfo => ({
  width: 0,
  height: 0,
  uri: document.uri,
  path: document.uri,
  fileName: document.name,
  fileType: typeOfDocument(document),
});
