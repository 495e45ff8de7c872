import { defer } from 'rxjs';
import type {
  MessageAttachment,
  MessageLinkInfo,
  MessagePage,
  MessageReaction,
  MessageSender,
  MessageThread,
  MessengerMessage,
  Participant,
  UnreadCount,
  WorkoutMember,
} from '@/feature/messenger/model';
import type { ProductInfo } from '@/feature/products/model';
import { transfer } from '@/platform/transfer';
import { answersOf } from './answers';
import { formTarget, toUploadedFile, type UploadedFile } from './file';
import { flag, listOf, number, optional, or, orEmpty, orNull, record, text, withId, type Form } from './forms';
import type { RequestService } from './requestService';
import { contentOf, upload$ } from './transfers';

/** The server has given it its number. */
type Message = MessengerMessage & { messageID: number };
type Level = 'all' | 'mention' | 'none';

const person = {
  id: number,
  firstName: or<string>(text, ''),
  lastName: or<string>(text, ''),
  type: or<'client'>(text, 'client'),
};
const thread = record<MessageThread>({
  threadID: number,
  threadType: text,
  ccUsers: or(listOf(record<Participant>(person)), []),
  subject: or<string>(text, ''),
  excerpt: or<string>(text, ''),
  lastSentTime: or(orNull<string>(text), null),
  unread: or(flag, false),
  totalUnreadMessages: or(number, 0),
  archived: or(flag, false),
});
const oneThread = orEmpty(record<{ thread?: MessageThread | null }>({ thread: or(orNull(thread), null) }));
const threads = record<{ threads: MessageThread[]; total: number }>({
  threads: listOf(thread),
  total: or(number, 0),
});
/** Writes what a group posts by itself. */
const nobody: MessageSender = { id: 0, firstName: '', lastName: '', type: 'bot' };
const message = record<Message>({
  messageID: number,
  type: or<string>(text, 'text'),
  source: or<MessengerMessage['source']>(text, 'user'),
  sender: or(record<MessageSender>({ ...person, id: or(number, 0) }), nobody),
  sentTime: text,
  body: or<string>(text, ''),
  attachment: or(
    orNull(
      record<MessageAttachment>({ id: number, contentType: or<string>(text, ''), fileName: or<string>(text, '') }),
    ),
    null,
  ),
  linkInfo: or(orNull(record<MessageLinkInfo>({ url: text })), null),
  reactions: or(
    listOf(
      record<MessageReaction>({
        reaction: text,
        messageID: number,
        user: record<MessageReaction['user']>({ firstName: or<string>(text, '') }),
      }),
    ),
    [],
  ),
  appearRoom: or<string>(text, ''),
  // Where there is none, an empty record may stand.
  // Thousands of messages may have none: null is taken as it is, since refusing it each time takes long.
  productInfo: optional(orNull(record<Pick<ProductInfo, 'planID'>>({ planID: number }) as Form<ProductInfo>)),
  workoutInfo: optional(orNull(record<NonNullable<Message['workoutInfo']>>({ workoutID: number }))),
});
const messages = record<MessagePage>({
  messages: listOf(message as Form<MessengerMessage>),
  subject: or<string>(text, ''),
  total: or(number, 0),
});
const workoutMembers = record<{ total: number; users: WorkoutMember[] }>({
  total: or(number, 0),
  users: listOf(
    record<WorkoutMember>({ userID: number, firstName: or<string>(text, ''), lastName: or<string>(text, '') }),
  ),
});
/** Either of them may be all that is told. */
const unreadCount: Form<UnreadCount> = (value) => {
  const { unread, count } = record<Partial<UnreadCount>>({ unread: optional(flag), count: optional(number) })(value);
  return { unread: unread ?? Number(count) > 0, count };
};
const sent = record<{ messageID: number; linkInfo?: MessageLinkInfo | null }>({ messageID: number });
const reacted = record<{ reactionID: number }>({ reactionID: number });
const created = record<{ threadsID: number }>({ threadsID: number });
const level = record<{ notification: Level }>({ notification: text });
const room = record<{ appearRoom: string }>({ appearRoom: text });
const videoToken = record<{ token: string }>({ token: text });
type Recipients = number[];

export interface MessageVideo {
  uri: string;
  fileName: string;
  fileType?: string;
  attachType: string;
  attachTo?: number | null;
  comment?: string;
  massMessage?: unknown;
}
export interface MessageVideoStill {
  /** Of the video. */
  fileID: number;
  thumbnail: { uri: string; width: number; height: number; fileName: string; fileType: string };
  thumbAttachType: string;
  comment?: string;
  massMessage?: unknown;
}

