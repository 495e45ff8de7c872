import type { CommentThread } from '@/feature/comments/model';
import type { ProductInfo } from '@/feature/products/model';
import type { MessageStill } from '@/feature/files/uploadModel';
import type { UserGroupRecord } from '@/feature/userGroups/model';

/** A person in a thread, other than the reader. */
export interface Participant {
  id: number;
  firstName: string;
  lastName: string;
  type: 'client' | 'trainer';
  profileIconUrl?: string | null;
}

/** One thread of the list. Times are UTC. */
export interface MessageThread {
  threadID: number;
  /** "mainThread": the standing thread of these people. "otherThread": one with a topic of its own. */
  threadType: 'mainThread' | 'otherThread' | 'userGroupThread';
  ccUsers: Participant[];
  subject: string;
  /** The text of the newest message. */
  excerpt: string;
  lastSentTime: string | null;
  unread: boolean;
  totalUnreadMessages: number;
  archived: boolean;
  /** Only here: how the thread was opened. */
  type?: ThreadType;
  /** Only here: the row comes from the server, not from the user's own message. */
  receiving?: boolean;
  /** Only here: the thread was just made by its first message. */
  resetComposerView?: boolean;
}

/** What has changed in a row. */
export type ThreadUpdate = Partial<MessageThread> & Pick<MessageThread, 'threadID'>;

/**
 * The header of the open thread: a private thread, a group, a comment thread, or one that is still to be made and has
 * no id yet.
 */
export type ThreadInfo = Omit<Partial<MessageThread>, 'threadID'> &
  Omit<Partial<UserGroupRecord>, 'threadID' | 'type' | 'lastSentTime'> &
  Partial<CommentThread> & { threadID?: number | null };

export interface MessageSender {
  id: number;
  /** The same id, on what was made on this device. */
  userID?: number;
  firstName: string;
  lastName: string;
  type: 'trainer' | 'client' | 'bot';
  profileIconUrl?: string | null;
}

export interface MessageAttachment {
  /** -1 while the file is only on this device. */
  id: number;
  contentType: string;
  metaData?: { image?: { width: number; height: number } };
  fileName: string;
  /** The key of the picture in the cache. */
  fileToken?: string;
  tempFilePath?: string;
  tempThumbFilePath?: string;
}

/** What the service found behind the first link of a text. */
export interface MessageLinkInfo {
  url: string;
  /** This and the description may hold XML entities. */
  title?: string | null;
  description?: string | null;
  imageUrl?: string | null;
  imageWidth?: number | null;
  imageHeight?: number | null;
}

/** As `usePages` knows the list of threads: all, or those with one client. */
export const busyThreads = (clientID: number | null) => (clientID ? `threads with ${clientID}` : 'threads');
/** What is waited for on a thread's screen, by the number of its opening. */
export const busyThread = (opening: number | null) => `thread on screen ${opening}`;
/** As `usePages` knows the messages before those that are there. */
export const olderMessages = (opening: number | null) => `older messages on screen ${opening}`;

/** In the order in which they are shown. */
export const reactionKinds = ['cheer', 'highFive', 'taunts', 'confetti', 'thumbsUp', 'thumbsDown'] as const;
export type ReactionKind = (typeof reactionKinds)[number];

/** Some records carry their id under the other name. */
export interface MessageReaction {
  id?: number;
  reactionID?: number;
  reaction: string;
  messageID: number;
  user: Partial<MessageSender> & Pick<MessageSender, 'firstName'>;
  date?: string;
}

export interface MessengerMessage {
  /** A text until the server has given the message its number. */
  messageID: number | string;
  type: string;
  source: 'user' | 'activity';
  sender: MessageSender;
  /** UTC. */
  sentTime: string;
  /** When the thread's first message was sent. */
  minSentTime?: string;
  body: string;
  attachment: MessageAttachment | null;
  linkInfo: MessageLinkInfo | null;
  reactions: MessageReaction[];
  /** The path of a room on the outside video service. */
  appearRoom: string;
  productInfo?: ProductInfo | null;
  /** The posted workout, and the reader's own one that was made from it. */
  workoutInfo?: { workoutID: number; dailyWorkoutID?: number | null } | null;
  autoPostInfo?: { personalBest?: boolean; milestoneWorkout?: boolean; milestoneStreak?: boolean } | null;
  /** From 1 to 10. */
  rpe?: number | null;
  /** Of a comment: the kind of the item that it is about. */
  commentType?: string;
  // Only here
  videoUrl?: string;
  sending?: boolean;
  /** Stays beside `sending`. */
  failed?: boolean;
}

