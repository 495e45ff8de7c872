import type { UploadFileInfo, UploadRequest } from '@/feature/files/uploadModel';
import type { RootState } from '@/root/types';
import { messengerAppendMessage, messengerStashMessage } from './actions';
import {
  messageModelWithAttachment,
  SendType,
  ThreadType,
  type AttachmentInfo,
  type MessageSender,
  type MessengerMessage,
  type SendMode,
  type ThreadInfo,
} from './model';
import { getRecipients, getSendType } from './threadKinds';

/** Where a post goes. */
export interface PostTarget {
  threadInfo: ThreadInfo;
  /** Of a new message. */
  selectedClients: readonly { id: number }[];
  messageSendType: SendMode;
}

/** The thread of a new message counts as one that is being composed until its first message has made it. */
function describeTarget({ threadInfo, selectedClients, messageSendType }: PostTarget) {
  const isNew = selectedClients.length > 0 && !threadInfo.resetComposerView;
  const thread = isNew ? { ...threadInfo, type: ThreadType.newMessageCompose } : threadInfo;
  const sendType = getSendType({ threadInfo: thread, messageSendType, recipientsCount: selectedClients.length });
  return { thread, sendType };
}

const ATTACH_TYPES = {
  single: { file: 'messageAttachment', video: 'messageVideoAttachment', still: 'messageThumbnailAttachment' },
  mass: {
    file: 'massMessageAttachment',
    video: 'massMessageVideoAttachment',
    still: 'massMessageThumbnailAttachment',
  },
} as const;

interface BuiltPost {
  message: MessengerMessage;
  file: UploadRequest;
  sendType: SendType | null;
}

/** The message of a file that has not arrived yet, for a thread that is opened anew. */
export const messageOfUpload = (
  { messageID = '', uri, fileType = '', fileName = '', previewUri, metaData, comment = '' }: UploadFileInfo,
  sender: MessageSender,
): MessengerMessage => ({
  ...messageModelWithAttachment(
    {
      contentType: fileType,
      fileName,
      ...(metaData && { metaData }),
      ...(uri && { tempFilePath: uri }),
      ...(previewUri && { tempThumbFilePath: previewUri }),
    },
    sender,
  ),
  messageID,
  body: comment,
  type: 'image',
});

/** The message that the thread shows at once, and its file for the upload queue. */
export function buildPost({
  target,
  info,
  uri = info.uri ?? '',
  caption,
  sender,
  sendsStillsAlone,
}: {
  target: PostTarget;
  info: AttachmentInfo;
  /** In place of the picked one: of a compressed video. */
  uri?: string | undefined;
  caption: string;
  sender: MessageSender;
  /** iPhones do. */
  sendsStillsAlone: boolean;
}): BuiltPost {
  const { thread, sendType } = describeTarget(target);
  const { width = 0, height = 0, path, fileType = '', fileName = '', previewUri, thumbnail } = info;
  const metaData = { image: { width, height } };
  const message: MessengerMessage = {
    ...messageModelWithAttachment(
      {
        contentType: fileType,
        fileName,
        metaData,
        ...(path && { tempFilePath: path }),
        ...(previewUri && { tempThumbFilePath: previewUri }),
      },
      sender,
    ),
    body: caption,
    type: 'image',
  };
  const isReply = sendType !== SendType.sendFirstMessage && sendType !== SendType.sendSeparately;
  const types = ATTACH_TYPES[sendType === SendType.sendSeparately ? 'mass' : 'single'];
  const threadID = isReply ? (thread.threadID ?? null) : null;
  const file: UploadRequest = {
    type: 'messenger',
    fileInfo: {
      threadID,
      comment: caption,
      uri,
      fileType,
      fileName,
      messageID: message.messageID,
      sentTime: message.sentTime,
      ...(previewUri && { previewUri }),
      metaData,
      type: 'image',
      ...(thumbnail && { thumbnail }),
      attachType: sendsStillsAlone && thumbnail ? types.video : types.file,
      attachTo: isReply ? threadID : sender.id,
      thumbAttachType: types.still,
      massMessage: {
        recipients: isReply ? [] : getRecipients(thread, target.selectedClients),
        conversationType: target.messageSendType,
      },
    },
  };
  return { message, file, sendType };
}

/** Shows a post in the open thread, below what others have written there while it was made. */
export const showPost = ({ messenger }: RootState, message: MessengerMessage) =>
  messenger.stashedMessages.length > 0 ? messengerStashMessage(message) : messengerAppendMessage([message]);