/** Threads and messages. Every method but `getTwillioToken` gives a stream, whatever its name. */
export function createMessengerService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  const getMessage = (messageID: number) => data$('/message/get', { messageID }, message);
  return {
    getThreads: (
      userID: number,
      view: string,
      clientID?: number | null,
      start?: number,
      count?: number,
      searchTerm?: string | null,
    ) =>
      data$('/message/getThreads', { userID, view, clientID, start, count, searchTerm, responseVersion: '4' }, threads),
    add: (recipients: Recipients, subject: string, body: string) =>
      data$('/message/add', { recipients, subject, body }),
    getMessages: (threadID: number, count = 20, start = 0, searchTerm?: string | null, startDate?: string | null) =>
      data$('/message/getMessages', { threadID, count, start, searchTerm, startDate }, messages),
    get: getMessage,
    /** One message to all, in one thread; with `conversationType` "single" in one with each. */
    sendMessage: (
      userid: number,
      recipients: Recipients,
      subject: string,
      body: string,
      threadType?: string,
      conversationType?: string,
      messageType?: string,
      appearRoom?: string | null,
      productInfo?: unknown,
    ) =>
      data$('/message/send', {
        userid,
        recipients,
        subject,
        body,
        threadType,
        conversationType,
        messageType,
        appearRoom,
        productInfo,
      }),
    reply: (
      threadID: number,
      body: string,
      type?: string,
      appearRoom?: string | null,
      productInfo?: unknown,
      workoutInfo: unknown = null,
    ) =>
      data$(
        '/message/reply',
        {
          threadID,
          body,
          type,
          appearRoom,
          productInfo,
          workoutInfo,
        },
        sent,
      ),
    messageReact: (messageID: number, reaction: string) => data$('/message/react', { messageID, reaction }, reacted),
    setStatus: (threadID: number, status: 'read' | 'unread') => data$('/message/setStatus', { threadID, status }),
    setArchive: (threadID: number, isArchived: boolean) => data$('/message/setArchive', { threadID, isArchived }),
    getAppearRoom: () => data$('/message/getAppearRoom', {}, room),
    getThreadSettings: (threadID: number) => data$('/message/getThreadSettings', { threadID }, level),
    setThreadSettings: (threadID: number, notification: Level) =>
      data$('/message/setThreadSettings', { threadID, notification }),
    /** Who has done the workout of a message, or is about to. */
    getWorkoutStatus$: (messageID: number, type: string, start = 0, count = 7) =>
      data$('/message/getWorkoutStatus', { messageID, type, start, count }, workoutMembers),

    /** First of the two steps in which iPhones send a video: up to 90 percent. */
    uploadVideoWithProgress$: <Progress>(
      { uri, fileName, fileType, attachType, attachTo, comment, massMessage }: MessageVideo,
      progress: (percent: number) => Progress,
    ) =>
      defer(() =>
        upload$<Progress, UploadedFile>(request, {
          ...formTarget(request),
          start: (target) =>
            transfer.uploadInBackground({
              ...target,
              data: JSON.stringify({ attachTo, attachType, massMessage, notes: comment, filename: fileName }),
              file: { name: 'file1', uri, fileName, type: fileType },
            }),
          progress: (percent) => progress(percent * 0.9),
          every: 1000,
          // Its still names the video by this id.
          finish: (response) => [withId(contentOf(response))],
        }),
      ),
    /** Second step: the message appears with its still. */
    uploadVideoThumbWithProgress$: <Progress>(
      { fileID, thumbnail, thumbAttachType, comment, massMessage }: MessageVideoStill,
      progress: (percent: number) => Progress,
    ) =>
      defer(() => {
        const { uri, width, height, fileName, fileType } = thumbnail;
        return upload$<Progress, UploadedFile>(request, {
          ...formTarget(request),
          start: (target) =>
            transfer.uploadInBackground({
              ...target,
              data: JSON.stringify({
                attachTo: fileID,
                attachType: thumbAttachType,
                filename: fileName,
                type: fileType,
                notes: comment,
                metaData: { size: { width, height } },
                massMessage,
              }),
              file: { name: 'file1', uri, fileName, type: fileType },
            }),
          progress: (percent) => progress(90 + percent / 10),
          every: 1000,
          finish: (response) => [toUploadedFile(response)],
        });
      }),

    /** By its people (`view` "userList") or by its id ("threadID"). */
    getThread: (
      recipients: Recipients | null,
      userid: number,
      threadID: number | null,
      view: 'userList' | 'threadID',
    ) => data$('/message/getThread', { recipients, userid, threadID, view }, oneThread),
    createThread: (recipients: Recipients, userID: number, subject = 'mainThread', threadType = 'mainThread') =>
      data$('/message/createThread', { recipients, userID, subject, threadType }, created),
    /** A message of their own to each. */
    sendMassMessage: (
      userID: number,
      recipients: Recipients,
      subject: string,
      body: string,
      threadType?: string,
      conversationType?: string,
      type?: string,
      appearRoom?: string | null,
      productInfo?: unknown,
    ) =>
      data$('/message/sendMass', {
        userID,
        recipients,
        subject,
        body,
        threadType,
        conversationType,
        type,
        appearRoom,
        productInfo,
      }),
    getMessage,
    getUnreadCount: (userid: number, view: 'normal' | 'userGroup' | 'all') =>
      data$('/message/getUnreadCount', { userid, view }, unreadCount),
    deleteMessage: (messageID: number) => data$('/message/delete', { messageID }),
    deleteReaction: (reactionID: number) => data$('/message/deleteReaction', { reactionID }),
    editMessage: (messageID: number, body: string) => data$('/message/set', { messageID, body }),
    getTwillioToken: (displayName: string, roomName: string) =>
      data('message/getTwilioToken', { displayName, roomName }, videoToken),
    setWorkoutStatus$: ({
      messageID,
      dailyWorkoutID,
      userID,
      status,
    }: {
      messageID: number;
      dailyWorkoutID: number;
      userID: number;
      status: string;
    }) => answer$('/message/setWorkoutStatus', { messageID, dailyWorkoutID, userID, status }),
  };
}