/** So many messages are asked for at a time. */
export const MESSAGES_IN_PAGE = 20;

export interface MessagePage {
  messages: MessengerMessage[];
  subject: string;
  total: number;
}

/** What the service says of messages that the user has not read. */
export interface UnreadCount {
  unread: boolean;
  /** Not always told. */
  count?: number | undefined;
}

export const ThreadType = {
  newMessageCompose: 'newMessageCompose',
  simpleMessage: 'simpleMessage',
  groupMessage: 'groupMessage',
  mainThread: 'mainThread',
  comment: 'comment',
  otherThread: 'otherThread',
} as const;
export type ThreadType = (typeof ThreadType)[keyof typeof ThreadType];

/** How a message to several people goes out: to each alone, or to all in one thread. */
export type SendMode = 'single' | 'group';

/** What becomes of a message that is being written. */
export const SendType = {
  reply: 'reply',
  sendSeparately: 'sendSeparately',
  /** Its thread is made with it. */
  sendFirstMessage: 'sendFirstMessage',
} as const;
export type SendType = (typeof SendType)[keyof typeof SendType];

/** Which threads the list shows. */
export type ThreadView = 'inbox' | 'archived';

export const THREAD_STATUS = { READ: 'read', UNREAD: 'unread' } as const;
export type ThreadStatus = (typeof THREAD_STATUS)[keyof typeof THREAD_STATUS];

/** Who does the workout of a post, or has done it. */
export interface WorkoutMember {
  userID: number;
  firstName: string;
  lastName: string;
  profileIconUrl?: string | null;
}
export type LiveWorkoutStatus = 'started' | 'finished' | 'cancelled';

/** The saved request for the list of threads; each load lays its own wishes over it. */
export interface ThreadRequest {
  view: string;
  count: number;
  searchTerm: string;
  append: boolean;
  /** Only the threads with this client. */
  clientID: number | null;
  start?: number;
}

/** What was picked to be posted; or a workout that is still to be chosen, which has no file. */
export interface AttachmentInfo {
  isWOD?: true;
  uri?: string;
  /** The same place as a local path. */
  path?: string;
  fileName?: string;
  /** The content type. */
  fileType?: string;
  /** Of the picture or the video's still; 0 for other files. */
  width?: number;
  height?: number;
  previewUri?: string;
  thumbnail?: MessageStill;
}

/** What is to be posted, and how. */
export interface Post {
  attachmentInfo: AttachmentInfo;
  /** The thread into which it goes. Once it is chosen, another one may be open above, or none since a restart. */
  threadInfo: ThreadInfo;
  /** Of a new message. */
  selectedClients?: { id: number }[];
  /** The user leads the group. */
  isGroupAdmin?: boolean;
  mentionsAvailable?: boolean;
  messageSendType?: SendMode;
}

/** Of the master workout in a post. */
export interface PostedWorkout {
  workoutID: number;
  type: string;
}

/** Now, in UTC and with milliseconds, as messages carry it. */
export const messageTimeNow = () => new Date().toISOString().slice(0, -1);

const fourDigits = () =>
  Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0');

/** Differs from the service's numbers and from all others of its kind. */
const temporaryID = () =>
  [2, 1, 1, 1, 3].map((groups) => Array.from({ length: groups }, fourDigits).join('')).join('-');

/** A message that exists only here yet. */
export const messageModel = (sender: MessageSender): MessengerMessage => ({
  messageID: temporaryID(),
  type: 'text',
  source: 'user',
  sender,
  sentTime: messageTimeNow(),
  body: '',
  attachment: null,
  linkInfo: null,
  reactions: [],
  appearRoom: '',
  productInfo: null,
});

type LocalFile = Omit<MessageAttachment, 'id' | 'fileToken'>;
export const messageModelWithAttachment = (file: LocalFile, sender: MessageSender): MessengerMessage => ({
  ...messageModel(sender),
  attachment: { ...file, id: -1 },
});

export const threadExist = <Thread extends { threadID: number }>(
  threads: readonly Thread[],
  threadID: number,
): Thread | undefined => threads.find((thread) => thread.threadID === threadID);

/** What never had a message comes last. */
export function newestFirst(first: { lastSentTime?: string | null }, second: { lastSentTime?: string | null }): number {
  const [a, b] = [first.lastSentTime ?? '', second.lastSentTime ?? ''];
  return a === b ? 0 : a < b ? 1 : -1;
}
