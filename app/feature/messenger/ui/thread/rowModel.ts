import type { UploadQueueItem } from '@/feature/files/uploadModel';
import type { MentionUser } from '../../mentions';
import type { MessageAttachment, MessengerMessage, ReactionKind } from '../../model';
import type { ShownMessage } from '../../shownMessages';

export type { MentionUser };

/** What all rows of a thread know of it. The same object until something of it changes. */
export interface RowThread {
  /** People can be mentioned here. */
  mentions: boolean;
  userList: readonly MentionUser[];
  /** Of the group. */
  icon: string;
}

export type FailedItem =
  | { type: 'message'; messageID: MessengerMessage['messageID'] }
  /** `forceCancel`: it is on its way, and the user stops it. */
  | { type: 'file'; uploaderItem: UploadQueueItem; forceCancel?: boolean };

/** What a touch on a row starts. These functions stay the same as long as the screen stands. */
export type ThreadItemEvents = {
  onLongHold: (message: ShownMessage) => void;
  onPress: (message: ShownMessage) => void;
  onRetry: (failed: FailedItem) => void;
  playVideo: (video: {
    tempFilePath?: string | undefined;
    messageID: MessengerMessage['messageID'];
    attachmentID: MessageAttachment['id'];
  }) => void;
  openMessengerFile: (file: MessageAttachment) => void;
  onMiniReactionClick: (reaction: ReactionKind, message: ShownMessage) => void;
  onMiniReactionHold: (message: ShownMessage) => void;
  openReactionPopup: (message: ShownMessage) => void;
  onPopupReactionClick: (reaction: ReactionKind) => void;
  trackUpsellEvent: () => void;
  /** Of anything in the row. */
  onPressIn: () => void;
};

export interface ThreadItemProps {
  message: ShownMessage;
  thread: RowThread;
  events: ThreadItemEvents;
  /** The composer holds its text. */
  isEdited: boolean;
  /** Its reactions can be chosen from. */
  isPicking: boolean;
}
