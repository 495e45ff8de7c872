import type { Observable } from 'rxjs';
import type { Action, StateReader } from '@/base/effects/epic';
import type { RootState, ServiceRegistry } from '@/root/types';

export type UploadType =
  | 'messenger'
  | 'welcomeVideo'
  | 'profileVideo'
  | 'exerciseVideo'
  | 'userAttachment'
  | 'profileIcon';

/** What a kind needs to send its file. */
export interface UploadFileInfo {
  uri?: string;
  fileName?: string;
  fileType?: string;
  contentType?: string;
  attachType?: string;
  /** Of a client's file: who adds it. */
  userID?: number;
  /** Of a message: its thread, null when it goes to several clients; and the message shown while it is sent. */
  threadID?: number | null;
  messageID?: number | string;
  /** The still of an exercise's or a message's video, or a message's picture. */
  previewUri?: string;
  // These only messages have.
  /** What is said to the file. */
  comment?: string;
  /** When it was posted, in UTC. */
  sentTime?: string;
  metaData?: { image?: { width: number; height: number } };
  type?: string;
  /** The still of a video. iPhones send it by itself, as this kind. */
  thumbnail?: MessageStill;
  thumbAttachType?: string;
  /** The thread, or the sender while there is none. */
  attachTo?: number | null;
  /** Without recipients it is a reply. */
  massMessage?: { recipients: number[]; conversationType?: 'single' | 'group' | undefined };
}

export interface MessageStill {
  uri: string;
  width: number;
  height: number;
  fileName: string;
  fileType: string;
}

export interface UploadRequest {
  type: UploadType;
  fileInfo: UploadFileInfo;
  /** Whose profile picture it is; the signed-in user's when absent. */
  userid?: number;
  /** What a trainer's video belongs to: the business or the trainer, as it was when the file was queued. */
  attachTo?: number | undefined;
  /** The exercise that a video belongs to. */
  exerciseId?: number;
}

export interface UploadQueueItem extends UploadRequest {
  id: number;
  /** Who was signed in when it was added. Nobody else sends or sees it. */
  owner?: number;
  /** Its video has the form in which it is sent. */
  isConverted?: boolean;
  /** Waits for the user to retry or delete it. False where it is sent again; one that was never tried has none. */
  failed?: boolean;
  /** Sent, and still shown in the open thread. */
  done?: boolean;
  /** In percent. Told of the item in progress only. */
  progress?: number;
}

/**
 * Sends a file when it is its turn: gives `uploadProgress`, what follows from its arrival, and `nextFile`. What fails is
 * the queue's concern.
 */
export type SendFile = (
  file: UploadQueueItem,
  store: StateReader<RootState>,
  services: ServiceRegistry,
) => Observable<Action>;

type Queue = readonly UploadQueueItem[];

export interface UploaderState {
  /** In the order in which they were added. */
  queue: UploadQueueItem[];
  /** A copy of the item that is being sent, or of the one that failed last. */
  inProgressItem: Omit<UploadQueueItem, 'type'> & { type: UploadType | '' };
}

export const idleItem: UploaderState['inProgressItem'] = { id: -1, fileInfo: {}, type: '', progress: 0, failed: false };

const change = (queue: Queue, id: number, part: Partial<UploadQueueItem>) =>
  queue.map((item) => (item.id === id ? { ...item, ...part } : { ...item }));

/** Rules of the upload queue. Each gives a new list. */
export const Uploader = {
  createId: () => Math.floor(10_000_000 * Math.random()) + 1,
  removeFromQueue: (queue: Queue, id: number) => queue.filter((item) => item.id !== id),
  /** The exception: it appends to the given list. */
  addToQueue(queue: UploadQueueItem[], item: UploadQueueItem): UploadQueueItem[] {
    queue.push(item);
    return queue;
  },
  setFailed: (queue: Queue, id: number, failed: boolean) => change(queue, id, { failed }),
  getItemsByType: (uploader: UploaderState, type: UploadType, owner: number) =>
    ownItems(uploader, owner).filter((item) => item.type === type),
  setDone: (queue: Queue, id: number) => change(queue, id, { done: true }),
  removeAllDone: (queue: Queue) => queue.filter(({ done }) => !done),
  setFailedAll: (queue: Queue) => queue.map((item) => ({ ...item, failed: true })),
};

export const ownItems = ({ queue }: Pick<UploaderState, 'queue'>, owner: number) =>
  queue.filter((item) => item.owner === owner);

/** Everything waits for the user to send it again, as after a restart, which ends what was under way. */
export const failAll = ({ queue }: UploaderState): UploaderState => ({
  // What was sent must not be offered again.
  queue: Uploader.setFailedAll(Uploader.removeAllDone(queue)),
  inProgressItem: idleItem,
});

/** One file is sent at a time. One that failed holds nobody up. */
export const isBusy = ({ inProgressItem: { id, failed } }: UploaderState) => id > 0 && !failed;

export const findNext = (uploader: UploaderState, owner: number): UploadQueueItem | undefined =>
  isBusy(uploader) ? undefined : ownItems(uploader, owner).find(({ failed, done }) => !failed && !done);

/** The user's own files, with the one on its way, or the one that failed last, before the others. */
export function findUploads(uploader: UploaderState, owner: number): UploaderState['inProgressItem'][] {
  const { inProgressItem } = uploader;
  const own = ownItems(uploader, owner);
  const isOwn = own.some(({ id }) => id === inProgressItem.id);
  return isOwn ? [inProgressItem, ...own.filter(({ id }) => id !== inProgressItem.id)] : own;
}
