import { serverConfig } from '@/api/serverConfig';
import { documentsFolder } from '@/platform/folders';
import { os } from '@/platform/os';

/** Where downloaded pictures and files of users are kept, and where the pictures come from. */

const ICON_SIZE = 88;

export const profileImagePath = (userId: number, size = ICON_SIZE) =>
  `${documentsFolder}/profIcon.${userId}.w${size}.png`;
export const profileImageUri = (userId: number, size = ICON_SIZE) =>
  `${serverConfig.host}/file/getProfileIcon?id=${userId}&size=${size}`;
export const profileDataForCacheImage = (userId: number, size = ICON_SIZE) => ({
  path: profileImagePath(userId, size),
  uri: profileImageUri(userId, size),
});

/** Android wants a scheme before the path in some places. */
export function messengerPhotosPath(userId: number, photoId: number, isThumbnail: boolean, withScheme = false): string {
  const path = `${documentsFolder}/user${userId}photos${isThumbnail ? 'thumbs' : 'full'}${photoId}.png`;
  return withScheme && os === 'android' ? `file://${path}` : path;
}

/** The sender chose the name: it must not lead out of the folder. */
export const messengerFilePath = (fileName: string, userId: number, fileId: number) =>
  `${documentsFolder}/user${userId}file${fileId}${fileName.replace(/[/\\]/g, '_')}`;
