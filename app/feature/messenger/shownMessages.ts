import type { UploaderState, UploadQueueItem } from '@/feature/files/uploadModel';
import { dayjs, DisplayDateFormat, relativeDay, type Today } from '@/ui/format/day';
import type { MessageSender, MessengerMessage } from './model';

/** A message with what only its row needs. */
export type ShownMessage = MessengerMessage & {
  /** The first one of its day. */
  header: boolean;
  headerTitle?: string;
  /** Its file that is on its way, or has not arrived. */
  uploaderItem: UploadQueueItem | null;
};

type Day = number;
const dayOf = ({ sentTime }: MessengerMessage): Day =>
  new Date(`${sentTime.slice(0, 'YYYY-MM-DDTHH:mm:ss'.length)}Z`).setHours(0, 0, 0, 0);

const titleOf = (day: Day, today: Today) => {
  const value = dayjs(day);
  const name = relativeDay(value, today);
  return name === 'Today' || name === 'Yesterday' ? name : value.format(DisplayDateFormat);
};

const rows = new WeakMap<MessengerMessage, { row: ShownMessage; today: Today }>();

/** Gives the same row for the same message, so that a new one among thousands draws nothing but itself. */
function toRow(message: MessengerMessage, older: MessengerMessage | undefined, today: Today): ShownMessage {
  const header = !older || dayOf(older) !== dayOf(message);
  const known = rows.get(message);
  if (known?.row.header === header && known.today === today) return known.row;
  const row: ShownMessage = {
    ...message,
    header,
    ...(header && { headerTitle: titleOf(dayOf(message), today) }),
    uploaderItem: null,
  };
  rows.set(message, { row, today });
  return row;
}

/** Uploads of this thread by the message that they belong to. The one on its way knows how far it is. */
function uploadsOf({ queue, inProgressItem }: UploaderState, threadID: number | null | undefined) {
  const uploads = new Map<MessengerMessage['messageID'] | undefined, UploadQueueItem>();
  for (const item of queue) {
    const { messageID } = item.fileInfo;
    if (item.type !== 'messenger' || item.fileInfo.threadID !== threadID || uploads.has(messageID)) continue;
    const { progress = 0, failed = false } = inProgressItem;
    uploads.set(messageID, item.id === inProgressItem.id ? { ...item, progress, failed } : item);
  }
  return uploads;
}

/** Gives any message of the open thread as its list draws it: a thread may come with thousands, of which few are seen. */
export function messagesPrepToRend(
  messages: readonly MessengerMessage[],
  threadID: number | null | undefined,
  uploader: UploaderState,
  today: Today,
): (index: number) => ShownMessage {
  const uploads = uploadsOf(uploader, threadID);
  return (index) => {
    const message = messages[index]!;
    const row = toRow(message, messages[index + 1], today);
    const uploaderItem = uploads.get(message.messageID);
    return uploaderItem ? { ...row, uploaderItem } : row;
  };
}

/** Older messages are asked for with what the oldest one says. */
export function getStartDateForRequest(messages: readonly MessengerMessage[]) {
  const oldest = messages.at(-1);
  return oldest && { sentTime: oldest.sentTime, minSentTime: oldest.minSentTime };
}

export const isDoneUploading = ({ uploaderItem }: Pick<ShownMessage, 'uploaderItem'>) =>
  !uploaderItem || uploaderItem.done === true;
/** Nobody else sees the message before. */
export const shouldShowAddReactionIcon = (message: ShownMessage) =>
  !message.failed && !message.sending && isDoneUploading(message);
export const threadItemHasReactions = ({ reactions = [] }: MessengerMessage) => reactions.length > 0;

export const isSenderBot = ({ type }: Partial<MessageSender>) => type === 'bot';
/** Tells of a success worth a trophy. */
export const isCelebrated = ({ autoPostInfo: info }: MessengerMessage) =>
  Boolean(info?.personalBest || info?.milestoneWorkout || info?.milestoneStreak);
