import type { FileRecord } from '@/api/file';
import * as User from '@/base/account/selectors';
import type { UserProfileState } from '@/feature/profile/model';
import type { UploadQueueItem } from './uploadModel';

/** As `usePages` knows the files of a client. */
export const busyFiles = (clientID: number) => `files of ${clientID}`;
/** One of them is on its way to be opened. */
export const busyOpening = (clientID: number) => `a file of ${clientID}`;

/** Who added these files and is not known here. */
export const findUnknownAuthors = (files: readonly FileRecord[], profiles: UserProfileState): number[] =>
  [...new Set(files.map(({ userID }) => userID))].filter((id) => Object.keys(profiles[id] ?? {}).length === 0);

interface Common {
  /** Among all rows. */
  id: string;
  /** To whom it is attached. */
  clientID: number;
  fileName: string;
  contentType: string;
}
/** A file that the service has, or one that is still to be sent. */
export type AttachmentItem =
  | (Common & { status: 'succeed'; fileID: number; created: string; creatorName: string })
  | (Common & { status: 'progress' | 'failed'; queueID: number });

const keyOf = (id: number) => `userAttachment_${id}`;

/** What is attached to a client, with what waits in the queue first. */
export function toAttachmentItems(
  files: readonly FileRecord[],
  /** The user's own uploads. */
  uploads: readonly UploadQueueItem[],
  clientID: number,
  profiles: UserProfileState,
): AttachmentItem[] {
  const waiting = uploads
    .filter(({ type, fileInfo }) => type === 'userAttachment' && fileInfo.attachTo === clientID)
    .map(({ id, failed, fileInfo: { fileName = '', contentType = '' } }): AttachmentItem => {
      return { id: keyOf(id), queueID: id, clientID, fileName, contentType, status: failed ? 'failed' : 'progress' };
    });
  const saved = files.map(({ id, userID, fileName, contentType, created }): AttachmentItem => {
    const creatorName = User.userName(profiles[userID] ?? {});
    return { id: keyOf(id), fileID: id, clientID, fileName, contentType, created, creatorName, status: 'succeed' };
  });
  return [...waiting, ...saved];
}
