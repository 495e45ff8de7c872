import type { UploaderState, UploadQueueItem } from '@/feature/files/uploadModel';
import { dayjs, DisplayDateFormat, relativeDay, type Today } from '@/ui/format/day';
import type { MessageSender, MessengerMessage } from './model';

/** A message with what only its row needs. */
export type ShownMessage = MessengerMessage & {
  /** The first one of its day. */
  header: boolean;
  /** Its day, as "Today". */
  day: string;
  /** Its file that is on its way, or has not arrived. */
  uploaderItem: UploadQueueItem | null;
};

type Day = number;

/** Messages that are made here have milliseconds, too. */
const toSecond = (sentTime: string) => sentTime.slice(0, 'YYYY-MM-DDTHH:mm:ss'.length);

const dayOf = ({ sentTime }: MessengerMessage): Day => new Date(`${toSecond(sentTime)}Z`).setHours(0, 0, 0, 0);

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
    day: titleOf(dayOf(message), today),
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

const nextSecond = (second: string) => toSecond(new Date(Date.parse(`${second}Z`) + 1000).toISOString());

/**
 * Where the next page of older messages begins; null when there are none. Many can be sent within a second: the page goes
 * on behind those of the oldest one's second that are there.
 */
export function getOlderStart(messages: readonly MessengerMessage[], isPageFull: boolean) {
  const { sentTime, minSentTime } = messages.at(-1) ?? {};
  if (!sentTime || !minSentTime || (sentTime === minSentTime && !isPageFull)) return null;
  const second = toSecond(sentTime);
  const known = messages.filter((one) => typeof one.messageID === 'number' && toSecond(one.sentTime) === second);
  return { startDate: nextSecond(second), start: known.length };
}

export const isDoneUploading = ({ uploaderItem }: Pick<ShownMessage, 'uploaderItem'>) =>
  !uploaderItem || uploaderItem.done === true;
/** Nobody else sees the message before. */
export const shouldShowAddReactionIcon = (message: ShownMessage) =>
  !message.failed && !message.sending && isDoneUploading(message);
export const threadItemHasReactions = ({ reactions }: MessengerMessage) => reactions.length > 0;

export const isSenderBot = ({ type }: Partial<MessageSender>) => type === 'bot';
/** Tells of a success worth a trophy. */
export const isCelebrated = ({ autoPostInfo: info }: MessengerMessage) =>
  Boolean(info?.personalBest || info?.milestoneWorkout || info?.milestoneStreak);
